#pragma once

#include "Platform/Foundation/JSON.h"

// Asks what a customer owes a provider.
struct RequestBillGet {
    std::optional<QString> providerId;
    std::optional<QString> customerCode;
    std::optional<QString> service;

    static void fields(auto& json, auto& request) {
        json("providerId", request.providerId);
        json("customerCode", request.customerCode);
        json("service", request.service);
    }
};
