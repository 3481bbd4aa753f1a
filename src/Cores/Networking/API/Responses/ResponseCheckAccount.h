#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseCheckAccount {
    std::optional<bool> keycloak;

    static void fields(auto& json, auto& account) { json("keycloak", account.keycloak); }
};
