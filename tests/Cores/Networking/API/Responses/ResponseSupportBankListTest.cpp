#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "ZuvelaPay.h"

#include <gtest/gtest.h>

TEST(ResponseSupportBankList, KindsOfBanksIgnoreCase) {
    const struct {
        QString bankID;
        std::optional<QString> connectType;
        bool partner, direct, visa, mastercard, jcb;
    } cases[] = {
        {"hdb", "NAPAS", true, true, false, false, false},    {"bidv", {}, false, true, false, false, false},
        {"VCB", "direct", false, true, false, false, false},  {"VCB", "NAPAS", false, false, false, false, false},
        {" HDB", {}, false, false, false, false, false},      {"VISA", {}, false, false, true, false, false},
        {"visa ", {}, false, false, false, false, false},     {"MASTER", {}, false, false, false, true, false},
        {"MasterCard", {}, false, false, false, true, false}, {"Jcb", {}, false, false, false, false, true},
    };
    for (const auto& test : cases) {
        ResponseSupportBankList::BankData bank;
        bank.bankID = test.bankID;
        bank.connectType = test.connectType;
        EXPECT_EQ(bank.isHDBank(), test.partner) << test.bankID.toStdString();
        EXPECT_EQ(bank.isDirectBank(), test.direct) << test.bankID.toStdString();
        EXPECT_EQ(bank.directBankSort(), int(test.direct)) << test.bankID.toStdString();
        EXPECT_EQ(bank.isVisa(), test.visa) << test.bankID.toStdString();
        EXPECT_EQ(bank.isMastercard(), test.mastercard) << test.bankID.toStdString();
        EXPECT_EQ(bank.isJCB(), test.jcb) << test.bankID.toStdString();
    }
}

TEST(ResponseSupportBankList, OnlyTheExactStatusIsActive) {
    ResponseSupportBankList::BankData bank;
    EXPECT_FALSE(bank.isActive());
    bank.status = "active";
    EXPECT_FALSE(bank.isActive());
    bank.status = "ACTIVE";
    EXPECT_TRUE(bank.isActive());
}
