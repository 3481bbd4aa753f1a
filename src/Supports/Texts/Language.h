#pragma once

#include "Platform/Foundation/RawValue.h"

enum class Language { en, vi };
constexpr auto rawValues(Language) { return std::array{"en", "vi"}; }
