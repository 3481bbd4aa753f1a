#include "Features/WalletTransfer/WalletTransferTest.h"

namespace {

class TransferInputInfoViewControllerTest : public WalletTransferTest {
protected:
    void enter(const QString& amount) {
        tap(outlet("amountTextField"));
        for (int n = 0; n < 12; ++n) press(Qt::Key_Backspace);
        type(amount);
    }
};

}

TEST_F(TransferInputInfoViewControllerTest, OnlyAnAmountWithinTheLimitsGoesOn) {
    const std::tuple<const char*, const char*, bool> cases[]{
        {"", nullptr, false},        {"999", "Số tiền tối thiểu 1.000đ", false},        {"1000", nullptr, true},
        {"50000000", nullptr, true}, {"50000001", "Số tiền tối đa 50.000.000đ", false},
    };
    openRoute(Route::TRANSFER_CONTACT_INFO, binh);
    for (const auto& [amount, message, goesOn] : cases) {
        SCOPED_TRACE(amount);
        enter(amount);
        EXPECT_TRUE(!message || shows(message));
        pressTransfer();
        ASSERT_EQ(topScreen() == "TransferDetailsViewController", goesOn);
        if (goesOn) back();
    }
}

TEST_F(TransferInputInfoViewControllerTest, ConfirmsTheAmountThatTheFeeWasAskedFor) {
    openRoute(Route::TRANSFER_CONTACT_INFO, binh);
    enter("100000");
    tap(outlet("transferButtonView"));
    type("0");
    tap(outlet("transferButtonView"));
    settle();
    for (const char* sum : {"100.000đ", "1.100đ", "101.100đ"}) EXPECT_TRUE(texts().contains(sum)) << sum;
    back();
    EXPECT_EQ(topScreen(), "TransferInputInfoViewController");
}

TEST_F(TransferInputInfoViewControllerTest, StaysWithoutAFee) {
    openRoute(Route::TRANSFER_CONTACT_INFO, binh);
    enter("100000");
    backend().refuse("TransactionFee", "028", "Chưa tính được phí");
    pressTransfer();
    EXPECT_TRUE(shows("Chưa tính được phí"));
    tapAndSettle("Đóng");
    backend().reset();
    backend().change("TransactionFee", R"({"resData": {"fee": 0, "vat": 0}})");
    pressTransfer();
    EXPECT_TRUE(shows("Miễn phí"));
}

TEST_F(TransferInputInfoViewControllerTest, AsksForNoFeeWithoutABalanceOrARecipient) {
    backend().refuse("BALANCE", "028");
    openRoute(Route::TRANSFER_CONTACT_INFO, binh);
    enter("100000");
    pressTransfer();
    tapAndSettle("Đóng");
    back();
    EXPECT_TRUE(backend().requests("TransactionFee").isEmpty());
    backend().reset();
    openRoute(Route::TRANSFER_CONTACT_INFO);
    enter("100000");
    pressTransfer();
    EXPECT_TRUE(backend().requests("TransactionFee").isEmpty());
}
