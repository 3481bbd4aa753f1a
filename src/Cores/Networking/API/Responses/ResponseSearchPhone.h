#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseSearchPhone {
    std::optional<QString> walletId;
    std::optional<QString> passwordStatus;
    std::optional<QString> fullName;
    QString userId;
    std::optional<QString> status;

    static void fields(auto& json, auto& wallet) {
        json("walletId", wallet.walletId);
        json("passwordStatus", wallet.passwordStatus);
        json("fullName", wallet.fullName);
        json("userId", wallet.userId);
        json("status", wallet.status);
    }
};
