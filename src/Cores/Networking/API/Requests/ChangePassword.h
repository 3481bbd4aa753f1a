#pragma once

#include "Platform/Foundation/JSON.h"

// The change of the login password, in its three steps.
namespace ChangePassword {

struct RequestCheckPassword {
    QString authMode;

    static void fields(auto& json, auto& request) { json("authMode", request.authMode); }
};

// As with the PIN's challenge, a `minLock` that is there locks, 0 included.
struct ResponseCheckPasscode {
    std::optional<QString> authCode;
    std::optional<QString> authMode;
    std::optional<qint64> minLock;

    static void fields(auto& json, auto& challenge) {
        json("authCode", challenge.authCode);
        json("authMode", challenge.authMode);
        json("minLock", challenge.minLock);
    }
};

struct RequestVerifyChangePassword {
    QString authCode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("authValue", request.authValue);
    }
};

struct RequestChangePassword {
    QString authCode;
    QString newPassword;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("newPassword", request.newPassword);
    }
};

}
