#pragma once

#include <QtGlobal>
#include <compare>

// An instant, to the nanosecond.
struct Date {
    qint64 seconds = 0; // since 1970-01-01 00:00 UTC
    int nanosecond = 0; // 0 to 999999999, also before 1970

    // Follows the main queue's clock.
    static Date now();

    double timeIntervalSince1970() const { return double(seconds) + nanosecond / 1e9; }
    double timeIntervalSince(const Date& other) const {
        return double(seconds - other.seconds) + (nanosecond - other.nanosecond) / 1e9;
    }

    auto operator<=>(const Date&) const = default;
};
