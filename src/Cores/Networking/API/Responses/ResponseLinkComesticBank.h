#pragma once

#include "Platform/Foundation/JSON.h"

// A transaction that goes on in a web form of the card switch.
struct ResponseLinkComesticBank {
    QString traceNumber;
    std::optional<QString> transactionId;
    std::optional<QString> auditNumber;
    std::optional<QString> htmlForm;
    QString bankId;
    std::optional<QString> channelId;
    std::optional<QString> checkSum;
    std::optional<QString> redirectUrl;
    std::optional<QString> cardNumber;
    std::optional<bool> isFastPay;

    // Tells whether the answer is whole and meant for the signed-in user. No form is shown without it.
    bool isValidCheckSum() const;

    static void fields(auto& json, auto& answer) {
        json("traceNumber", answer.traceNumber);
        json("transactionId", answer.transactionId);
        json("auditNumber", answer.auditNumber);
        json("htmlForm", answer.htmlForm);
        json("bankId", answer.bankId);
        json("channelId", answer.channelId);
        json("checkSum", answer.checkSum);
        json("redirectUrl", answer.redirectUrl);
        json("cardNumber", answer.cardNumber);
        json("isFastPay", answer.isFastPay);
    }
};
