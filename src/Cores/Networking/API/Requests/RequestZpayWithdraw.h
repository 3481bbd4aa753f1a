/*
 * Describes a withdrawal by token and amount, with a second form that adds `authMode` and
 * `authValue` to the same five members.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

// No call sends these two. What a withdrawal sends is TopupNapas::RequestDirectBank.
struct RequestZpayWithdraw {
    QString auditNumber;
    QString transactionCode;
    QString token;
    qint64 amount = 0;
    QString tenantId;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("transactionCode", request.transactionCode);
        json("token", request.token);
        json("amount", request.amount);
        json("tenantId", request.tenantId);
    }
};

struct RequestZpayWithdrawBiometric : RequestZpayWithdraw {
    QString authMode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        // The base's list has to be called by name, because this `fields` hides it; the two added
        // members follow.
        RequestZpayWithdraw::fields(json, request);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};
