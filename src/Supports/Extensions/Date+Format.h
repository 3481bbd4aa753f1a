#pragma once

#include "Platform/Foundation/Date.h"

#include <QString>
#include <optional>

inline const QString FORMAT_YYYYMMDD = QStringLiteral("yyyyMMdd");
inline const QString FORMAT_YYYY_MM_DD_HH_MM_DASH = QStringLiteral("yyyy-MM-dd HH:mm");
inline const QString FORMAT_HH_MM_YYYY_MM_DD_SLASH = QStringLiteral("HH:mm - dd/MM/yyyy");

enum class TimeInDate { morning, afternoon, evening };

// The current time as "HH:mm dd-MM-yyyy".
QString getNowFormat();
QString getFormattedDate(const Date& date, const QString& format);

// The same clock time in another format, or nothing when the text has not the first one.
std::optional<QString> reformattedDate(const QString& text, const QString& from, const QString& to);

namespace DateUtils {

inline Date getToday() { return Date::now(); }

// The same time of day, so many days from now.
std::optional<Date> getNextDay(int add);

int currentHour();
int currentMinutes();

}
