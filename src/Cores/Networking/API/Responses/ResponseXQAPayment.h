#pragma once

#include "Platform/Foundation/JSON.h"

// The answer to a first payment call: the code that the PIN confirms. Nothing reads it.
struct ResponseXQAPayment {
    QString authCode;

    static void fields(auto& json, auto& response) { json("authCode", response.authCode); }
};
