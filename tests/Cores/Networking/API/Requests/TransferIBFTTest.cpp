#include "Cores/Networking/API/Requests/TransferIBFT.h"
#include "ZuvelaPay.h"

#include <gtest/gtest.h>

TEST(BeneficiaryBank, FindsItsBankByWholeCodeAndShortName) {
    const auto bank = [](const char* icon, const char* shortName, std::optional<QString> codes) {
        ResponseSupportBankList::BankData bank;
        bank.icon = icon;
        bank.bankShortName = shortName;
        bank.binCode = codes;
        return bank;
    };
    const auto icon = [](const char* code, const char* shortName) {
        TransferIBFT::BeneficiaryBank beneficiary;
        beneficiary.bankCode = code;
        beneficiary.bankDetail.bankShortName = shortName;
        EXPECT_EQ(beneficiary.bankInfo().has_value(), !beneficiary.bankIcon().isEmpty());
        return beneficiary.bankIcon();
    };

    EXPECT_EQ(icon("970436", "VCB"), "");
    ZPay::shared()->IBFT_BANKS = {
        bank("none", "VCB", {}),
        bank("first", "VCB", "686868&970436"),
        bank("second", "VCB", "970436"),
        bank("other", "ACB", "970436"),
    };
    EXPECT_EQ(icon("970436", "VCB"), "first");
    EXPECT_EQ(icon("686868", "VCB"), "first");
    EXPECT_EQ(icon("970436", "ACB"), "other");
    EXPECT_EQ(icon("9704", "VCB"), "");
    EXPECT_EQ(icon("970436", "vcb"), "");
    ZPay::shared()->IBFT_BANKS.reset();
}

TEST(BeneficiaryBank, TheLastFourAreWholeCharacters) {
    TransferIBFT::BeneficiaryBank beneficiary;
    for (const auto& [number, last] : {std::pair{"970436x123", "x123"}, {"12", "12"}, {"01😀234", "😀234"}}) {
        beneficiary.paymentNo = number;
        EXPECT_EQ(beneficiary.last4Digits(), last);
    }
}
