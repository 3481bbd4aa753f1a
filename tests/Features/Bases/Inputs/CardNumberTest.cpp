#include "Features/Bases/Inputs/CardNumber.h"

#include "Features/Bases/Amounts/AmountEntry.h"
#include "Support/TestCase.h"

namespace {

// "12|3" has the caret after the 2. An empty key is a backspace.
TextEdit editOf(QString shown, const QString& key) {
    const auto caret = shown.indexOf('|');
    return {shown.remove('|'), {key.isEmpty() ? caret - 1 : caret, caret}, key};
}

QString shown(std::optional<RewrittenText> entry) {
    return entry ? entry->text.insert(std::min(entry->caret, entry->text.size()), '|') : "refused";
}

struct Case {
    QString before, key, after;
};

TEST(CardNumber, GroupsDigitsAndKeepsTheCaretWithThem) {
    const Case cases[] = {
        {"|", "9", "9|"},
        {"9704|", "1", "9704 1|"},
        {"9704|", "x", "9704|"},
        {"9704 1|", "", "9704|"},
        {"9704| 1234", "5", "9704 5|123 4"},
        {"9704 |1234", "", "9704| 1234"},
        {"9704| 1234", "", "970|1 234"},
        {"|", "9704-1234-56", "9704 1234 56|"},
        {"9704 1234 5678 9012|", "3", "refused"},
    };
    for (const auto& [before, key, after] : cases)
        EXPECT_EQ(shown(CardNumber::enterCard(editOf(before, key), 16)), after) << qPrintable(before + " + " + key);
}

TEST(CardNumber, TellsCardsFromAccountsAtEveryKey) {
    const Case cases[] = {
        {"AB|", "c", "ABC|"},
        {"AB|", "-", "refused"},
        {"|", "ab-12é", "AB12|"},
        {"9|7041", "", "|7041"},
        {"9|704 12", "", "|70412"},
        {"970|12", "4", "9704| 12"},
        {"9704|", "a", "refused"},
        {"|", "9704ab123", "9704 123|"},
        {"1234567890123456789|", "0", "12345678901234567890|"},
        {"12345678901234567890|", "1", "refused"},
        {"1|9704123456789012345", "", "|9704 1234 5678 9012 345"}, // what is too long can be shortened
    };
    for (const auto& [before, key, after] : cases)
        EXPECT_EQ(shown(CardNumber::enterCardOrAccount(editOf(before, key), 16)), after) << qPrintable(before);
}

TEST(AmountEntry, GroupsThousandsAndKeepsTheCaretWithThem) {
    const Case cases[] = {
        {"100|", "0", "1.000|"}, {"1.000|", "", "100|"},     {"1|", "", "|"},    {"|", "0", "|"},
        {"1|23", "9", "1.9|23"}, {"1|.000", "2", "12|.000"}, {"12|", "a1", "|"}, {"|", "99999999999999999999", "|"},
    };
    for (const auto& [before, key, after] : cases)
        EXPECT_EQ(shown(AmountEntry(editOf(before, key))), after) << qPrintable(before + " + " + key);
}

}
