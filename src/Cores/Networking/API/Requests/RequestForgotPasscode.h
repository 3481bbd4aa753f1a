#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestForgotPasscode {
    QString authMode;

    static void fields(auto& json, auto& request) { json("authMode", request.authMode); }
};
