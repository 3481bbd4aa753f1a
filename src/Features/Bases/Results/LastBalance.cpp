/*
 * Copies a balance given as text into the session.
 */
#include "Features/Bases/Results/LastBalance.h"

#include "ZuvelaPay.h"

void takeLastBalance(const std::optional<QString>& lastBalance) {
    auto& held = ZPay::shared()->BALANCE;
    // Qt's conversion ignores outer spaces, so " 500" has to be refused here.
    if (!held || !lastBalance || *lastBalance != lastBalance->trimmed()) return;
    bool isInteger = false;
    const auto balance = lastBalance->toLongLong(&isInteger);
    if (isInteger) held->balance = balance;
}
