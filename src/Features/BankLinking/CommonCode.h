/*
 * Pairs three codes with their texts, both in the same order.
 */
#pragma once

#include "Platform/Foundation/RawValue.h"

enum class CommonCode { RESULT_OK, YES, NO };
constexpr auto rawValues(CommonCode) { return std::array{"RESULT_OK", "Y", "N"}; }
