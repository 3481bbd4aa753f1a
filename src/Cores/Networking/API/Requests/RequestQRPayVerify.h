#pragma once

#include "Platform/Foundation/JSON.h"

// Confirms a QR payment with the hashed PIN.
struct RequestQRPayVerify {
    QString authCode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("authValue", request.authValue);
    }
};
