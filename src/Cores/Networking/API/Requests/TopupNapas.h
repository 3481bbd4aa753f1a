/*
 * Holds separate request shapes for the ways to top up, each with its own key list and none
 * derived from another, so a change to a common member has to be repeated in each. Amounts are
 * 64-bit whole numbers throughout. A direct bank's payment and its OTP confirmation are two types;
 * the confirmation takes no amount and carries a `transactionId` instead.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

// Top-ups through the card switch and from directly linked banks.
namespace TopupNapas {

// A top-up from a directly linked bank, and a withdrawal to one.
struct RequestDirectBank {
    QString auditNumber;
    QString token;
    qint64 amount = 0;
    QString cardNumber;
    QString bankId;
    // Optional here, so one type serves requests with and without authentication, whereas fast pay
    // has a type for each.
    std::optional<QString> authMode;
    std::optional<QString> authValue;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("token", request.token);
        json("amount", request.amount);
        json("cardNumber", request.cardNumber);
        json("bankId", request.bankId);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};

struct RequestConfirmDirectBankOTP {
    QString auditNumber;
    QString token;
    QString transactionId;
    QString otp;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("token", request.token);
        json("transactionId", request.transactionId);
        json("otp", request.otp);
    }
};

// `deviceId` is a new upper-case UUID for each request.
struct RequestNapas {
    QString auditNumber;
    QString deviceId;
    QString transactionCode;
    // Sent under `tokenKey`, not `token` as in the other requests here, so the two names are not
    // interchangeable.
    QString tokenKey;
    qint64 amount = 0;
    QString tenantId;
    QString cardNumber;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("deviceId", request.deviceId);
        json("transactionCode", request.transactionCode);
        json("tokenKey", request.tokenKey);
        json("amount", request.amount);
        json("tenantId", request.tenantId);
        json("cardNumber", request.cardNumber);
    }
};

struct RequestNapasFastPay {
    QString auditNumber;
    QString bankId;
    qint64 amount = 0;
    QString token;
    QString cardNumber;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("bankId", request.bankId);
        json("amount", request.amount);
        json("token", request.token);
        json("cardNumber", request.cardNumber);
    }
};

// Repeats the five members of `RequestNapasFastPay` and adds the authentication pair; the
// different order of the keys has no meaning in a JSON object.
struct RequestBiometricFastPay {
    QString auditNumber;
    QString token;
    qint64 amount = 0;
    QString bankId;
    QString cardNumber;
    // Preset, so of the pair only `authValue` is left for the caller, and it starts empty.
    QString authMode = "BIOMETRIC";
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("token", request.token);
        json("amount", request.amount);
        json("bankId", request.bankId);
        json("cardNumber", request.cardNumber);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};

struct ResponseZPayTopupWithOTP {
    std::optional<QString> traceNumber;
    std::optional<QString> auditNumber;
    std::optional<QString> bankId;
    // Plain like `rrn`, while the other four are optional and can record that the answer lacked
    // them.
    QString transactionId;
    std::optional<QString> channelId;
    QString rrn;

    static void fields(auto& json, auto& answer) {
        json("traceNumber", answer.traceNumber);
        json("auditNumber", answer.auditNumber);
        json("bankId", answer.bankId);
        json("transactionId", answer.transactionId);
        json("channelId", answer.channelId);
        json("rrn", answer.rrn);
    }
};

}
