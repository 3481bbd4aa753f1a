#pragma once

#include <QStringList>

// Text as its reader sees it. A user-perceived character may take several UTF-16 units.
namespace Text {

QStringList characters(const QString& text);
qsizetype count(const QString& text);

// The UTF-16 position of a character; positions outside the text are clamped.
qsizetype offset(const QString& text, qsizetype character);

// Letters lose their combining marks: "ệ" becomes "e". A stroke is no mark: "đ" stays.
QString withoutDiacritics(const QString& text);

// Whether the pattern matches the whole text.
bool matches(const QString& text, const QString& pattern);

// ASCII letters, digits and "-._~" stay, and what else is allowed. The rest becomes "%" and two digits per UTF-8 byte.
QString percentEncoded(const QString& text, const QByteArray& allowed = {});

inline constexpr char urlQueryAllowed[] = "!$&'()*+,/:;=?@";

}
