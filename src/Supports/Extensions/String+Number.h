#pragma once

#include <QString>
#include <concepts>
#include <optional>

// The whole text as an integer: a sign and ASCII digits. Anything else gives 0, white space and an overflow included.
qint64 toInt(const QString& text);
inline qint64 intValue(const QString& text) { return toInt(text); }

inline QString getString(const std::optional<QString>& text) { return text.value_or(QString()); }
inline qint64 getInt(const std::optional<QString>& text) { return text ? toInt(*text) : 0; }
QString string(std::integral auto number) { return QString::number(number); }

// The shortest text that reads back as the same number, never with an exponent: "1702869630.0".
QString string(double number);

// Digits of any script count here.
bool isNumber(const QString& text);
QString numberOnlyString(const QString& text);

double degreesToRads(int degrees);
