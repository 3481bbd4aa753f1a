#pragma once

#include "Supports/Configuration/WalletTransactionLimit.h"

// The smallest and the largest amount that a source of funds pays.
struct AmountLimits {
    qint64 min = 0;
    qint64 max = 0;

    // No bank means the wallet.
    static AmountLimits of(const WalletTransactionLimit::Bank& bank, TypeTransaction type);

    bool admit(qint64 amount) const { return min <= amount && amount <= max; }
    // What to tell the user of an amount outside them; none for one within.
    std::optional<QString> objection(qint64 amount) const;
};
