#pragma once

#include "Backend/Services/Service.h"

// Transfers to accounts and cards at banks, and the saved beneficiaries.
class BankTransferService : public Service {
public:
    explicit BankTransferService(Services& services);

private:
    QStringList removed;
};
