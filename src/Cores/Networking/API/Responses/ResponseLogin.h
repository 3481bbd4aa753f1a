#pragma once

#include "Platform/Foundation/JSON.h"

// The tokens of a session, or the minutes of a lock.
struct ResponseLogin {
    std::optional<QString> accessToken;
    std::optional<QString> refreshToken;
    std::optional<QString> tokenType;
    std::optional<QString> scope;
    std::optional<QString> sessionState;
    std::optional<qint64> minLock;
    std::optional<qint64> expiresIn;
    std::optional<qint64> refreshExpiresIn;
    std::optional<qint64> notBeforePolicy;

    static void fields(auto& json, auto& login) {
        json("access_token", login.accessToken);
        json("refresh_token", login.refreshToken);
        json("token_type", login.tokenType);
        json("scope", login.scope);
        json("session_state", login.sessionState);
        json("minLock", login.minLock);
        json("expires_in", login.expiresIn);
        json("refresh_expires_in", login.refreshExpiresIn);
        json("not-before-policy", login.notBeforePolicy);
    }
};
