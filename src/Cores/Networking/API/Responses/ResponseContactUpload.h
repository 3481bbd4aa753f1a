#pragma once

#include "Platform/Foundation/JSON.h"

// Nothing reads it.
struct ResponseContactUpload {
    QString contactName;
    QString phoneNumber;

    static void fields(auto& json, auto& contact) {
        json("contactName", contact.contactName);
        json("phoneNumber", contact.phoneNumber);
    }
};
