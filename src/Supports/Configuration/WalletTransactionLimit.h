#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/TypeTransaction.h"
#include "Platform/Foundation/RawValue.h"

enum class LimitType { min, max };
constexpr auto rawValues(LimitType) { return std::array{"min", "max"}; }

// The smallest or largest amount of a transaction: the limit of the bank that pays, within those of the remote
// configuration. No bank, or one that the catalogue doesn't know, has no limit of its own. Each call searches the
// catalogue, so keep it out of comparators.
namespace WalletTransactionLimit {

using Bank = std::optional<ListSof::BankData>;

qint64 getTransferLimit(const Bank& bank, TypeTransaction transferType, LimitType limitType);

inline qint64 getCashinLimit(const Bank& bank, LimitType limitType) {
    return getTransferLimit(bank, TypeTransaction::TOPUP, limitType);
}
inline qint64 getCashoutLimit(const Bank& bank, LimitType limitType) {
    return getTransferLimit(bank, TypeTransaction::WITHDRAW, limitType);
}

}
