#pragma once

#include "Cores/Networking/API/Requests/RequestQRPaymentBank.h"

// Confirms a QR payment from a partner bank with the OTP that the bank sent.
struct RequestQRPaymentVerifyOtp : QROrder {
    struct Bank : PayingBank {
        QString transactionId;
        QString rrn;
        QString otp;

        static void fields(auto& json, auto& bank) {
            PayingBank::fields(json, bank);
            json("transactionId", bank.transactionId);
            json("rrn", bank.rrn);
            json("otp", bank.otp);
        }
    };

    using Method = BankOrBonusMethod<Bank>;

    Method method;

    static void fields(auto& json, auto& request) {
        QROrder::fields(json, request);
        json("method", request.method);
    }
};
