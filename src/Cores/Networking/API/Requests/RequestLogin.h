#pragma once

#include "Platform/Foundation/JSON.h"

// Sent as a form, not as JSON.
struct RequestLogin {
    QString username;
    QString password;

    static void fields(auto& json, auto& request) {
        json("username", request.username);
        json("password", request.password);
    }
};

struct RequestRefreshToken {
    QString refreshToken;

    static void fields(auto& json, auto& request) { json("refreshToken", request.refreshToken); }
};
