/*
 * Checks writing and strict reading of dates by pattern, in both directions. Calendar turns dates
 * into components and back, so the tests compare fields rather than raw seconds, except where time
 * zones are concerned.
 */
#include "Platform/Foundation/DateFormatter.h"

#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

TEST(DateFormatter, WritesAndReadsEveryPatternInUse) {
    const auto date = *Calendar::date({2023, 3, 5, 14, 7, 9, 120000000});
    const struct {
        const char* pattern;
        const char* text;
        // Just the fields the pattern holds; the others keep their defaults, so "MM/yyyy" gives
        // {2023, 3}.
        DateComponents back;
    } cases[] = {
        {"HH:mm - dd/MM/yyyy", "14:07 - 05/03/2023", {2023, 3, 5, 14, 7}},
        {"HH:mm dd-MM-yyyy", "14:07 05-03-2023", {2023, 3, 5, 14, 7}},
        {"dd/MM/yyyy HH:mm:ss", "05/03/2023 14:07:09", {2023, 3, 5, 14, 7, 9}},
        {"MM/yyyy", "03/2023", {2023, 3}},
        {"yyMMddHHmm", "2303051407", {2023, 3, 5, 14, 7}},
        {"yyyyMMddHHmmssSSS", "20230305140709120", {2023, 3, 5, 14, 7, 9, 120000000}},
        {"yyyy-MM-dd'T'HH:mm:ss", "2023-03-05T14:07:09", {2023, 3, 5, 14, 7, 9}},
    };
    for (const auto& test : cases) {
        const DateFormatter formatter(test.pattern);
        EXPECT_EQ(formatter.string(date), test.text);
        const auto back = formatter.date(test.text);
        ASSERT_TRUE(back) << test.pattern;
        EXPECT_EQ(Calendar::components(*back), test.back) << test.pattern;
    }
}

TEST(DateFormatter, WritesAndReadsTimeZones) {
    DateFormatter formatter("yyyy-MM-dd'T'HH:mm:ssZZZZZ");
    const struct {
        const char* text;
        int offset;
    } cases[] = {
        {"2023-12-18T10:20:30+07:00", 25200}, {"2023-12-18T10:20:30-03:30", -12600}, {"2023-12-18T10:20:30Z", 0}};
    for (const auto& test : cases) {
        const auto date = formatter.date(test.text);
        ASSERT_TRUE(date) << test.text;
        // 1702894830 is 10:20:30 in UTC. An offset of +07:00 lies ahead of it, so 25200 seconds go
        // off: 1702869630.
        EXPECT_EQ(date->seconds, 1702894830 - test.offset);
        // The zone stays set for the next round, where the offset in the text must win over it.
        formatter.timeZone = QTimeZone(test.offset);
        EXPECT_EQ(formatter.string(*date), test.text);
    }
}

TEST(DateFormatter, ReadsTheWholeTextOrNothing) {
    const DateFormatter formatter("dd/MM/yyyy HH:mm");
    EXPECT_TRUE(formatter.date("1/3/2023 9:05"));
    // Refused are missing or extra parts, a space at the end, a short year, days, months and hours
    // out of range, wrong separators and non-ASCII digits.
    for (const auto* text :
         {"", "01/03/2023", "01/03/2023 09:05 ", "01/03/2023 09:05:00", "01/03/23 09:05", "30/02/2023 09:05",
          "01/13/2023 09:05", "01/03/2023 24:05", "01-03-2023 09:05", "٠١/03/2023 09:05"})
        EXPECT_FALSE(formatter.date(text)) << text;
}

TEST(DateFormatter, ShortYearsLieAroundToday) {
    const int year = Calendar::components(Date::now()).year;
    const DateFormatter formatter("yy");
    // A window of 100 years gives each pair of digits one meaning: in 2025, "45" is 2045 (+20) and
    // "46" is 1946 (-79).
    for (const int distance : {-79, -1, 0, 20}) {
        const auto text = QString::number(year + distance).right(2);
        EXPECT_EQ(Calendar::components(*formatter.date(text)).year, year + distance);
    }
}
