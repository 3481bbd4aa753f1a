#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseZPayTopupWithOTP {
    std::optional<QString> traceNumber;
    std::optional<QString> auditNumber;
    std::optional<QString> bankId;
    QString transactionId;
    std::optional<QString> channelId;
    std::optional<QString> rrn;

    static void fields(auto& json, auto& answer) {
        json("traceNumber", answer.traceNumber);
        json("auditNumber", answer.auditNumber);
        json("bankId", answer.bankId);
        json("transactionId", answer.transactionId);
        json("channelId", answer.channelId);
        json("rrn", answer.rrn);
    }
};
