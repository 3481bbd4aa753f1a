#pragma once

#include "Platform/Foundation/Date.h"

#include <QDateTime>
#include <QTimeZone>
#include <optional>

struct DateComponents {
    int year = 2000;
    int month = 1;
    int day = 1;
    int hour = 0;
    int minute = 0;
    int second = 0;
    int nanosecond = 0;

    bool operator==(const DateComponents&) const = default;
};

// The Gregorian calendar with days of 24 hours, whatever the device's settings. The time zone is the device's, unless
// another is given.
namespace Calendar {

DateComponents components(const Date& date, const std::optional<QTimeZone>& zone = {});

// Nothing for a day or a time that does not exist.
std::optional<Date> date(const DateComponents& components, const std::optional<QTimeZone>& zone = {});

// The time of day stays.
std::optional<Date> addingDays(const Date& date, int days);
std::optional<Date> addingYears(const Date& date, int years);

// Whole seconds, negative when `to` is earlier.
qint64 seconds(const Date& from, const Date& to);

// 0 when there is no such month.
int daysInMonth(int year, int month);

}
