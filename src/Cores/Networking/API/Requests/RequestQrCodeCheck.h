#pragma once

#include "Platform/Foundation/JSON.h"

// Asks whether a parsed code can still be paid for this amount.
struct RequestQrCodeCheck {
    QString qrInfo;
    qint64 amount = 0;

    static void fields(auto& json, auto& request) {
        json("qrInfo", request.qrInfo);
        json("amount", request.amount);
    }
};
