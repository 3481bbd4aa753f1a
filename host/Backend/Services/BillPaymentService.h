#pragma once

#include "Backend/Services/PaymentEntry.h"
#include "Backend/Services/Service.h"

// Payments of bills, airtime and data packs: what their details say, and the bonus wallet's share.
class BillPaymentService : public Service {
public:
    explicit BillPaymentService(Services& services);

private:
    void describeBill(Call& call, PaymentEntry& payment);
    void describePack(Call& call, PaymentEntry& payment);
    void useBonusWallet(const Call& call, PaymentEntry& payment);
};
