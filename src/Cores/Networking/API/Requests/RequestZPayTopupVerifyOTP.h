/*
 * Lists seven texts under keys equal to their member names, among them the OTP and a
 * `transactionId`; no amount is part of it, unlike in `RequestZPayTopupWithOTP`.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

// No call sends it.
struct RequestZPayTopupVerifyOTP {
    QString auditNumber;
    QString transactionCode;
    QString token;
    QString transactionId;
    QString rrn;
    QString otp;
    QString tenantId;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("transactionCode", request.transactionCode);
        json("token", request.token);
        json("transactionId", request.transactionId);
        json("rrn", request.rrn);
        json("otp", request.otp);
        json("tenantId", request.tenantId);
    }
};
