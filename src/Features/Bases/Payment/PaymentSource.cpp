/*
 * Turns an optional linked source into the card that pays, and that card into a short text.
 */
#include "Features/Bases/Payment/PaymentSource.h"

std::optional<PaymentCard> cardOf(const std::optional<ListSof::BankData>& source) {
    return source ? std::optional(cardOf(*source)) : std::nullopt;
}

QString sourceText(const std::optional<PaymentCard>& card) {
    if (!card) return {};
    const auto bank = card->supportBank();
    const auto name = bank ? bank->bankShortName : QString(), digits = card->last4Digits();
    // Without digits the bank's name stands alone, with no stars after it.
    return digits.isEmpty() ? name : name + " ****" + digits;
}
