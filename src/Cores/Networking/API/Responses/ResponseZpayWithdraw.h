#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseZpayWithdraw {
    QString authCode;

    static void fields(auto& json, auto& answer) { json("authCode", answer.authCode); }
};
