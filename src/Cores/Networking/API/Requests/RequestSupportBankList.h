#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestSupportBankList {
    QString page;
    QString size;

    static void fields(auto& json, auto& request) {
        json("page", request.page);
        json("size", request.size);
    }
};
