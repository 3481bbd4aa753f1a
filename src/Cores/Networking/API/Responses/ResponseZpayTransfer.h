#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseZpayTransfer {
    QString authCode;

    static void fields(auto& json, auto& answer) { json("authCode", answer.authCode); }
};
