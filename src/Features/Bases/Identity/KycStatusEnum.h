#pragma once

#include "Platform/Foundation/RawValue.h"

// The server's states of an identity check, under their own names.
enum class KycStatusEnum {
    NEW,
    TAKE_ID_OK,
    TAKE_SELFIE_OK,
    WAITING_EXTRAC_DATA,
    UPD_KYC_PROFILE,
    REVIEW,
    KYC_OK,
    KYC_FAIL,
    NXT_TAKE_VISA
};
constexpr auto rawValues(KycStatusEnum) {
    return std::to_array({"NEW", "TAKE_ID_OK", "TAKE_SELFIE_OK", "WAITING_EXTRAC_DATA", "UPD_KYC_PROFILE", "REVIEW",
                          "KYC_OK", "KYC_FAIL", "NXT_TAKE_VISA"});
}
