#pragma once

#include "Backend/Services/Service.h"

// Other people's wallets, the address book that the user has uploaded, and transfers between wallets.
class WalletTransferService : public Service {
public:
    explicit WalletTransferService(Services& services);

private:
    void listContacts(Call& call);

    Json uploaded = Json::array();
};
