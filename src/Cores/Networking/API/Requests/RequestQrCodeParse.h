#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestQrCodeParse {
    // The whole text of the scanned code.
    QString qrInfo;

    static void fields(auto& json, auto& request) { json("qrInfo", request.qrInfo); }
};
