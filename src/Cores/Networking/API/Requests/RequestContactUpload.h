#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestContactUpload {
    QString contactName;
    QString phoneNumber;

    static void fields(auto& json, auto& request) {
        json("contactName", request.contactName);
        json("phoneNumber", request.phoneNumber);
    }
};
