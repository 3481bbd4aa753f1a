#pragma once

#include "Platform/Foundation/JSON.h"

// Nothing reads it.
struct ResponseQrCodeCheck {
    QString qrInfor;
    qint64 amount = 0;

    static void fields(auto& json, auto& response) {
        json("qrInfor", response.qrInfor);
        json("amount", response.amount);
    }
};
