#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"
#include "Cores/Networking/API/Responses/ListSof.h"

class BaseViewController;

// What the screens share that pay a merchant's order.

PayingBank payingBankOf(const ListSof::BankData& source);

// Whether that source, or else the wallet, pays such an amount. If not, an alert says why.
bool checkPaymentLimits(BaseViewController& screen, qint64 amount, const std::optional<ListSof::BankData>& source);
