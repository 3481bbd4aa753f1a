#pragma once

#include "Platform/Foundation/JSON.h"

// Nothing reads these two.
struct ResponseSignUpPersonalWithZuvelaId {
    QString tenantId;

    static void fields(auto& json, auto& account) { json("tenantId", account.tenantId); }
};

struct ResponseSignUpPersonalWithoutZuvelaId {
    QString accessToken;
    std::optional<QString> refreshToken;
    std::optional<QString> tokenType;
    std::optional<QString> scope;
    std::optional<QString> sessionState;
    std::optional<qint64> expiresIn;
    std::optional<qint64> refreshExpiresIn;
    std::optional<qint64> notBeforePolicy;

    static void fields(auto& json, auto& account) {
        json("access_token", account.accessToken);
        json("refresh_token", account.refreshToken);
        json("token_type", account.tokenType);
        json("scope", account.scope);
        json("session_state", account.sessionState);
        json("expires_in", account.expiresIn);
        json("refresh_expires_in", account.refreshExpiresIn);
        json("not-before-policy", account.notBeforePolicy);
    }
};
