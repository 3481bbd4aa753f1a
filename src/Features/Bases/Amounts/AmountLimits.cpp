/*
 * Looks up the limits for a bank and transaction type, and answers an amount outside them with a
 * message that names the limit it crossed.
 */
#include "Features/Bases/Amounts/AmountLimits.h"

#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

AmountLimits AmountLimits::of(const WalletTransactionLimit::Bank& bank, TypeTransaction type) {
    using WalletTransactionLimit::getTransferLimit;
    return {getTransferLimit(bank, type, LimitType::min), getTransferLimit(bank, type, LimitType::max)};
}

std::optional<QString> AmountLimits::objection(qint64 amount) const {
    if (admit(amount)) return std::nullopt;
    // admit() has failed here, so what isn't above max is below min: with limits 10 to 50, 60 is
    // told 50 and 5 is told 10.
    const bool isTooMuch = amount > max;
    const auto& message = isTooMuch ? StringVi::msg_exceed_bank_limit : StringVi::msg_insufficient_bank_limit;
    return addTextParam(MultiLangueString::text(message), money(isTooMuch ? max : min));
}
