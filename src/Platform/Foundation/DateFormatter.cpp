/*
 * Writes dates as text and reads them back by one pattern, which both directions first cut into
 * pieces. Writing appends a text for each piece; reading turns the pieces into a regular
 * expression and walks its captures in step with them. Calendar converts between instants and
 * their parts.
 */
#include "Platform/Foundation/DateFormatter.h"

#include "Platform/Foundation/Calendar.h"

#include <QDateTime>
#include <QRegularExpression>

namespace {

struct Piece {
    char letter = 0; // none for text that stands for itself
    QString text;
};

QList<Piece> split(const QString& pattern) {
    // Group 2 is a run of one letter, held together by the back reference to group 3: "yyyyMM"
    // gives "yyyy" and "MM". Group 1 is quoted text without its quotes.
    static const QRegularExpression grammar("'([^']*)'|(([yMdHmsSZ])\\3*)|[^']");
    QList<Piece> pieces;
    for (auto matches = grammar.globalMatch(pattern); matches.hasNext();) {
        const auto match = matches.next();
        if (match.hasCaptured(2))
            pieces.append({match.captured(3)[0].toLatin1(), match.captured(2)});
        else
            pieces.append({0, match.hasCaptured(1) ? match.captured(1) : match.captured()});
    }
    return pieces;
}

// Serves both to get a part and to set it. S and Z must be handled before, or they would count as
// seconds.
int DateComponents::*member(char letter) {
    switch (letter) {
    case 'y':
        return &DateComponents::year;
    case 'M':
        return &DateComponents::month;
    case 'd':
        return &DateComponents::day;
    case 'H':
        return &DateComponents::hour;
    case 'm':
        return &DateComponents::minute;
    default:
        return &DateComponents::second;
    }
}

QString digits(int number, qsizetype width) { return QString::number(number).rightJustified(width, '0'); }

QString offsetText(const Date& date, const std::optional<QTimeZone>& zone) {
    // The offset is the one at this date, so daylight saving counts. The sign is written apart, as
    // in "-00:30", where the hours cannot carry it.
    const auto time = QDateTime::fromSecsSinceEpoch(date.seconds);
    const int minutes = (zone ? zone->offsetFromUtc(time) : time.offsetFromUtc()) / 60;
    if (minutes == 0) return "Z";
    return (minutes < 0 ? "-" : "+") + digits(std::abs(minutes) / 60, 2) + ":" + digits(std::abs(minutes) % 60, 2);
}

QTimeZone zoneFrom(const QString& offset) {
    if (offset == "Z") return QTimeZone(0);
    // The minutes come from the right end because the colon is optional: "+0530" and "+05:30" both
    // give 330.
    const int minutes = offset.mid(1, 2).toInt() * 60 + offset.right(2).toInt();
    return QTimeZone((offset[0] == '-' ? -minutes : minutes) * 60);
}

// Two digits mean a year from 79 years ago to 20 years ahead.
int fullYear(int shortYear) {
    const int latest = Calendar::components(Date::now()).year + 20;
    // With 2044 as the latest year, 99 gives 2044 - 45 = 1999 and 30 gives 2044 - 14 = 2030.
    return latest - (latest - shortYear) % 100;
}

// "1/3/2023" is a date too, but years and numbers that touch another need all their digits.
QString expression(const QList<Piece>& pieces) {
    QString expression;
    for (qsizetype i = 0; i < pieces.size(); ++i) {
        const auto& [letter, text] = pieces[i];
        // In "yyyyMMdd" only the count of digits tells where a number ends.
        const bool touches = (i > 0 && pieces[i - 1].letter) || (i + 1 < pieces.size() && pieces[i + 1].letter);
        const bool exact = letter == 'y' || letter == 'S' || touches;
        if (!letter)
            expression += QRegularExpression::escape(text);
        else if (letter == 'Z')
            expression += "(Z|[+-][0-9]{2}:?[0-9]{2})";
        else
            expression += QString(exact ? "([0-9]{%1})" : "([0-9]{1,%1})").arg(text.size());
    }
    return QRegularExpression::anchoredPattern(expression);
}

}

QString DateFormatter::string(const Date& date) const {
    const auto parts = Calendar::components(date, timeZone);
    QString result;
    for (const auto& [letter, text] : split(dateFormat)) {
        if (!letter)
            result += text;
        else if (letter == 'Z')
            result += offsetText(date, timeZone);
        else if (letter == 'S')
            result += digits(parts.nanosecond, 9).leftJustified(text.size(), '0', true);
        else if (text == "yy")
            result += digits(parts.year % 100, 2);
        else
            result += digits(parts.*member(letter), text.size());
    }
    return result;
}

std::optional<Date> DateFormatter::date(const QString& text) const {
    const auto pieces = split(dateFormat);
    const auto match = QRegularExpression(expression(pieces)).match(text);
    if (!match.hasMatch()) return std::nullopt;

    // Parts that the pattern does not name keep their defaults, midnight on 2000-01-01.
    DateComponents parts;
    auto zone = timeZone;
    int group = 0;
    for (const auto& [letter, pattern] : pieces) {
        if (!letter) continue;
        const auto value = match.captured(++group);
        // An offset in the text wins over `timeZone`. Fractions are filled up on the right: "5"
        // means 500000000 nanoseconds.
        if (letter == 'Z')
            zone = zoneFrom(value);
        else if (letter == 'S')
            parts.nanosecond = value.leftJustified(9, '0', true).toInt();
        else
            parts.*member(letter) = pattern == "yy" ? fullYear(value.toInt()) : value.toInt();
    }
    if (zone && !zone->isValid()) return std::nullopt;
    return Calendar::date(parts, zone);
}
