#pragma once

#include "Platform/Foundation/JSON.h"

// What every request to pay a QR code begins with.
struct QROrder {
    QString auditNumber;
    qint64 amount = 0;
    QString content;
    QString qrInfo;

    static void fields(auto& json, auto& order) {
        json("auditNumber", order.auditNumber);
        json("amount", order.amount);
        json("content", order.content);
        json("qrInfo", order.qrInfo);
    }
};

// Pays a QR code from the wallet, or with points when there is a method.
struct RequestQRPay : QROrder {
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

    std::optional<Method> method{};

    static void fields(auto& json, auto& request) {
        QROrder::fields(json, request);
        json("method", request.method);
    }
};
