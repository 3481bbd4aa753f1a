#pragma once

#include "Cores/Networking/API/Responses/ResponseGetContact.h"

#include <functional>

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

// Puts a recipient at the front of the latest ones, in place of its earlier entry or else of the twentieth.
void saveLatestTransfer(const LastestTransferModel& transfer,
                        const std::function<bool(const LastestTransferModel& stored)>& isSameRecipient);
