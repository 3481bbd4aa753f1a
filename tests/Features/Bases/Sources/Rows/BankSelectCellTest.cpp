/*
 * Fills one BankSelectCell with several banks in turn and checks that logo, texts and disabled
 * state of one don't carry over to the next.
 */
#include "Features/Bases/Sources/Rows/BankSelectCell.h"

#include "Features/Bases/Sources/SourcesTest.h"

// Rows are used again for other banks.
TEST_F(SourcesTest, ARowOfABankKeepsNothingOfTheLastOne) {
    const auto row = show(loadView<BankSelectCell>());
    const auto* logo = dynamic_cast<UIImageView*>(outlet("imvBank"));
    row->setupData({.bankID = "HDB", .cardNumber = "9704xxxxxx1x34", .status = "NOT_SUPPORTED"}, {}, 16, "GD trên 5đ");
    row->setDisable(true);
    // The logo arrives later than the texts. Without this wait, the check below that it is gone
    // could pass because it had never come.
    ASSERT_TRUE(waitUntil([&] { return logo->image().has_value(); }));
    // Only the last four characters are shown, with x as a star: 1x34 becomes 1*34. A number with
    // fewer than four is shown whole.
    EXPECT_EQ(texts(), QStringList({"HDBank", "****1*34", "Ngân hàng không hỗ trợ"}));
    EXPECT_FALSE(row->isUserInteractionEnabled());

    row->setupData({.bankID = "unknown", .cardNumber = "1234", .bankShortName = "NewBank"}, {});
    EXPECT_EQ(texts(), QStringList({"NewBank", "****1234"})) << "the list of banks may be missing";
    row->setupData({.bankID = "unknown", .cardNumber = "123"}, {});
    EXPECT_TRUE(row->isUserInteractionEnabled());
    EXPECT_FALSE(logo->image());
    EXPECT_EQ(texts(), QStringList("****123"));
    row->setDisable(true);
    EXPECT_EQ(texts(), QStringList({"****123", "Ngân hàng đang bảo trì"}));

    row->setupDataForDirectLinkBank(ZPay::shared()->supportBanks().first(), {});
    EXPECT_EQ(texts(), QStringList({"HDBank", "Liên kết ngay"}));
}
