#include "Supports/Configuration/WalletTransactionLimit.h"

#include "Support/SessionTest.h"

using enum TypeTransaction;

using WalletTransactionLimitTest = SessionTest;

namespace {

ResponseSupportBankList::BankData bank(std::optional<qint64> cashinMin, std::optional<qint64> cashinMax,
                                       std::optional<qint64> cashoutMin = {}, std::optional<qint64> cashoutMax = {}) {
    ResponseSupportBankList::BankData bank;
    bank.bankID = "ABC";
    bank.cashinMin = cashinMin;
    bank.cashinMax = cashinMax;
    bank.cashoutMin = cashoutMin;
    bank.cashoutMax = cashoutMax;
    return bank;
}

}

TEST_F(WalletTransactionLimitTest, CombinesTheBanksLimitWithTheConfigurations) {
    using Limits = ResponseAppConfig::LimitConfig;
    const ResponseSupportBankList::BankData unknown;
    const Limits none, cashIn{.cashIn = {{20000, 20000000}}},
        transfers{.transferMoney = {{5, 50}}, .transferIBFT = {{10000, 99}}};
    const struct {
        std::optional<ResponseSupportBankList::BankData> bank;
        TypeTransaction type;
        Limits limits;
        qint64 min, max;
    } cases[]{
        {{}, TOPUP, none, 1000, 100000000},
        {{}, TOPUP, cashIn, 20000, 20000000},
        {unknown, TRANSFER, transfers, 5, 50},
        {bank(1, 50000000), TOPUP, cashIn, 20000, 20000000},
        {bank(1, 50000000), TOPUP, none, 1, 50000000},
        {bank({}, 7), TOPUP, none, 1000, 7},
        {bank(0, 300000000, 30, 300000000), WITHDRAW, none, 1000, 100000000},
        {bank(0, 40, {}, 4000), WITHDRAW, none, 1000, 4000},
        {bank(7, 5000000), PAYMENT, cashIn, 7, 5000000},
        {{}, PAYMENT, cashIn, 1000, 100000000},
        {bank(0, 100), TRANSFER_IBFT, transfers, 10000, 99},
        {bank(0, 100), TRANSFER, cashIn, 0, 100},
    };
    for (size_t i = 0; i < std::size(cases); ++i) {
        SCOPED_TRACE(i);
        const auto& test = cases[i];
        ResponseAppConfig config;
        config.limitConfig = test.limits;
        ZPay::shared()->APP_CONFIG = config;
        WalletTransactionLimit::Bank source;
        if (test.bank) {
            ZPay::shared()->SUPPORT_BANK = {1, 1, {*test.bank}};
            source.emplace().bankId = "ABC";
        }
        EXPECT_EQ(WalletTransactionLimit::getTransferLimit(source, test.type, LimitType::min), test.min);
        EXPECT_EQ(WalletTransactionLimit::getTransferLimit(source, test.type, LimitType::max), test.max);
    }
}
