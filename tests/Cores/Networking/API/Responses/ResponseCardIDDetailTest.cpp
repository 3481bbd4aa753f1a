#include "Cores/Networking/API/Responses/ResponseCardIDDetail.h"

#include "Cores/Networking/API/Responses/ListSof.h"
#include "ZuvelaPay.h"

#include <gtest/gtest.h>

TEST(ResponseCardIDDetail, OnlyTheBankCodeMakesItDirect) {
    const struct {
        std::optional<QString> bankID;
        bool direct;
    } cases[] = {{"hdb", true}, {"BiDv", true}, {" BIDV", false}, {"VCB", false}, {{}, false}};
    for (const auto& test : cases) {
        ResponseCardIDDetail card;
        card.bankId = test.bankID;
        EXPECT_EQ(card.isDirectBank(), test.direct) << test.bankID.value_or("none").toStdString();
    }
}

TEST(ResponseCardIDDetail, LimitsAreThoseOfItsBankInTheCatalogue) {
    ResponseSupportBankList::BankData bank;
    bank.bankID = "VCB";
    bank.bankShortName = "Vcb";
    bank.cashinMin = 1;
    bank.cashinMax = 2;
    bank.cashoutMin = 3;
    bank.cashoutMax = 4;
    ZPay::shared()->SUPPORT_BANK = ResponseSupportBankList{1, 1, {bank}};

    const struct {
        std::optional<QString> bankID, shortName;
        bool found;
    } cases[] = {
        {"VCB", {}, true},     {"VCB", "", true},  {"VCB", "Vcb", true},
        {"VCB", "VCB", false}, {"vcb", {}, false}, {{}, {}, false},
    };
    for (const auto& test : cases) {
        ResponseCardIDDetail card;
        card.bankId = test.bankID;
        card.bankShortName = test.shortName;
        card.minTracnsactionAmmount = 9;
        const auto expected = [&](qint64 limit) { return test.found ? std::optional(limit) : std::nullopt; };
        EXPECT_EQ(card.cashinMin(), expected(1));
        EXPECT_EQ(card.cashinMax(), expected(2));
        EXPECT_EQ(card.cashoutMin(), expected(3));
        EXPECT_EQ(card.cashoutMax(), expected(4));

        ListSof::BankData source;
        source.bankId = test.bankID;
        source.bankShortName = test.shortName;
        EXPECT_EQ(source.supportBank().has_value(), test.found);
    }
    ZPay::shared()->SUPPORT_BANK.reset();
}
