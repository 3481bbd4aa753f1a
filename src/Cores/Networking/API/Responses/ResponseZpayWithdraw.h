#pragma once

#include "Platform/Foundation/JSON.h"

// Nothing reads it.
struct ResponseZpayWithdraw {
    QString authCode;

    static void fields(auto& json, auto& answer) { json("authCode", answer.authCode); }
};
