#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"

// Payment of an order that the host app created.
namespace MerchantPayment {

// What every request to pay an order begins with.
struct Order {
    QString auditNumber;
    qint64 amount = 0;
    QString orderId;

    static void fields(auto& json, auto& order) {
        json("auditNumber", order.auditNumber);
        json("amount", order.amount);
        json("orderId", order.orderId);
    }
};

struct RequestPaymentWithEwallet : Order {
    struct Details {
        QString note;

        static void fields(auto& json, auto& details) { json("note", details.note); }
    };

    std::optional<Details> details{};

    static void fields(auto& json, auto& request) {
        Order::fields(json, request);
        json("details", request.details);
    }
};

struct RequestPaymentWithBank : Order {
    using Details = RequestPaymentWithEwallet::Details;
    using Bank = PayingBank;
    using Method = BankMethod<Bank>;

    std::optional<Details> details{};
    Method method;

    static void fields(auto& json, auto& request) {
        Order::fields(json, request);
        json("details", request.details);
        json("method", request.method);
    }
};

// The same orders confirmed with Face ID. They carry no note.
struct RequestPaymentBiometric : WithFaceId<RequestPaymentWithEwallet> {};
struct RequestPaymentBankBiometric : WithFaceId<RequestPaymentWithBank> {};

// Confirms a payment from a partner bank with the OTP that the bank sent.
struct RequestHDWithOTP : Order {
    struct Bank : PayingBank {
        QString transactionId;
        QString otp;
        std::optional<QString> rrn{};

        static void fields(auto& json, auto& bank) {
            PayingBank::fields(json, bank);
            json("transactionId", bank.transactionId);
            json("otp", bank.otp);
            json("rrn", bank.rrn);
        }
    };

    using Method = BankMethod<Bank>;

    Method method;

    static void fields(auto& json, auto& request) {
        Order::fields(json, request);
        json("method", request.method);
    }
};

// The answer to the first payment call: the code that the PIN confirms. Nothing reads it.
struct ResponseZJPayment {
    QString authCode;

    static void fields(auto& json, auto& response) { json("authCode", response.authCode); }
};

}
