/*
 * Checks that the row starts with the session's balance, shows a waiting text for nullopt and then
 * the amount it is given.
 */
#include "Features/Bases/Amounts/WalletBalanceCell.h"

#include "Features/Bases/Sources/SourcesTest.h"

TEST_F(SourcesTest, TheBalanceIsThatOfTheSessionUntilTheScreenKnowsBetter) {
    setBalance(0);
    const auto row = show(loadView<WalletBalanceCell>());
    EXPECT_EQ(texts(), QStringList("0đ"));
    row->setupData(std::nullopt);
    EXPECT_EQ(texts(), QStringList("Đang cập nhật"));
    row->setupData(100'000);
    EXPECT_EQ(texts(), QStringList("100.000đ"));
}
