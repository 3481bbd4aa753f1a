#pragma once

#include "Cores/Networking/API/Responses/ResponseGetContact.h"

enum class LastestTransferType { wallet, bank };
bool readJson(const Json& json, LastestTransferType& type);
void writeJson(Json& json, LastestTransferType type);

// One of the latest recipients, as the device remembers them.
struct LastestTransferModel {
    ResponseGetContact contact;
    LastestTransferType type = LastestTransferType::wallet;

    static void fields(auto& json, auto& transfer) {
        json("contact", transfer.contact);
        json("type", transfer.type);
    }
};
