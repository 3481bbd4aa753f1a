#pragma once

#include "Platform/UIKit/UITextInput.h"

#include <limits>

// What a field holds after an edit that a rule has rewritten.
struct RewrittenText {
    static constexpr qsizetype atEnd = std::numeric_limits<qsizetype>::max();

    QString text;
    qsizetype caret = atEnd;

    void writeTo(UITextInput& field) const;
};

// An edit that a field asks its delegate about.
struct TextEdit {
    QString before;
    UITextRange range;
    QString replacement;

    QString result() const { return QString(before).replace(range.start, range.length(), replacement); }
    // In characters as the user sees them. What is too long already can still be shortened.
    bool fits(qsizetype longest) const;
    bool shortens() const { return replacement.size() < range.length(); }

    // Whether it begins before the last character: only then does new grouping move the caret.
    bool isInside() const { return range.start < before.size() - 1; }
    qsizetype afterReplacement() const { return range.start + replacement.size(); }
    // After the replacement, if the text was that long before.
    qsizetype caret() const { return afterReplacement() <= before.size() ? afterReplacement() : RewrittenText::atEnd; }
};
