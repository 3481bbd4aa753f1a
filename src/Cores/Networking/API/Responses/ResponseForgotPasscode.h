#pragma once

#include "Platform/Foundation/JSON.h"

// The challenge that answers a request for authorisation.
struct ResponseForgotPasscode {
    std::optional<QString> authCode;
    std::optional<QString> authMode;
    // Minutes to wait after too many wrong entries. Being there is what locks, 0 included.
    std::optional<qint64> minLock;

    static void fields(auto& json, auto& challenge) {
        json("authCode", challenge.authCode);
        json("authMode", challenge.authMode);
        json("minLock", challenge.minLock);
    }
};
