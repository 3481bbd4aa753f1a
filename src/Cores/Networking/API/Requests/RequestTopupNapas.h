#pragma once

#include "Cores/Networking/API/Requests/TopupNapas.h"
#include "Platform/Foundation/JSON.h"

struct RequestTopupNapasBiometric {
    QString auditNumber;
    QString deviceId;
    QString transactionCode;
    QString tokenKey;
    qint64 amount = 0;
    QString tenantId;
    QString authMode = "BIOMETRIC";
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("deviceId", request.deviceId);
        json("transactionCode", request.transactionCode);
        json("tokenKey", request.tokenKey);
        json("amount", request.amount);
        json("tenantId", request.tenantId);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};

// No call sends these two, but those that they derive from.
struct RequestTopupNapas : TopupNapas::RequestNapas {};

struct RequestTopupNapasFastPay : TopupNapas::RequestNapasFastPay {};
