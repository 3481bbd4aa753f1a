#pragma once

#include "Platform/Foundation/DateFormatter.h"

// Times to the microsecond, written as "2023-12-18 10:20:30.000042" in the time zone of Vietnam, and read as
// "2023-12-18T10:20:30.000042+07:00". Nothing uses it.
class MicrosecondPrecisionDateFormatter : public DateFormatter {
public:
    MicrosecondPrecisionDateFormatter() { timeZone = QTimeZone(7 * 3600); }

    QString string(const Date& date);

    // The digits after the point always count microseconds: ".5" adds five of them.
    std::optional<Date> date(const QString& text);

    const QString microsecondsPrefix = ".";
};
