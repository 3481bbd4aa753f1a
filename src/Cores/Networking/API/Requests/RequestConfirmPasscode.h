#pragma once

#include "Platform/Foundation/JSON.h"

// The proof of an OTP.
struct RequestConfirmPasscode {
    QString authCode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("authValue", request.authValue);
    }
};

// The proof of the PIN.
struct RequestConfirmPasscodeTransaction {
    QString authCode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("authValue", request.authValue);
    }
};
