#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"

// Payment of an order that the host app created.
namespace MerchantPayment {

struct RequestPaymentWithEwallet {
    struct Details {
        QString note;

        static void fields(auto& json, auto& details) { json("note", details.note); }
    };

    QString auditNumber;
    qint64 amount = 0;
    QString orderId;
    std::optional<Details> details{};

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("orderId", request.orderId);
        json("details", request.details);
    }
};

struct RequestPaymentWithBank {
    using Details = RequestPaymentWithEwallet::Details;
    using Bank = PayingBank;
    using Method = BankMethod<Bank>;

    QString auditNumber;
    qint64 amount = 0;
    QString orderId;
    std::optional<Details> details{};
    Method method;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("orderId", request.orderId);
        json("details", request.details);
        json("method", request.method);
    }
};

// The same orders confirmed with Face ID. They carry no note.
struct RequestPaymentBiometric {
    QString auditNumber;
    qint64 amount = 0;
    QString orderId;
    QString authMode = "BIOMETRIC";
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("orderId", request.orderId);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};

struct RequestPaymentBankBiometric {
    QString auditNumber;
    qint64 amount = 0;
    QString orderId;
    RequestPaymentWithBank::Method method;
    QString authMode = "BIOMETRIC";
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("orderId", request.orderId);
        json("method", request.method);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};

// Confirms a payment from a partner bank with the OTP that the bank sent.
struct RequestHDWithOTP {
    struct Bank {
        QString bankId;
        QString token;
        QString cardNumber;
        QString channelId;
        QString transactionId;
        QString otp;
        std::optional<QString> rrn{};

        static void fields(auto& json, auto& bank) {
            json("bankId", bank.bankId);
            json("token", bank.token);
            json("cardNumber", bank.cardNumber);
            json("channelId", bank.channelId);
            json("transactionId", bank.transactionId);
            json("otp", bank.otp);
            json("rrn", bank.rrn);
        }
    };

    using Method = BankMethod<Bank>;

    QString auditNumber;
    qint64 amount = 0;
    QString orderId;
    Method method;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("orderId", request.orderId);
        json("method", request.method);
    }
};

// The answer to the first payment call: the code that the PIN confirms.
struct ResponseZJPayment {
    QString authCode;

    static void fields(auto& json, auto& response) { json("authCode", response.authCode); }
};

}
