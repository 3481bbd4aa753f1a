/*
 * Splits texts into words or date parts and builds capitalised, reversed or shortened forms from
 * them.
 */
#include "Supports/Extensions/String+Words.h"

#include "Supports/Extensions/String+Substring.h"

#include <algorithm>

QString capitalizedSentence(const QString& text) {
    // The rest is lowered too: "NGUYEN VAN" becomes "Nguyen van".
    return substringTo(text, 1).toUpper() + substring(text, 1).toLower();
}

QStringList splitedText(const QString& text) { return text.split(' ', Qt::SkipEmptyParts); }

QString reverseDateType(const QString& text) {
    auto parts = text.split('-', Qt::SkipEmptyParts);
    // Turns "2023-12-18" into "18/12/2023".
    std::reverse(parts.begin(), parts.end());
    return parts.join('/');
}

// Each word gives one character, so a position in the result is also an index into splitedText;
// search relies on this.
QString textVietTat(const QString& text) {
    QString initials;
    for (const auto& word : splitedText(text.trimmed().toLower()))
        initials += substringTo(word, 1);
    return initials;
}

QString getAcronyms(const QString& name) {
    // An empty name splits into one empty word, so first() and last() are valid and the result is
    // empty. "Nguyen Van An" gives "NA", and a single word gives one letter.
    const auto words = name.trimmed().split(' ');
    QString initials;
    for (const auto& word : words)
        if (word == words.first() || word == words.last()) initials += substringTo(word, 1).toUpper();
    return initials;
}
