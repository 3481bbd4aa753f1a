#pragma once

#include "Features/Bases/Sources/LinkedSources.h"

// The linked bank or card that pays. Without one, the wallet does.
using PaymentCard = BaseAPIResponse::ResponseLinkBank::CardData;

std::optional<PaymentCard> cardOf(const std::optional<ListSof::BankData>& source);

// "HDBank ****1234"; empty for the wallet.
QString sourceText(const std::optional<PaymentCard>& card);
