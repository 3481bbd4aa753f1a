/*
 * Shapes typed text into a date and judges the finished text; each function works on its arguments
 * alone and keeps no state.
 */
#include "Features/Identity/Form/DateEntry.h"

#include "Supports/Extensions/String+Number.h"

#include <QRegularExpression>

std::optional<QString> DateEntry::edited(const QString& text, qsizetype start, qsizetype length,
                                         const QString& replacement) {
    const auto next = QString(text).replace(start, length, replacement);
    if (next.size() > format.size()) return std::nullopt;
    // Typing 2 after 1 gives "12/", and 3 after "12/0" gives "12/03/". A deletion adds nothing, or
    // the separator would return at once.
    const bool endsPart = !replacement.isEmpty() && (next.size() == 2 || next.size() == 5);
    return endsPart ? next + '/' : next;
}

QString DateEntry::masked(const QString& text) {
    auto date = numberOnlyString(text).left(8);
    for (const qsizetype place : {2, 5})
        if (date.size() >= place) date.insert(place, '/');
    return date;
}

bool DateEntry::isValid(const QString& text, QDate today) {
    static const QRegularExpression pattern(R"(\A([0-9]{2})/([0-9]{2})/([0-9]{4})\z)");
    const auto parts = pattern.match(text);
    // Text that doesn't match captures nothing, so the parts become 0 and the date is invalid.
    const QDate date(parts.captured(3).toInt(), parts.captured(2).toInt(), parts.captured(1).toInt());
    return date.isValid() && date <= today && date.year() >= today.year() - oldestYears;
}
