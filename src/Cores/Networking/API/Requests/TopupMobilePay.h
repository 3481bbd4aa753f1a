/*
 * Carries an airtime or data purchase through its steps: `Request` describes the payment and what
 * pays, `Verify` sends an `authCode` with its `authValue`, and `ResponseConfirmPasscode` brings
 * back the transaction's data. The bank, channel and transaction ids, `rrn` and `otp` in that
 * answer have the same keys as in `Request::Bank`. The members of `Request` are optional
 * throughout, because one type serves both the payment and the OTP step.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

// Pays airtime or data for a phone number.
namespace TopupMobilePay {

// The payment, and the confirmation of the partner bank's OTP.
struct Request {
    struct Details {
        // Amount and package are both optional, and the type does not stop both or neither from
        // being set; that is up to the caller.
        std::optional<qint64> topupAmount;
        std::optional<QString> topupPackage;
        std::optional<QString> topupProviderName;

        static void fields(auto& json, auto& details) {
            json("topupAmount", details.topupAmount);
            json("topupPackage", details.topupPackage);
            json("topupProviderName", details.topupProviderName);
        }
    };

    struct Bank {
        // The member ends in `ID`, its key in `Id`, as with the channel, transaction and provider;
        // the other side sees the key alone.
        std::optional<QString> bankID;
        std::optional<QString> token;
        std::optional<QString> cardNumber;
        std::optional<QString> channelID;
        // Only with an OTP.
        std::optional<QString> transactionID;
        std::optional<QString> rrn;
        std::optional<QString> otp;

        static void fields(auto& json, auto& bank) {
            json("bankId", bank.bankID);
            json("token", bank.token);
            json("cardNumber", bank.cardNumber);
            json("channelId", bank.channelID);
            json("transactionId", bank.transactionID);
            json("rrn", bank.rrn);
            json("otp", bank.otp);
        }
    };

    // What pays. Absent for the wallet's main balance.
    struct Method {
        // Nothing here excludes a bank together with `subAccount`, or a `Method` with neither. An
        // absent `subAccount` also differs from one that is `false`.
        std::optional<Bank> bank;
        std::optional<bool> subAccount;

        static void fields(auto& json, auto& method) {
            json("bank", method.bank);
            json("subAccount", method.subAccount);
        }
    };

    std::optional<QString> auditNumber;
    std::optional<QString> service;
    std::optional<QString> providerID;
    std::optional<QString> topupPhone;
    std::optional<QString> topupCode;
    // Separate from `details.topupAmount`: nothing here keeps the two equal, so code that changes
    // one must look at the other.
    std::optional<qint64> amount;
    std::optional<Details> details;
    std::optional<Method> method;
    std::optional<QString> authMode;
    std::optional<QString> authValue;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("service", request.service);
        json("providerId", request.providerID);
        json("topupPhone", request.topupPhone);
        json("topupCode", request.topupCode);
        json("amount", request.amount);
        json("details", request.details);
        json("method", request.method);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};

// Nothing reads it.
struct ResponseNeedPasscode {
    QString authCode;

    static void fields(auto& json, auto& answer) { json("authCode", answer.authCode); }
};

struct Verify {
    QString authCode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("authValue", request.authValue);
    }
};

// Only `transactionId` is a plain string, so its absence cannot be told from an empty text; the
// other six can be missing.
struct ResponseConfirmPasscode {
    QString transactionId;
    std::optional<QString> traceNumber;
    std::optional<QString> auditNumber;
    std::optional<QString> bankId;
    std::optional<QString> channelId;
    std::optional<QString> rrn;
    std::optional<QString> otp;

    static void fields(auto& json, auto& answer) {
        json("transactionId", answer.transactionId);
        json("traceNumber", answer.traceNumber);
        json("auditNumber", answer.auditNumber);
        json("bankId", answer.bankId);
        json("channelId", answer.channelId);
        json("rrn", answer.rrn);
        json("otp", answer.otp);
    }
};

}
