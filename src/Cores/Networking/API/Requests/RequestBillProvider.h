#pragma once

#include "Platform/Foundation/JSON.h"

// The filter of the provider list.
struct RequestBillProvider {
    std::optional<QString> providerId;
    std::optional<QString> parentId;
    std::optional<QString> name;
    std::optional<QString> service;

    static void fields(auto& json, auto& request) {
        json("providerId", request.providerId);
        json("parentId", request.parentId);
        json("name", request.name);
        json("service", request.service);
    }
};
