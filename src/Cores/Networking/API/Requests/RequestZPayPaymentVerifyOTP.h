/*
 * Adds a bank part, with the OTP and the transaction's id, to the common order; `fields` names the
 * order's members first, then `method`.
 */
#pragma once

#include "Cores/Networking/API/Requests/RequestXQAPaymentBank.h"

// Confirms the payment of an airline booking from a partner bank with the OTP that the bank sent.
struct RequestZPayPaymentVerifyOTP : XQAOrder {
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

    // The base copy comes first, so a `pnr` already in `order` is replaced here. With this
    // constructor the type is no aggregate, and `method` has to be filled afterwards.
    explicit RequestZPayPaymentVerifyOTP(const XQAOrder& order = {}) : XQAOrder(order) { details.pnr = "AbcXyz"; }

    Method method;

    static void fields(auto& json, auto& request) {
        XQAOrder::fields(json, request);
        json("method", request.method);
    }
};
