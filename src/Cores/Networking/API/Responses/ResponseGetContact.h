#pragma once

#include "Cores/Networking/API/Responses/TransferIBFTData.h"
#include "Platform/Foundation/JSON.h"

// A contact of the server's list, or a recipient that the device remembers: `ibft` is there for one at a bank.
struct ResponseGetContact {
    std::optional<QString> contactName;
    std::optional<QString> phoneNumber;
    std::optional<QString> customerName;
    std::optional<QString> walletId;
    std::optional<TransferIBFTData> ibft;

    static void fields(auto& json, auto& contact) {
        json("contactName", contact.contactName);
        json("phoneNumber", contact.phoneNumber);
        json("customerName", contact.customerName);
        json("walletId", contact.walletId);
        json("ibft", contact.ibft);
    }
};
