#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestSearchPhone {
    QString phone;

    static void fields(auto& json, auto& request) { json("phone", request.phone); }
};
