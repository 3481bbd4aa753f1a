/*
 * Describes a top-up by token, card number and amount, and extends it by inheritance with the two
 * authentication members. A type that adds members names them in its own `fields`; the derived
 * types without any use the inherited one.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestZPayTopupWithOTP {
    QString auditNumber;
    QString transactionCode;
    QString token;
    qint64 amount = 0;
    QString tenantId;
    QString cardNumber;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("transactionCode", request.transactionCode);
        json("token", request.token);
        json("amount", request.amount);
        json("tenantId", request.tenantId);
        json("cardNumber", request.cardNumber);
    }
};

struct RequestZPayTopupWithOTPBiometric : RequestZPayTopupWithOTP {
    QString authMode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        // This `fields` hides the base's, so without the call the six common members would be
        // missing from the JSON.
        RequestZPayTopupWithOTP::fields(json, request);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};

// No call sends these two, but those that they derive from.
struct RequestZPayTopup : RequestZPayTopupWithOTP {};

struct RequestZPayTopupBiometric : RequestZPayTopupWithOTPBiometric {};
