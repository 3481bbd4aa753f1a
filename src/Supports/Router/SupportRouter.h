#pragma once

#include "Platform/Foundation/RawValue.h"

// The context in which the support-ticket screen is opened.
enum class SupportRouter { KYC, LINK_BANK, OTHER };
constexpr auto rawValues(SupportRouter) { return std::array{"KYC", "LINK_BANK", "OTHER"}; }
