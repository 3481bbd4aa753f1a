/*
 * Drives the hub of money transfers from the outside: a test seeds the remembered recipients,
 * opens the route, taps on visible text, and reads the top screen. The list is stored before the
 * route opens, since the tests tap its rows right afterwards. They share the fixture's sample
 * contact and bank account.
 */
#include "Features/WalletTransfer/WalletTransferTest.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"

namespace {

using TransferViewControllerTest = WalletTransferTest;

}

TEST_F(TransferViewControllerTest, OffersTheEightLatestRecipientsButNotTheUser) {
    QList<LastestTransferModel> latest{{{"Tôi", "0901234567"}}};
    // With the first entry this makes nine recipients, one more than are offered: n = 9 gives "Bạn
    // 9" with 0911000009, which must be missing, while "Bạn 8" is the eighth.
    for (int n = 2; n <= 9; ++n)
        latest.append(LastestTransferModel{{QString("Bạn %1").arg(n), QString("091100000%1").arg(n)}});
    remember(latest);
    openRoute(Route::TRANSFER_MONEY);
    EXPECT_FALSE(shows("Bạn 9"));
    tapAndSettle("Tôi");
    EXPECT_TRUE(shows("Bạn không thể chuyển tiền cho chính mình"));
    tapAndSettle("Đóng");
    tapAndSettle("Bạn 8");
    EXPECT_EQ(topScreen(), "TransferInputInfoViewController");
    EXPECT_TRUE(shows("0911000008"));
}

TEST_F(TransferViewControllerTest, TwoQuickTapsOpenOneScreen) {
    remember({{binh}, account});
    openRoute(Route::TRANSFER_MONEY);
    for (const char* target : {"TRẦN THỊ BÌNH", "LE VAN BA", "Chuyển tiền qua Ví"}) {
        tap(target);
        // The second tap comes before settle(), so the first one's screen can't have settled yet.
        // A second screen would stay on top after the single dismissal below.
        tap(target);
        settle();
        getTopViewController()->dismiss(false);
        settle();
        EXPECT_EQ(topScreen(), "TransferViewController") << target;
    }
}

TEST_F(TransferViewControllerTest, ABankAccountNeedsTheListOfBanksOnce) {
    remember({account});
    openRoute(Route::TRANSFER_MONEY);
    // The second round must find the banks already loaded: two visits, but one request in the end.
    for (int round = 0; round < 2; ++round) {
        tapAndSettle("LE VAN BA");
        auto* input = dynamic_cast<BaseViewController*>(getTopViewController());
        ASSERT_EQ(topScreen(), "TransferBankInputViewController");
        EXPECT_TRUE(shows("0123456789"));
        const auto data = std::any_cast<Dictionary>(input->inputData);
        EXPECT_EQ(value<TransferIBFTData>(data, "transferInfo").value().cardNumber, "0123456789");
        EXPECT_EQ(value<bool>(data, "goToTransferBank"), true);
        input->dismiss(false);
        settle();
    }
    EXPECT_EQ(backend().requests("transfer_ibft_bank_info").size(), 1);
    EXPECT_TRUE(std::ranges::is_sorted(ZPay::shared()->IBFT_BANKS.value(), std::greater(),
                                       &ResponseSupportBankList::BankData::directBankSort));
}

TEST_F(TransferViewControllerTest, ClosesWhenTheBanksDoNotCome) {
    remember({account});
    backend().refuse("transfer_ibft_bank_info", "028", "Dịch vụ tạm dừng");
    openRoute(Route::TRANSFER_MONEY);
    tapAndSettle("LE VAN BA");
    EXPECT_TRUE(shows("Dịch vụ tạm dừng"));
    tapAndSettle("Đóng");
    settle();
    EXPECT_EQ(topScreen(), "");
}
