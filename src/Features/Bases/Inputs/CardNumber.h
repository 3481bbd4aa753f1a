#pragma once

#include "Features/Bases/Inputs/TextEdit.h"

#include <QStringList>

// How the numbers of domestic cards and of accounts are typed, and what the user is told about a wrong one.
namespace CardNumber {

inline constexpr qsizetype binLength = 6; // the first digits, which name the bank

bool isCard(const QString& number); // it begins with 9704; all others are accounts
QString digits(const QString& number);
QString grouped(const QString& number); // "9704 1234 5678"
inline QStringList entriesOf(const std::optional<QString>& list) { return list ? list->split('&') : QStringList(); }
bool hasPrefix(const QString& number, const QStringList& prefixes);

// The field after an edit; none when the edit is refused.
std::optional<RewrittenText> enterCard(const TextEdit& edit, qsizetype maxDigits);
// An account number is up to 20 capitals and digits.
std::optional<RewrittenText> enterCardOrAccount(const TextEdit& edit, qsizetype maxDigits);

// Both name the first two entries.
QString lengthMessage(const QStringList& lengths);
QString binMessage(const QStringList& binCodes);

}
