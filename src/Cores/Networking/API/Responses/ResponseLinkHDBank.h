#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseLinkHDBank {
    QString cardId;
    // The link waits for an OTP. Concluded from how the call ended, never part of the answer.
    bool withOtp = false;

    static void fields(auto& json, auto& answer) { json("cardId", answer.cardId); }
};

// Nothing reads it.
struct ResponseVerifyLinkBank {
    QString cardId;
    QString bankId;
    QString otp;

    static void fields(auto& json, auto& answer) {
        json("cardId", answer.cardId);
        json("bankId", answer.bankId);
        json("otp", answer.otp);
    }
};

// Nothing reads it.
struct ResponseResendOTPLinkBank {
    QString cardId;
    QString bankId;

    static void fields(auto& json, auto& answer) {
        json("cardId", answer.cardId);
        json("bankId", answer.bankId);
    }
};
