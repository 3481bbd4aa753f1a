/*
 * Converts between numbers and text. toInt takes ASCII digits only, so a text in another script
 * can pass isNumber and still give 0 there.
 */
#include "Supports/Extensions/String+Number.h"

#include <algorithm>
#include <charconv>
#include <numbers>

qint64 toInt(const QString& text) {
    const bool isSigned = text.startsWith('+') || text.startsWith('-');
    const auto isDigit = [](QChar c) { return c >= '0' && c <= '9'; };
    // Checked first because toLongLong would accept white space around the digits. An empty text
    // or a lone sign passes the check, but converts to 0.
    return std::all_of(text.begin() + isSigned, text.end(), isDigit) ? text.toLongLong() : 0;
}

QString string(double number) {
    // Fixed notation is longest for numbers near 1e-308, and stays below 340 characters.
    char buffer[400];
    const auto end = std::to_chars(buffer, std::end(buffer), number, std::chars_format::fixed).ptr;
    const auto text = QString::fromLatin1(buffer, end - buffer);
    return text.contains('.') ? text : text + ".0";
}

bool isNumber(const QString& text) { return !text.isEmpty() && numberOnlyString(text) == text; }

QString numberOnlyString(const QString& text) {
    // As UCS-4, a digit outside the basic plane is one element and not two surrogates.
    auto letters = text.toUcs4();
    letters.removeIf([](uint letter) { return !QChar::isDigit(letter); });
    return QString::fromUcs4(reinterpret_cast<const char32_t*>(letters.constData()), letters.size());
}

double degreesToRads(int degrees) { return degrees * std::numbers::pi / 180; }
