#pragma once

#include "Cores/Networking/API/Requests/TopupNapas.h"
#include "Features/Bases/Payment/PaymentSource.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// What top-ups and withdrawals ask of the back end alike.
class FundsViewModel : public BaseViewModel {
public:
    using Sources = QList<ListSof::BankData>;

    // The sources without the wallet's own balances, in the server's order.
    void getBankSources(TypeTransaction type, qint64 amount, Callback<Sources> callback);

protected:
    static TopupNapas::RequestDirectBank directBankRequest(qint64 amount, const PaymentCard& card);
};
