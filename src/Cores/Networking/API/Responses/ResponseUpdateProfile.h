#pragma once

#include "Platform/Foundation/JSON.h"

// The state of the identity verification after an update.
struct ResponseUpdateProfile {
    QString status;
    std::optional<QString> idFront;

    static void fields(auto& json, auto& profile) {
        json("status", profile.status);
        json("idFront", profile.idFront);
    }
};
