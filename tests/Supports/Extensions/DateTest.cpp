/*
 * Checks calendar arithmetic, the clock that tests can move, and date texts with microseconds.
 * Tables pair each input with its exact result, and a Date is written there as whole seconds plus
 * nanoseconds. Date::now follows advance, so time-dependent results can be compared exactly.
 */
#include "Platform/Foundation/Calendar.h"
#include "Support/TestCase.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/MicrosecondPrecisionDateFormatter.h"

TEST(Date, DaysMoveTheDateAndKeepTheTime) {
    // Going 180 days back from 31 March 2024 crosses a leap day and the new year: 91 days reach 31
    // December, 89 more reach 3 October.
    const struct {
        DateComponents from;
        int days;
        DateComponents to;
    } cases[] = {
        {{2024, 3, 31, 10, 20, 30}, -180, {2023, 10, 3, 10, 20, 30}},
        {{2024, 2, 28, 23, 59, 59}, 1, {2024, 2, 29, 23, 59, 59}},
        {{2023, 12, 31}, 1, {2024, 1, 1}},
    };
    for (const auto& test : cases) {
        const auto moved = Calendar::addingDays(*Calendar::date(test.from), test.days);
        ASSERT_TRUE(moved);
        EXPECT_EQ(Calendar::components(*moved), test.to);
    }
}

TEST(Date, WholeSecondsBetween) {
    // Fractions are cut towards zero in both directions: from 5 s 1 ns to 8 s is 2.999999999 s and
    // gives 2, while the reverse gives -2.
    const struct {
        Date from;
        Date to;
        qint64 seconds;
    } cases[] = {
        {{5, 0}, {8, 0}, 3}, {{5, 1}, {8, 0}, 2}, {{8, 0}, {5, 1}, -2}, {{8, 1}, {5, 0}, -3}, {{5, 9}, {5, 1}, 0}};
    for (const auto& test : cases)
        EXPECT_EQ(Calendar::seconds(test.from, test.to), test.seconds);
}

TEST(Date, FollowsTheQueuesClock) {
    const auto before = Date::now();
    advance(90061.5);
    EXPECT_DOUBLE_EQ(Date::now().timeIntervalSince(before), 90061.5);
    EXPECT_EQ(getFormattedDate(*DateUtils::getNextDay(0), "HH:mm dd-MM-yyyy"), getNowFormat());
}

TEST(MicrosecondPrecisionDateFormatter, RoundsHalvesToEvenAndCarries) {
    MicrosecondPrecisionDateFormatter formatter;
    // 500 ns is half a microsecond and goes to the even 0, 1500 ns goes to 2, and 999999500 ns
    // carries into second 31.
    const struct {
        int nanosecond;
        const char* text;
    } cases[] = {
        {0, "2023-12-18 10:20:30.000000"},         {42000, "2023-12-18 10:20:30.000042"},
        {500, "2023-12-18 10:20:30.000000"},       {1500, "2023-12-18 10:20:30.000002"},
        {999999499, "2023-12-18 10:20:30.999999"}, {999999500, "2023-12-18 10:20:31.000000"},
    };
    for (const auto& test : cases)
        EXPECT_EQ(formatter.string({1702869630, test.nanosecond}), test.text);
}

TEST(MicrosecondPrecisionDateFormatter, ReadsDigitsAsMicroseconds) {
    MicrosecondPrecisionDateFormatter formatter;
    // Digits after the point are a count of microseconds, not a decimal fraction: .20 means 20
    // microseconds, or 20000 ns. At least one digit and a zone are required.
    const struct {
        const char* text;
        std::optional<Date> date;
    } cases[] = {
        {"2023-12-18T10:20:30.123456+07:00", Date{1702869630, 123456000}},
        {"2023-12-18T10:20:30.20+07:00", Date{1702869630, 20000}},
        {"2023-12-18T03:20:30.0Z", Date{1702869630, 0}},
        {"2023-12-18T10:20:30+07:00", std::nullopt},
        {"2023-12-18T10:20:30.+07:00", std::nullopt},
        {"2023-12-18T10:20:30.123456", std::nullopt},
        {"18/12/2023.5+07:00", std::nullopt},
    };
    for (const auto& test : cases)
        EXPECT_EQ(formatter.date(test.text), test.date) << test.text;
}
