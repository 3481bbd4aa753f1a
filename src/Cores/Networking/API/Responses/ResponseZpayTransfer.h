#pragma once

#include "Platform/Foundation/JSON.h"

// Nothing reads it.
struct ResponseZpayTransfer {
    QString authCode;

    static void fields(auto& json, auto& answer) { json("authCode", answer.authCode); }
};
