#pragma once

#include <QString>
#include <optional>

// What the catalogue's banks, linked cards and sources of funds have in common.
namespace LinkedBank {

// The session's partner bank, read at every call.
bool isPartner(const QString& bankID);

// Links its accounts itself, whatever the catalogue says.
bool isDirectBank(const QString& bankID);

// The end of a masked number as it is shown, hidden digits as "*".
QString last4Digits(const QString& number);

// Linked at a bank itself, not through the wallet operator or the card switch.
bool isDirectChannel(const std::optional<QString>& channel);

// Why it cannot pay, in the user's language; empty when its status does not tell.
QString statusMessage(const std::optional<QString>& status);

}
