#pragma once

#include "Cores/Networking/API/Responses/TypeTransaction.h"

#include <QString>
#include <optional>

// A top-up or a withdrawal that the user is asked to confirm.
struct ConfirmTransactionData {
    qint64 amount = 0;
    qint64 fee = 0;
    std::optional<QString> bankId; // only the sources of this bank are offered
    TypeTransaction transactionType = TypeTransaction::TOPUP;
};
