/*
 * Replaces text by pattern and checks typed characters. The checks use negated classes, so true
 * means that the character is to be refused.
 */
#include "Supports/Extensions/String+Pattern.h"

#include "Platform/Foundation/Text.h"

#include <QRegularExpression>

QString removingRegexMatches(const QString& text, const QString& pattern, const QString& replaceWith) {
    const QRegularExpression expression(pattern, QRegularExpression::CaseInsensitiveOption);
    // Qt expands "\1" and the like in the replacement to the captured groups.
    return expression.isValid() ? QString(text).replace(expression, replaceWith) : text;
}

bool retrictSpecialCharacter(const QString& value) { return Text::matches(value, "[^A-Za-z0-9]"); }
bool retrictSpecialCharacterWithSpace(const QString& value) { return Text::matches(value, "[^A-Za-z0-9 ]"); }
bool checkNumberOnly(const QString& value) { return Text::matches(value, "[^0-9]"); }
