#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestUpdateActiveWallet {
    bool activeWallet = false;

    static void fields(auto& json, auto& request) { json("activeWallet", request.activeWallet); }
};

// Links the wallet with the loyalty tenant's account.
struct RequestUpdateActiveWalletMerchant {
    bool activeWallet = false;

    static void fields(auto& json, auto& request) { json("enable", request.activeWallet); }
};

struct RequestUpdateLinkAeltro {
    bool linkAeltro = false;

    static void fields(auto& json, auto& request) { json("linkAeltro", request.linkAeltro); }
};

struct RequestUpdateMigrateAeltro {
    bool migrateAeltro = false;

    static void fields(auto& json, auto& request) { json("migrateAeltro", request.migrateAeltro); }
};
