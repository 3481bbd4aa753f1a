#pragma once

#include "Platform/Foundation/JSON.h"

// `deviceKp` is the public key: the Base64 body of its PEM form, on one line.
struct RequestBiometricRegisterAuth {
    QString deviceId;
    QString deviceKp;
    bool activate = false;

    static void fields(auto& json, auto& request) {
        json("deviceId", request.deviceId);
        json("deviceKp", request.deviceKp);
        json("activate", request.activate);
    }
};

struct RequestBiometricVerify {
    QString authCode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("authValue", request.authValue);
    }
};

// `token` is the server's token after decryption, in Base64.
struct RequestBiometricActive {
    QString deviceId;
    QString token;

    static void fields(auto& json, auto& request) {
        json("deviceId", request.deviceId);
        json("token", request.token);
    }
};

struct RequestBiometricDeactive {
    QString deviceId;
    QString token;

    static void fields(auto& json, auto& request) {
        json("deviceId", request.deviceId);
        json("token", request.token);
    }
};
