/*
 * Follows a transfer from its confirmation to the result and checks the money taken, the
 * recipients remembered, the screen left on top and what the host hears. The back end's wallet can
 * be changed behind the app's back, which is how short and unknown balances arise. The fee is
 * 1,100 for the amounts used, so 100,000 costs 101,100; the balances in the tests are chosen
 * around that sum.
 */
#include "Backend/Services/WalletService.h"
#include "Balances.h"
#include "BankTransferTest.h"
#include "Features/Bases/Topup/TopupViewData.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Stores/LastestTransferModel.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"

JOIN_OUTCOMES(BankTransferTest);

namespace {

class ConfirmTransferIBFTTest : public BankTransferTest {
protected:
    static void setBalance(qint64 balance) {
        backend().with<WalletService>([=](auto& wallet) { wallet.balance = balance; });
    }
    // Starts on the confirmation and leaves the result by its home button, so that the next step
    // finds the flow closed.
    void pay() {
        pressTransfer();
        enterPin();
        tapAndSettle("Trang chủ");
    }
};

TEST_F(ConfirmTransferIBFTTest, APaidRecipientIsRecentAndSaved) {
    const auto before = balance();
    fill("Trường Sơn", "19001234", 1'500'000);
    pressTransfer();
    EXPECT_TRUE(shows("1.501.100đ") && shows("NGUYEN VAN AN chuyen tien qua vi Vellpay"));
    pay();
    // The amount of 1,500,000 and the fee of 1,100 leave the wallet together, the same sum the
    // confirmation showed.
    EXPECT_EQ(balance(), before - 1'501'100);
    EXPECT_EQ(topScreen(), "");

    // Not a bank this time but the recent recipient, listed by name among the banks. The number is
    // filled in without typing.
    openForm("PHAM MINH");
    EXPECT_EQ(numberField().text(), "19001234");
    enterAmount(20'000);
    pressTransfer();
    pay();
    EXPECT_EQ(paid(), 2);
    // Paying the same recipient twice must leave one recent entry, and one saved entry below.
    EXPECT_EQ(Preferences::instance().getLatestTransfers().size(), 1);
    openForm("Danh bạ người nhận");
    EXPECT_EQ(texts().filter("PHAM MINH DUC").size(), 1);
}

TEST_F(ConfirmTransferIBFTTest, FromTheHomeThroughARealTopupAndHomeAgain) {
    // Of the 101,100 needed, 51,100 are missing. The top-up adds just that, which is why the
    // balance ends at 0.
    setBalance(50'000);
    start(RouteExport::HOME);
    const auto home = topScreen();
    tapAndSettle("Chuyển tiền ngân hàng");
    tapAndSettle("An Phú");
    enterNumber("0123456789");
    enterAmount(100'000);
    pressTransfer();

    tapAndSettle("Nạp thêm");
    tapAndSettle(String::nap_tien());
    tapAndSettle(String::nap_tien());
    enterPin();
    enterOtp();
    EXPECT_EQ(topScreen(), confirmation);
    EXPECT_TRUE(shows("Nạp tiền vào ví thành công"));
    // Gives the notice about the top-up time to go before the next press.
    wait(5);
    pay();
    EXPECT_EQ(balance(), 0);
    EXPECT_EQ(topScreen(), home);
    // The flow started at the app's own home and returned there, so the host has nothing to hear.
    EXPECT_TRUE(hostHeard.isEmpty());
}

TEST_F(ConfirmTransferIBFTTest, AShortBalanceIsToppedUpByWhatIsMissing) {
    // One short of the 101,100 needed, so the top-up has to be opened with an amount of 1.
    setBalance(101'099);
    reach(100'000);
    pressTransfer();
    EXPECT_EQ(requests("transfer_ibft"), 0);

    tapAndSettle("Nạp thêm");
    // The shared pointer keeps the top-up alive while its own closing call takes it off the
    // screen.
    const auto topup = shared(&dynamic_cast<BaseViewController&>(*getTopViewController()));
    EXPECT_EQ(std::any_cast<TopupViewData>(topup->inputData).amount, 1);
    setBalance(101'100);
    // The balance was changed at the back end alone. Unless the known one expires, the
    // confirmation would go on with 101,099.
    balances().expire();
    topup->onCloseController({{"topupSuccess", TransactionStatus::INPROGRESS}});
    settle();
    EXPECT_TRUE(shows("Giao dịch đang xử lý"));
    wait(5);
    EXPECT_FALSE(shows("Nạp thêm"));
    pay();
    EXPECT_EQ(balance(), 0);
}

TEST_F(ConfirmTransferIBFTTest, ATokenThatExpiresInItsTopupEndsTheFlow) {
    setBalance(50'000);
    start(RouteExport::HOME);
    tapAndSettle("Chuyển tiền ngân hàng");
    tapAndSettle("An Phú");
    enterNumber("0123456789");
    enterAmount(100'000);
    pressTransfer();
    tapAndSettle("Nạp thêm");
    // The token ends while the top-up is open, so the next request made there is the one that
    // meets it. The whole flow must close, with one report to the host.
    backend().expire(ZPay::shared()->BEAR_TOKEN.value());
    tapAndSettle(String::nap_tien());
    wait(5);
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, true, false"});
    EXPECT_EQ(topScreen(), "");
}

TEST_F(ConfirmTransferIBFTTest, APendingTransferNeverSaysToTryAgain) {
    // One answer is a refusal whose own text asks to try again, the other a cut connection.
    // Neither tells whether the money has moved, and a second try could pay twice, so the result
    // stays pending and the back end's text is not shown.
    for (const auto& answer :
         {Backend::Answer{.body = R"({"resCode": "906", "errMessage": "Vui lòng thử lại"})"}, {.isCut = true}}) {
        reach(100'000);
        backend().answer("TransactionDetails", answer);
        pressTransfer();
        enterPin();
        EXPECT_EQ(shown(), Shown::Pending);
        EXPECT_TRUE(shows("Giao dịch của bạn đang được xử lý") && !shows("thử lại"));
    }
}

TEST_F(ConfirmTransferIBFTTest, BackFromSupportTheCountdownGoesOn) {
    signIn(RouteExport::QR_PAYMENT);
    reach(100'000);
    pressTransfer();
    enterPin();
    tapAndSettle("Liên hệ hỗ trợ");
    back();
    wait(7);
    EXPECT_EQ(topScreen(), "");
}

TEST_F(ConfirmTransferIBFTTest, WithAnUnknownBalanceNothingIsSavedOrSent) {
    // Has to stand before the confirmation opens, so that no balance is known there.
    backend().refuse("BALANCE", "500");
    reach(100'000);
    EXPECT_TRUE(shows("Đang cập nhật"));
    pressTransfer();
    EXPECT_TRUE(shows(StringVi::msg_error_balance_updating_title));
    EXPECT_EQ(requests("transfer_ibft"), 0);
    EXPECT_TRUE(Preferences::instance().getLatestTransfers().isEmpty());
    // From here the balance can be had again, and the same confirmation must be able to go on to a
    // payment.
    backend().reset();
    tapAndSettle("Đóng");
    pressTransfer();
    enterPin();
    EXPECT_EQ(shown(), Shown::Success);
}

TEST_F(ConfirmTransferIBFTTest, WithoutATransferItSendsNothingEvenWhenItsButtonIsOn) {
    openRoute(Route::CONFIRM_TRANSFER_IBFT);
    // Calls the return from another screen by hand, with no data, which turns the button on
    // although there is no transfer to send.
    dynamic_cast<BaseViewController&>(*getTopViewController()).onCloseController({});
    pressTransfer();
    // Counts cannot be negative, so a sum of 0 rules out both requests.
    EXPECT_EQ(requests("BALANCE") + requests("transfer_ibft"), 0);
    EXPECT_EQ(topScreen(), confirmation);
}

}
