#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseProfile {
    static void fields(auto&, auto&) {}
};

