#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseContactUpload {
    QString contactName;
    QString phoneNumber;

    static void fields(auto& json, auto& contact) {
        json("contactName", contact.contactName);
        json("phoneNumber", contact.phoneNumber);
    }
};
