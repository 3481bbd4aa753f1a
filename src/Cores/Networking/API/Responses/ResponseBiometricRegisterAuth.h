#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseBiometricRegisterAuth {
    std::optional<QString> authCode;
    std::optional<QString> authMode;

    static void fields(auto& json, auto& challenge) {
        json("authCode", challenge.authCode);
        json("authMode", challenge.authMode);
    }
};

// `token` is encrypted for the device's key.
struct ResponseBiometricVerify {
    std::optional<QString> token;

    static void fields(auto& json, auto& answer) { json("token", answer.token); }
};
