/*
 * Takes one balance as a 64-bit whole number, zero until filled.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseAccountBalance {
    qint64 balance = 0;

    static void fields(auto& json, auto& account) { json("balance", account.balance); }
};
