#pragma once

#include "Platform/Foundation/JSON.h"

namespace BaseAPIResponse {

// The answer to the confirmation of a payment.
struct ResponseConfirmPasscodeTransaction {
    QString transactionId;
    std::optional<QString> traceNumber;
    std::optional<QString> auditNumber;
    std::optional<QString> bankId;
    std::optional<QString> channelId;
    std::optional<QString> rrn;

    static void fields(auto& json, auto& answer) {
        json("auditNumber", answer.auditNumber);
        json("bankId", answer.bankId);
        json("transactionId", answer.transactionId);
        json("channelId", answer.channelId);
        json("rrn", answer.rrn);
        json("traceNumber", answer.traceNumber);
    }
};

}
