#pragma once

#include "Platform/Foundation/JSON.h"

// Removes a bill from the saved ones.
struct RequestBillRemove {
    std::optional<QString> orderId;

    static void fields(auto& json, auto& request) { json("orderId", request.orderId); }
};
