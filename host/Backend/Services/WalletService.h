#pragma once

#include "Backend/Services/Service.h"

// The money in the wallet.
class WalletService : public Service {
public:
    explicit WalletService(Services& services);

    qint64 balance = 5000000;
    qint64 bonusBalance = 120000;
};
