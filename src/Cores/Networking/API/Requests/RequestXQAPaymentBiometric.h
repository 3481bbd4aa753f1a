#pragma once

#include "Cores/Networking/API/Requests/RequestXQAPaymentEwallet.h"

// Pays an airline booking from the wallet, confirmed with Face ID.
struct RequestXQAPaymentBiometric {
    using Details = RequestXQAPaymentEwallet::Details;
    using Method = RequestXQAPaymentEwallet::Method;

    QString auditNumber;
    qint64 amount = 0;
    QString merchantID;
    QString orderId;
    Details details;
    Method method;
    QString authMode = "BIOMETRIC";
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("merchantId", request.merchantID);
        json("orderId", request.orderId);
        json("details", request.details);
        json("method", request.method);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};
