#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"

namespace TransferWallet {

// What every request of a transfer begins with.
struct Order {
    QString auditNumber;
    QString transactionCode;
    QString toUserId;
    qint64 amount = 0;
    QString content;

    static void fields(auto& json, auto& order) {
        json("auditNumber", order.auditNumber);
        json("transactionCode", order.transactionCode);
        json("toUserId", order.toUserId);
        json("amount", order.amount);
        json("content", order.content);
    }
};

// The wallet pays when there is no `method`. Without `authMode` and `authValue` the PIN step follows.
struct RequestZpayTransfer : Order {
    using Bank = PayingBank;
    using Method = BankMethod<Bank>;
    using Details = BankNameDetails;

    std::optional<QString> tenantId;
    std::optional<QString> authMode;
    std::optional<QString> authValue;
    std::optional<Method> method;
    std::optional<Details> details;

    static void fields(auto& json, auto& request) {
        Order::fields(json, request);
        json("tenantId", request.tenantId);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
        json("method", request.method);
        json("details", request.details);
    }
};

// Confirms a transfer that a bank pays with the bank's OTP.
struct RequestHDWithOTP : Order {
    struct Bank : PayingBank {
        QString transactionId;
        QString otp;

        static void fields(auto& json, auto& bank) {
            PayingBank::fields(json, bank);
            json("transactionId", bank.transactionId);
            json("otp", bank.otp);
        }
    };

    using Method = BankMethod<Bank>;

    Method method;

    static void fields(auto& json, auto& request) {
        Order::fields(json, request);
        json("method", request.method);
    }
};
}
