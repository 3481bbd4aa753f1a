#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseSupportBankList {
    static void fields(auto&, auto&) {}
};

