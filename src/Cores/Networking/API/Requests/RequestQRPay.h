#pragma once

#include "Platform/Foundation/JSON.h"

// Pays a QR code from the wallet, or with points when there is a method.
struct RequestQRPay {
    struct Point {
        QString signedToken;
        QString issuer;
        qint64 value = 0;

        static void fields(auto& json, auto& point) {
            json("signedToken", point.signedToken);
            json("issuer", point.issuer);
            json("value", point.value);
        }
    };

    struct Method {
        Point point;

        static void fields(auto& json, auto& method) { json("point", method.point); }
    };

    QString auditNumber;
    qint64 amount = 0;
    QString content;
    QString qrInfo;
    std::optional<Method> method{};

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("content", request.content);
        json("qrInfo", request.qrInfo);
        json("method", request.method);
    }
};
