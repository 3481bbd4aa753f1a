#pragma once

#include "Platform/Foundation/JSON.h"

// The new PIN after a forgotten one.
struct RequestChangePasscode {
    QString authCode;
    QString newPasscode;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("newPasscode", request.newPasscode);
    }
};

// The new PIN of a PIN change: a request, whatever its name says.
struct ResponseChangePasscode {
    QString authCode;
    QString newPasscode;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("newPasscode", request.newPasscode);
    }
};
