/*
 * Formats and parses dates through DateFormatter, and takes the parts of the current time from
 * Calendar.
 */
#include "Supports/Extensions/Date+Format.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DateFormatter.h"

QString getNowFormat() { return getFormattedDate(Date::now(), "HH:mm dd-MM-yyyy"); }
QString getFormattedDate(const Date& date, const QString& format) { return DateFormatter(format).string(date); }

std::optional<QString> reformattedDate(const QString& text, const QString& from, const QString& to) {
    DateFormatter reader(from), writer(to);
    // One zone for both keeps the clock time: "20231218" is read as midnight UTC and is still the
    // 18th when written.
    reader.timeZone = writer.timeZone = QTimeZone::utc(); // which skips no hour
    const auto date = reader.date(text);
    return date ? std::optional(writer.string(*date)) : std::nullopt;
}

namespace DateUtils {

std::optional<Date> getNextDay(int add) { return Calendar::addingDays(Date::now(), add); }
// Each call reads the clock for itself, so an hour read at 10:59 and minutes read just after can
// combine to 10:00.
int currentHour() { return Calendar::components(Date::now()).hour; }
int currentMinutes() { return Calendar::components(Date::now()).minute; }

}
