#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"

namespace TransferWallet {

// The wallet pays when there is no `method`. Without `authMode` and `authValue` the PIN step follows.
struct RequestZpayTransfer {
    using Bank = PayingBank;
    using Method = BankMethod<Bank>;
    using Details = BankNameDetails;

    QString auditNumber;
    QString transactionCode;
    QString toUserId;
    qint64 amount = 0;
    QString content;
    std::optional<QString> tenantId;
    std::optional<QString> authMode;
    std::optional<QString> authValue;
    std::optional<Method> method;
    std::optional<Details> details;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("transactionCode", request.transactionCode);
        json("toUserId", request.toUserId);
        json("amount", request.amount);
        json("content", request.content);
        json("tenantId", request.tenantId);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
        json("method", request.method);
        json("details", request.details);
    }
};

// Confirms a transfer that a bank pays with the bank's OTP.
struct RequestHDWithOTP {
    struct Bank {
        QString bankId;
        QString token;
        QString cardNumber;
        QString channelId;
        QString transactionId;
        QString otp;

        static void fields(auto& json, auto& bank) {
            json("bankId", bank.bankId);
            json("token", bank.token);
            json("cardNumber", bank.cardNumber);
            json("channelId", bank.channelId);
            json("transactionId", bank.transactionId);
            json("otp", bank.otp);
        }
    };

    using Method = BankMethod<Bank>;

    QString auditNumber;
    QString transactionCode;
    QString toUserId;
    qint64 amount = 0;
    QString content;
    Method method;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("transactionCode", request.transactionCode);
        json("toUserId", request.toUserId);
        json("amount", request.amount);
        json("content", request.content);
        json("method", request.method);
    }
};

}
