#include "Features/Bases/Inputs/DateEntry.h"

#include <gtest/gtest.h>

namespace {

TEST(DateEntryTest, ADateExistsAndLiesWithinTheLastHundredYears) {
    const QDate today(2026, 6, 15);
    for (const auto* text : {"15/06/2026", "31/05/2026", "29/02/2024", "01/01/1926"})
        EXPECT_TRUE(DateEntry::isValid(text, today)) << text;
    for (const auto* text : {"16/06/2026", "01/07/2026", "31/12/1925", "29/02/2023", "31/04/2020", "00/01/2020",
                             "01/00/2020", "01/13/2020", "1/02/2020", "01-02-2020", "01/02/2020\n", ""})
        EXPECT_FALSE(DateEntry::isValid(text, today)) << text;
}

// A bar is the caret, or both ends of what is replaced.
TEST(DateEntryTest, EveryEditLeavesTheSlashesInTheirPlaces) {
    const struct {
        const char *before, *typed, *after;
    } cases[] = {
        {"0|", "1", "01/|"},
        {"|", "01-02-1990", "01/02/1990|"},
        {"01/|", "x", "01/|"},
        {"0|1/|", "", "0|"}, // with the digit that it stood after
        {"01|/|", "", "0|"},
        {"31|/|04/2020", "", "3|0/42/020"},
        {"3|1|/04/2020", "", "3|0/42/020"},
        {"3|0/42/020", "0", "30/|04/2020"},
        {"|5/6/2021", "0", "0|5/62/021"}, // as read from a document
        {"|31/04|/2020", "05", "05/|20/20"},
    };
    const auto marked = [](QString text, qsizetype caret) { return text.insert(caret, '|'); };
    for (const auto& [before, typed, after] : cases) {
        const QString text(before);
        const auto length = text.lastIndexOf('|') - text.indexOf('|');
        const UITextRange range{text.indexOf('|'), text.indexOf('|') + std::max<qsizetype>(length - 1, 0)};
        const auto entry = DateEntry::enter({QString(text).remove('|'), range, typed}, DateEntry::onDocument);
        ASSERT_TRUE(entry) << before;
        EXPECT_EQ(marked(entry->text, entry->caret), after) << before;
    }
    EXPECT_FALSE(DateEntry::enter({"01/02/1990", {2, 2}, "3"}, DateEntry::onDocument));
    EXPECT_FALSE(DateEntry::enter({"05/20", {5, 5}, "1"}, DateEntry::onCard));
}

}
