#pragma once

#include <QString>

namespace RegexString {
// At least one digit and one letter, and nothing but these and "!@#$%".
inline const QString letterNumber = QStringLiteral("^(?=.*[0-9])(?=.*[a-zA-Z])([a-zA-Z0-9!@#$%]+)$");
}

// Without regard to case. A pattern that is none leaves the text as it is.
QString removingRegexMatches(const QString& text, const QString& pattern, const QString& replaceWith = {});

// What input fields refuse, asked for each typed text: true for exactly one character of the wrong kind.
bool retrictSpecialCharacter(const QString& value);
bool retrictSpecialCharacterWithSpace(const QString& value);
bool checkNumberOnly(const QString& value);
