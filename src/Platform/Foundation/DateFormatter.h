#pragma once

#include "Platform/Foundation/Date.h"

#include <QString>
#include <QTimeZone>
#include <optional>

// Dates as text, by a pattern of the letters y M d H m s S Z, with other text in single quotes where it has letters.
// Always Gregorian, 24 hours and ASCII digits: some of these texts go to the server.
class DateFormatter {
public:
    explicit DateFormatter(const QString& dateFormat = {}) : dateFormat(dateFormat) {}

    QString string(const Date& date) const;

    // The whole text must fit the pattern, else there is no date.
    std::optional<Date> date(const QString& text) const;

    QString dateFormat;
    std::optional<QTimeZone> timeZone; // the device's, unless set
};
