#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestTransactionDetail {
    QString traceId;

    static void fields(auto& json, auto& request) { json("traceId", request.traceId); }
};
