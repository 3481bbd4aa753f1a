#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestSignUpPersonalWithZuvelaId {
    QString tenantId;

    static void fields(auto& json, auto& request) { json("tenantId", request.tenantId); }
};

struct RequestSignUpPersonalWithoutZuvelaId {
    QString phone;
    QString fullname;
    QString password;

    static void fields(auto& json, auto& request) {
        json("phone", request.phone);
        json("fullname", request.fullname);
        json("password", request.password);
    }
};
