#pragma once

#include "Backend/Services/PaymentEntry.h"
#include "Backend/Services/Service.h"

// Transfers to accounts and cards at banks, and the saved beneficiaries: those of the list's file, and those saved
// since.
class BankTransferService : public Service {
public:
    explicit BankTransferService(Services& services);

private:
    Json withChanges(Json beneficiaries) const;
    void checkLink(Call& call);
    void describeTransfer(Call& call, PaymentEntry& payment);

    Json saved = Json::array();
    QStringList removed;
};
