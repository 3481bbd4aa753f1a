#pragma once

#include <QString>
#include <optional>

// What linked cards and sources of funds have in common.
namespace LinkedBank {

// The end of a masked number as it is shown, hidden digits as "*".
QString last4Digits(const QString& number);

// Linked at a bank itself, not through the wallet operator or the card switch.
bool isDirect(const std::optional<QString>& channel);

// Why it cannot pay, in the user's language; empty when its status does not tell.
QString statusMessage(const std::optional<QString>& status);

}
