#pragma once

#include "Platform/Foundation/JSON.h"

// Nothing reads it.
struct ResponseZPayTopup {
    QString authCode;

    static void fields(auto& json, auto& answer) { json("authCode", answer.authCode); }
};
