#pragma once

#include <QDate>
#include <QString>
#include <optional>

// The rules for the dates of a document, written as "dd/MM/yyyy".
namespace DateEntry {

inline const QString format = QStringLiteral("dd/MM/yyyy");
constexpr int oldestYears = 100;

// The text after an edit, with the separator that follows a day or a month. None: it would be too long.
std::optional<QString> edited(const QString& text, qsizetype start, qsizetype length, const QString& replacement);

// The first eight digits of a text, with the separators in their places.
QString masked(const QString& text);

// A day that exists, from the first of the oldest year to today.
bool isValid(const QString& text, QDate today);

}
