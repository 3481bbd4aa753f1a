/*
 * Checks the objections to card and account numbers as pure text rules, without opening a screen.
 * An empty message means that the number may stand. Cards are judged by the bank's prefixes,
 * refused prefixes and lengths, accounts by their length and the kind of bank, and the app
 * configuration can replace some of the wording.
 */
#include "Features/BankTransfer/BankNumberRules.h"

#include "Support/SessionTest.h"

namespace {

using BankNumberRulesTest = SessionTest;
using Bank = ResponseSupportBankList::BankData;

TEST_F(BankNumberRulesTest, NamesTheFirstThingWrongWithACard) {
    const QString length = "Số thẻ gồm 16 hoặc 19 ký tự số", invalid = "Số thẻ không hợp lệ, vui lòng kiểm tra lại";
    const QString bin = "Vui lòng nhập đúng số thẻ ghi nợ nội địa bắt đầu bằng 9704 05";
    // An unset optional leaves that rule out of the bank's data. Lengths given as "19&16" are
    // still named in rising order. Six digits with a known prefix pass, while a seventh brings the
    // length objection. The two full numbers differ in their last digit: by the Luhn sum ...0004
    // gives 30 and passes, ...0005 gives 31 and does not.
    const struct {
        std::optional<QString> bins, refused, lengths;
        QString number, message;
    } cases[] = {
        {"970405&970406", "97040699", "19&16", "9704 0", length},
        {"970405&970406", "97040699", "16&19", "9704 06", ""},
        {"970405&970406", "97040699", "16&19", "9704 060", length},
        {"970405&970406", "97040699", "16&19", "9704 07", bin + " hoặc 9704 06"},
        {"970405&970406", "97040699", "16&19", "9704 0699", "Không hỗ trợ thẻ tín dụng nội địa hoặc trả trước"},
        {"970405&970406", "97040699", "16&19", "97040600000000000", length},
        {"970405&970406", "97040699", "16&19", "9704060000000005", invalid},
        {"970405&970406", "97040699", "16&19", "9704060000000004", ""},
        {"970406", "", {}, "9704060000000004", ""},
        {"970406", {}, "19", "9704060000000004", "Số thẻ gồm 19 ký tự số"},
        {"970406", {}, "19&19&19", "9704", "Số thẻ gồm 16 ký tự số"},
        {"970405", {}, "x", "970406", bin},
        {{}, {}, {}, "9704060000000004", invalid},
    };
    for (const auto& test : cases) {
        const BankNumberRules rules({.length = test.lengths, .binCode = test.bins, .binCodeBlacklist = test.refused});
        EXPECT_EQ(rules.cardObjection(test.number), test.message) << qPrintable(test.number);
    }
}

TEST_F(BankNumberRulesTest, OnlyTwoBanksAskALengthOfAnAccount) {
    // The partner is recognised by its ID and the other bank by its short name. Limits in the
    // bank's data replace the built-in ones for BIDV, so 2 digits pass and 3 are too many, yet the
    // same maximum is ignored for a bank that is neither.
    const Bank partner{.bankID = ZPay::shared()->HDBankID}, bidv{.bankShortName = "BIDV"};
    const Bank ownLimits{.bankShortName = "BIDV", .accMinLength = 1, .accMaxLength = 2}, other{.accMaxLength = 2};
    const auto objection = [](const Bank& bank, int length) {
        return BankNumberRules(bank).accountObjection(QString(length, '1'));
    };
    const QString tooLong = "Vui lòng nhập đúng số tài khoản";
    const std::tuple<Bank, int, QString> cases[] = {
        {partner, 5, "Vui lòng nhập đúng số tài khoản (6-15 số)"},
        {partner, 6, ""},
        {partner, 15, ""},
        {partner, 16, tooLong},
        {bidv, 2, "Vui lòng nhập đúng số thẻ (9704 18) hoặc tài khoản"},
        {bidv, 15, tooLong},
        {ownLimits, 2, ""},
        {ownLimits, 3, tooLong},
        {other, 3, ""},
    };
    for (const auto& [bank, length, message] : cases) EXPECT_EQ(objection(bank, length), message) << length;

    ResponseAppConfig config;
    config.bankAccountInline.emplace().wrongMinCharacter = {.hdb = {{.vn = "Ngắn quá"}}, .bidv = {{.en = "Short"}}};
    // Set after the table, because it changes the wording expected there. With just an English
    // text for BIDV the result is empty, and the message for too long a number keeps its wording.
    ZPay::shared()->APP_CONFIG = config;
    EXPECT_EQ(objection(partner, 1), "Ngắn quá");
    EXPECT_EQ(objection(bidv, 1), "");
    EXPECT_EQ(objection(partner, 16), tooLong);
}

}
