#pragma once

#include "Cores/Networking/API/Requests/RequestQRPaymentBank.h"

// Pays a QR code from a linked bank account or card, confirmed with Face ID.
struct RequestQRPaymentBankBiometric {
    QString auditNumber;
    qint64 amount = 0;
    QString content;
    QString qrInfo;
    RequestQRPaymentBank::Method method;
    QString authMode = "BIOMETRIC";
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("content", request.content);
        json("qrInfo", request.qrInfo);
        json("method", request.method);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};
