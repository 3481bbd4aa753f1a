/*
 * Leaves whole seconds to DateFormatter and handles the fraction itself. Each method sets the
 * pattern that it needs first, so one object can write and read in turn.
 */
#include "Supports/Extensions/MicrosecondPrecisionDateFormatter.h"

#include <QRegularExpression>
#include <cmath>

constexpr int million = 1000000;

QString MicrosecondPrecisionDateFormatter::string(const Date& date) {
    dateFormat = "yyyy-MM-dd HH:mm:ss";
    const int microseconds = int(std::nearbyint(date.nanosecond / 1000.0)); // halves to even
    // Rounding can fill a whole second: 999999600 nanoseconds become 1000000 microseconds, which
    // adds one second and leaves "000000".
    const Date whole{date.seconds + microseconds / million, 0};
    return DateFormatter::string(whole) + microsecondsPrefix +
           QString::number(microseconds % million).rightJustified(6, '0');
}

std::optional<Date> MicrosecondPrecisionDateFormatter::date(const QString& text) {
    dateFormat = "yyyy-MM-dd'T'HH:mm:ssZZZZZ";
    // At most 15 digits, which fit into a qint64.
    static const QRegularExpression fraction("^([^.]*)\\.([0-9]{1,15})([^0-9].*)$");
    const auto match = fraction.match(text);
    if (!match.hasMatch()) return std::nullopt;
    auto date = DateFormatter::date(match.captured(1) + match.captured(3));
    if (!date) return std::nullopt;
    const qint64 microseconds = match.captured(2).toLongLong();
    // More than six digits carry over: ".1500000" adds one second and 500000 microseconds.
    return Date{date->seconds + microseconds / million, int(microseconds % million) * 1000};
}
