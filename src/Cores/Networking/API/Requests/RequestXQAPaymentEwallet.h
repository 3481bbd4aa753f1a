#pragma once

#include "Platform/Foundation/JSON.h"

// What every request to pay an airline booking begins with.
struct XQAOrder {
    struct Details {
        QString bookingId;
        std::optional<QString> pnr{}; // only with an OTP

        static void fields(auto& json, auto& details) {
            json("bookingId", details.bookingId);
            json("pnr", details.pnr);
        }
    };

    QString auditNumber;
    qint64 amount = 0;
    QString merchantID;
    QString orderId;
    Details details;

    static void fields(auto& json, auto& order) {
        json("auditNumber", order.auditNumber);
        json("amount", order.amount);
        json("merchantId", order.merchantID);
        json("orderId", order.orderId);
        json("details", order.details);
    }
};

// Pays an airline booking from the wallet.
struct RequestXQAPaymentEwallet : XQAOrder {
    struct Method {
        // Whether the bonus wallet pays its share.
        bool subAccount = false;

        static void fields(auto& json, auto& method) { json("subAccount", method.subAccount); }
    };

    Method method;

    static void fields(auto& json, auto& request) {
        XQAOrder::fields(json, request);
        json("method", request.method);
    }
};
