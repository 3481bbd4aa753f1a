#pragma once

#include "Cores/Networking/API/Requests/RequestQRPay.h"

// Pays a QR code from the wallet or with points, confirmed with Face ID.
struct RequestQRPayBiometric {
    using Method = RequestQRPay::Method;
    using Point = RequestQRPay::Point;

    QString auditNumber;
    qint64 amount = 0;
    QString content;
    QString qrInfo;
    QString authMode = "BIOMETRIC";
    QString authValue;
    std::optional<Method> method{};

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("content", request.content);
        json("qrInfo", request.qrInfo);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
        json("method", request.method);
    }
};
