#pragma once

#include "Platform/Foundation/JSON.h"

// One user's activation of biometrics on this device, as the keychain keeps it.
struct BiometricInfo {
    // Still encrypted for the device's key.
    QString token;
    QString id;
    QString deviceId;
    bool isActived = false;

    // Activated, and by the user of this session.
    bool enableBiometric() const;

    static void fields(auto& json, auto& info) {
        json("token", info.token);
        json("id", info.id);
        json("deviceId", info.deviceId);
        json("isActived", info.isActived);
    }
};
