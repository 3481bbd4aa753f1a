#pragma once

#include "Platform/Foundation/JSON.h"

namespace BaseAPIResponse {

struct ResponseLinkBank {
    static void fields(auto&, auto&) {}
};

}
