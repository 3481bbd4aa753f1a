#pragma once

#include "Platform/Foundation/JSON.h"

struct BiometricInfo {
    static void fields(auto&, auto&) {}
};

