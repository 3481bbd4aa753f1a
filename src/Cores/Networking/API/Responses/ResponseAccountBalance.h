#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseAccountBalance {
    static void fields(auto&, auto&) {}
};

