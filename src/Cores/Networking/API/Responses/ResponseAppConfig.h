#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseAppConfig {
    static void fields(auto&, auto&) {}
};

