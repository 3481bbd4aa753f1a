#include "Platform/Foundation/Calendar.h"

#include <QDateTime>
#include <QTimeZone>

namespace {

QDateTime dateTime(const Date& date, const std::optional<QTimeZone>& zone = {}) {
    const auto time = QDateTime::fromSecsSinceEpoch(date.seconds);
    return zone ? time.toTimeZone(*zone) : time;
}

std::optional<Date> instant(const QDateTime& time, int nanosecond) {
    if (!time.isValid()) return std::nullopt;
    return Date{time.toSecsSinceEpoch(), nanosecond};
}

}

namespace Calendar {

DateComponents components(const Date& date, const std::optional<QTimeZone>& zone) {
    const auto time = dateTime(date, zone);
    const auto day = time.date();
    const auto clock = time.time();
    return {day.year(), day.month(), day.day(), clock.hour(), clock.minute(), clock.second(), date.nanosecond};
}

std::optional<Date> date(const DateComponents& parts, const std::optional<QTimeZone>& zone) {
    const QDate day(parts.year, parts.month, parts.day);
    const QTime clock(parts.hour, parts.minute, parts.second);
    if (!day.isValid() || !clock.isValid()) return std::nullopt;
    return instant(zone ? QDateTime(day, clock, *zone) : QDateTime(day, clock), parts.nanosecond);
}

std::optional<Date> addingDays(const Date& date, int days) {
    return instant(dateTime(date).addDays(days), date.nanosecond);
}
std::optional<Date> addingYears(const Date& date, int years) {
    return instant(dateTime(date).addYears(years), date.nanosecond);
}

qint64 seconds(const Date& from, const Date& to) {
    const qint64 seconds = to.seconds - from.seconds;
    const int rest = to.nanosecond - from.nanosecond;
    if (seconds > 0 && rest < 0) return seconds - 1;
    if (seconds < 0 && rest > 0) return seconds + 1;
    return seconds;
}

int daysInMonth(int year, int month) { return QDate(year, month, 1).daysInMonth(); }

}
