/*
 * Checks the two helpers behind the date fields, the test for a valid date and the mask that puts
 * in the separators, against fixed tables.
 */
#include "Features/Identity/Form/DateEntry.h"

#include <gtest/gtest.h>

namespace {

TEST(DateEntryTest, ADateExistsAndLiesWithinTheLastHundredYears) {
    // A fixed day keeps the table valid. The lower limit goes by the year: 01/01/1926 passes
    // although it is over a hundred years before 15/06/2026, and 31/12/1925 fails.
    const QDate today(2026, 6, 15);
    for (const auto* text : {"15/06/2026", "31/05/2026", "29/02/2024", "01/01/1926"})
        EXPECT_TRUE(DateEntry::isValid(text, today)) << text;
    for (const auto* text : {"16/06/2026", "01/07/2026", "31/12/1925", "29/02/2023", "31/04/2020", "00/01/2020",
                             "01/00/2020", "01/13/2020", "1/02/2020", "01-02-2020", "01/02/2020\n", ""})
        EXPECT_FALSE(DateEntry::isValid(text, today)) << text;
}

TEST(DateEntryTest, TheMaskKeepsEightDigits) {
    // A separator follows as soon as a day or month is full. Other characters are dropped, so
    // "0a1-021" counts as 01021, and digits after the eighth are cut.
    const QMap<QString, QString> cases{{"0", "0"},         {"01", "01/"},          {"010", "01/0"},
                                       {"0102", "01/02/"}, {"0a1-021", "01/02/1"}, {"0102199012", "01/02/1990"}};
    for (const auto& [text, masked] : cases.asKeyValueRange()) EXPECT_EQ(DateEntry::masked(text), masked);
}

}
