#pragma once

#include "Platform/Foundation/JSON.h"

// A merchant tenant, with the seconds left to complete the payment.
struct ResponseValidateTenant {
    std::optional<QString> merchantId;
    std::optional<QString> merchantName;
    std::optional<QString> tenantId;
    std::optional<qint64> expireTime;

    static void fields(auto& json, auto& tenant) {
        json("merchantId", tenant.merchantId);
        json("merchantName", tenant.merchantName);
        json("tenantId", tenant.tenantId);
        json("expireTime", tenant.expireTime);
    }
};
