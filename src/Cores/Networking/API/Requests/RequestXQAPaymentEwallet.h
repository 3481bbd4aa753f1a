#pragma once

#include "Platform/Foundation/JSON.h"

// Pays an airline booking from the wallet.
struct RequestXQAPaymentEwallet {
    struct Details {
        QString bookingId;

        static void fields(auto& json, auto& details) { json("bookingId", details.bookingId); }
    };

    struct Method {
        // Whether the bonus wallet pays its share.
        bool subAccount = false;

        static void fields(auto& json, auto& method) { json("subAccount", method.subAccount); }
    };

    QString auditNumber;
    qint64 amount = 0;
    QString merchantID;
    QString orderId;
    Details details;
    Method method;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("merchantId", request.merchantID);
        json("orderId", request.orderId);
        json("details", request.details);
        json("method", request.method);
    }
};
