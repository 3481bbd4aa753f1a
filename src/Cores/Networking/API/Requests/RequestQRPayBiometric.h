#pragma once

#include "Cores/Networking/API/Requests/RequestQRPay.h"

// Pays a QR code from the wallet or with points, confirmed with Face ID.
struct RequestQRPayBiometric : QROrder {
    using Method = RequestQRPay::Method;
    using Point = RequestQRPay::Point;

    QString authMode = "BIOMETRIC";
    QString authValue;
    std::optional<Method> method{};

    static void fields(auto& json, auto& request) {
        QROrder::fields(json, request);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
        json("method", request.method);
    }
};
