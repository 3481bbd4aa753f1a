#pragma once

#include "Cores/Networking/API/Requests/RequestXQAPaymentBank.h"

// Pays an airline booking from a linked bank account or card, confirmed with Face ID.
struct RequestXQAPaymentBankBiometric {
    using Details = RequestXQAPaymentBank::Details;
    using Method = RequestXQAPaymentBank::Method;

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
