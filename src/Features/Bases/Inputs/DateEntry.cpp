/*
 * Rewrites a date from its digits after each edit and checks finished dates. `enter` splits the
 * digits at the edited range, and `withSlashes` puts the separators back into both the text and
 * the part before the caret.
 */
#include "Features/Bases/Inputs/DateEntry.h"

#include "Features/Bases/Inputs/CardNumber.h"

#include <QRegularExpression>

using CardNumber::digits;

// Goes from left to right, so each place already counts the slashes before it. For "MM/yy", "1"
// stays "1", while "12" becomes "12/".
static QString withSlashes(QString date, const QString& format) {
    for (qsizetype place = 0; place < format.size(); ++place)
        if (format[place] == '/' && date.size() >= place) date.insert(place, '/');
    return date;
}

std::optional<RewrittenText> DateEntry::enter(const TextEdit& edit, const QString& format) {
    auto before = digits(edit.before.left(edit.range.start));
    const auto after = digits(edit.before.mid(edit.range.end));
    // Nothing typed and no digit lost means that a slash was deleted. It would come straight back,
    // so the digit before it goes instead: "12/" becomes "1".
    const bool deletesSlash = edit.replacement.isEmpty() && before + after == digits(edit.before);
    before = deletesSlash ? before.left(before.size() - 1) : before + digits(edit.replacement);
    if (before.size() + after.size() > format.size() - format.count('/')) return std::nullopt;
    return RewrittenText{withSlashes(before + after, format), withSlashes(before, format).size()};
}

bool DateEntry::isValid(const QString& text, QDate today) {
    static const QRegularExpression pattern(R"(\A([0-9]{2})/([0-9]{2})/([0-9]{4})\z)");
    const auto parts = pattern.match(text);
    // Text that doesn't match gives empty captures, hence zeros, and a date of zeros is invalid.
    // No separate test for a match is needed.
    const QDate date(parts.captured(3).toInt(), parts.captured(2).toInt(), parts.captured(1).toInt());
    return date.isValid() && date <= today && date.year() >= today.year() - oldestYears;
}
