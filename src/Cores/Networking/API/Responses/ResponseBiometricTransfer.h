#pragma once

#include "Platform/Foundation/JSON.h"

// Nothing reads it.
struct ResponseBiometricTransfer {
    QString transactionId;
    std::optional<QString> traceNumber;
    std::optional<QString> auditNumber;
    std::optional<QString> bankId;
    std::optional<QString> channelId;
    std::optional<QString> rrn;

    static void fields(auto& json, auto& answer) {
        json("transactionId", answer.transactionId);
        json("traceNumber", answer.traceNumber);
        json("auditNumber", answer.auditNumber);
        json("bankId", answer.bankId);
        json("channelId", answer.channelId);
        json("rrn", answer.rrn);
    }
};
