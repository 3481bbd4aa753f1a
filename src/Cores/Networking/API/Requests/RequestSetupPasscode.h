#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestSetupPasscode {
    QString passcode;
    QString tenantId = "ZUVELAPAY";

    static void fields(auto& json, auto& request) {
        json("passcode", request.passcode);
        json("tenantId", request.tenantId);
    }
};
