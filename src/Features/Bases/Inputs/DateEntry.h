#pragma once

#include "Features/Bases/Inputs/TextEdit.h"

#include <QDate>

// How dates are typed: only digits count, and the slashes come and go by themselves.
namespace DateEntry {

inline const QString onDocument = QStringLiteral("dd/MM/yyyy");
inline const QString onCard = QStringLiteral("MM/yy");

// The field after an edit, written anew from its digits; none when they are too many. Who deletes a slash deletes the
// digit before it.
std::optional<RewrittenText> enter(const TextEdit& edit, const QString& format);

// For the dates of a document: a day that exists, from the first of the oldest year to today.
constexpr int oldestYears = 100;
bool isValid(const QString& text, QDate today);

}
