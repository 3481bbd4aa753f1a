#pragma once

#include "Platform/Foundation/RawValue.h"

// What a full-screen modal says about the user's identity check.
enum class BaseModalViewType { KYC_PROCESSING, KYC_SUCCESS, KYC_FAIL, KYC_START, OTHER };
constexpr auto rawValues(BaseModalViewType) {
    return std::array{"KYC_PROCESSING", "KYC_SUCCESS", "KYC_FAIL", "KYC_START", "OTHER"};
}
