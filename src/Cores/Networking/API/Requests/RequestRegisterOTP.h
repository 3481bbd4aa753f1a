#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestRegisterOTP {
    QString phone;

    static void fields(auto& json, auto& request) { json("phone", request.phone); }
};
