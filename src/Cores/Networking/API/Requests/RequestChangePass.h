#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestChangePass {
    QString oldPassword;
    QString newPassword;

    static void fields(auto& json, auto& request) {
        json("oldPassword", request.oldPassword);
        json("newPassword", request.newPassword);
    }
};
