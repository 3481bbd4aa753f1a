#pragma once

#include "Backend/Services/PaymentEntry.h"
#include "Backend/Services/Service.h"

// The transactions: those of the history's file, and the payments made since.
class HistoryService : public Service {
public:
    explicit HistoryService(Services& services);

private:
    void list(Call& call);
    void detail(Call& call);
    Json transactionOf(const PaymentEntry& payment) const;
};
