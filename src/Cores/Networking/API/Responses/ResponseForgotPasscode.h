#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseForgotPasscode {
    static void fields(auto&, auto&) {}
};

