#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"

// Confirms the payment of an airline booking from a partner bank with the OTP that the bank sent.
struct RequestZPayPaymentVerifyOTP {
    struct Details {
        QString bookingId;
        QString pnr = "AbcXyz";

        static void fields(auto& json, auto& details) {
            json("bookingId", details.bookingId);
            json("pnr", details.pnr);
        }
    };

    struct Bank {
        QString bankId;
        QString token;
        QString cardNumber;
        QString transactionId;
        QString rrn;
        QString otp;

        static void fields(auto& json, auto& bank) {
            json("bankId", bank.bankId);
            json("token", bank.token);
            json("cardNumber", bank.cardNumber);
            json("transactionId", bank.transactionId);
            json("rrn", bank.rrn);
            json("otp", bank.otp);
        }
    };

    using Method = BankOrBonusMethod<Bank>;

    QString auditNumber;
    qint64 amount = 0;
    QString merchantID;
    QString orderId;
    Details details;
    Method method;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("merchantId", request.merchantID);
        json("orderId", request.orderId);
        json("details", request.details);
        json("method", request.method);
    }
};
