#pragma once

#include "Platform/Foundation/JSON.h"

namespace BaseAPIResponse {

struct ResponseAppConfigTemplate {
    static void fields(auto&, auto&) {}
};

}
