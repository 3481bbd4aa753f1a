#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"

// Confirms a QR payment from a partner bank with the OTP that the bank sent.
struct RequestQRPaymentVerifyOtp {
    struct Bank {
        QString bankId;
        QString token;
        QString cardNumber;
        QString channelId;
        QString transactionId;
        QString rrn;
        QString otp;

        static void fields(auto& json, auto& bank) {
            json("bankId", bank.bankId);
            json("token", bank.token);
            json("cardNumber", bank.cardNumber);
            json("channelId", bank.channelId);
            json("transactionId", bank.transactionId);
            json("rrn", bank.rrn);
            json("otp", bank.otp);
        }
    };

    using Method = BankOrBonusMethod<Bank>;

    QString auditNumber;
    qint64 amount = 0;
    QString content;
    QString qrInfo;
    Method method;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("content", request.content);
        json("qrInfo", request.qrInfo);
        json("method", request.method);
    }
};
