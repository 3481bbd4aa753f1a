#pragma once

#include "Cores/Networking/API/Requests/RequestQRPay.h"

// The points product: a quote for an amount, and a payment with points.
namespace Orvane {

struct RequestOrvaneExchange {
    qint64 amount = 0;

    static void fields(auto& json, auto& request) { json("amount", request.amount); }
};

struct ResponseOrvaneExchange {
    std::optional<qint64> maxDiscountPercent;
    std::optional<qint64> minPoint;
    // The points that pay the whole amount.
    std::optional<qint64> maxPoint;
    // The user's balance.
    std::optional<qint64> availablePoint;
    std::optional<qint64> ratioExchange;
    std::optional<QString> signedToken;

    static void fields(auto& json, auto& quote) {
        json("maxDiscountPercent", quote.maxDiscountPercent);
        json("minPoint", quote.minPoint);
        json("maxPoint", quote.maxPoint);
        json("availablePoint", quote.availablePoint);
        json("ratioExchange", quote.ratioExchange);
        json("signedToken", quote.signedToken);
    }
};

struct RequestOrvaneTransfer {
    using Method = RequestQRPay::Method;
    using Point = RequestQRPay::Point;

    QString auditNumber;
    qint64 amount = 0;
    QString orderId;
    QString merchantId;
    std::optional<QString> authMode{};
    std::optional<QString> authValue{};
    std::optional<Method> method{};

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("orderId", request.orderId);
        json("merchantId", request.merchantId);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
        json("method", request.method);
    }
};

}
