#pragma once

#include "Platform/Foundation/JSON.h"

namespace GenerateQR {

// The signed-in user's own receiving code.
struct ResponseGenerateQR {
    std::optional<QString> qrInfo;
    // The drawn code, as Base64.
    std::optional<QString> qrImage;

    static void fields(auto& json, auto& response) {
        json("qrInfo", response.qrInfo);
        json("qrImage", response.qrImage);
    }
};

}
