#pragma once

#include "Platform/Foundation/JSON.h"

// The answer of every OTP confirmation at the partner bank.
struct ResponseZPayTopupVerifyOTP {
    std::optional<QString> auditNumber;
    QString transactionId;

    static void fields(auto& json, auto& answer) {
        json("auditNumber", answer.auditNumber);
        json("traceNumber", answer.transactionId);
    }
};
