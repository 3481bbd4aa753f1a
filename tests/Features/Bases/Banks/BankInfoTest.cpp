/*
 * Checks the helpers for card numbers, card dates and the conditions for linking a bank. Dates are
 * built relative to today, so the expectations hold in any month. The conditions take the phone
 * and the language from the shared ZPay object, which the test changes between calls.
 */
#include "Features/Bases/Banks/BankInfo.h"

#include "Platform/Foundation/Calendar.h"
#include "Support/SessionTest.h"

using namespace BankInfo;

using BankInfoTest = SessionTest;

TEST_F(BankInfoTest, ChecksCardNumbers) {
    // From the right every second digit is doubled, less 9 if above 9, and the sum must divide by
    // 10: "18" gives 8 + 2 = 10. An empty number sums to 0 and passes.
    for (const auto* number : {"18", "059", "91", "", "4111111111111111"}) EXPECT_TRUE(luhnCheck(number)) << number;
    // "19" gives 11. Three others are "18" with a space, a line break or a non-ASCII digit, which
    // must not be skipped or converted.
    for (const auto* number : {"19", "1 8", "18\n", "1٨", "4111111111111112"})
        EXPECT_FALSE(luhnCheck(number)) << number;
}

TEST_F(BankInfoTest, ChecksCardDatesAgainstToday) {
    const auto today = Calendar::components(Date::now());
    const auto date = [&](int months) {
        // Counts months since year 00 so that a shift can cross New Year: January 25 less one is
        // 299, which gives month 12 of year 24.
        const int month = today.year % 100 * 12 + today.month - 1 + months;
        return QString("%1/%2").arg(month % 12 + 1, 2, 10, QChar('0')).arg(month / 12, 2, 10, QChar('0'));
    };
    // A card expires at the end of its month and may be issued in the current one, so today's
    // month passes both checks.
    const struct {
        QString date;
        bool isExpiry, isIssue;
    } cases[]{
        {date(0), true, true},  {date(0).remove('/'), true, true}, {date(-1), false, true},
        {date(1), true, false}, {"13/99", false, false},           {"00/99", false, false},
        {"12/00", false, true}, {"xx/99", false, false},           {"5", false, true},
        {"", false, false},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(qPrintable(test.date));
        EXPECT_EQ(checkBankDateValidation(test.date, CardDate::expiry), test.isExpiry);
        EXPECT_EQ(checkBankDateValidation(test.date, CardDate::issue), test.isIssue);
    }
}

TEST_F(BankInfoTest, WritesTheConditionsWithTheUsersPhone) {
    EXPECT_TRUE(defaultConditionLinkBIDV().contains(" <b></b><br/></li>\n<li>"));
    ResponseProfile profile;
    profile.phone = "0901234567";
    ZPay::shared()->userProfile = profile;
    ZPay::shared()->language = Language::en;
    EXPECT_EQ(defaultConditionLinkBIDV(),
              "<body style=\"font-family:KoHo; color: #333333; font-size: 13px\">\n<ol>\n<li>Account/card is “Active”"
              "<br/></li>\n<li>Phone number registered in bank must be <b>0901 234 567</b><br/></li>\n<li>"
              "Apply for NAPAS debit domestic card<br/></li>\n</ol>\n</body>");
    // The phone is placed inside HTML, so characters with a meaning there must come out as
    // entities.
    ZPay::shared()->userProfile.edit([](auto& profile) { profile->phone = "<i>&"; });
    EXPECT_TRUE(defaultConditionLinkBIDV().contains("<b>&lt;i&gt;&amp;</b>"));
}
