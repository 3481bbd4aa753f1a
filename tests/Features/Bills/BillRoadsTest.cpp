/*
 * Walks whole bill payments through the screens, from the service list to the result, and compares
 * the balance before and after.
 */
#include "Support/PayingTest.h"

namespace {

// From the hub to the result and home again.
class BillRoadsTest : public PayingTest {
protected:
    // Left empty: the tests tap their own way to the payment instead.
    void reach(qint64, Source) override {}
    void lookUp(const QString& code) {
        tap(outlet("tfInputMaKH"));
        type(code);
        wait(1.1);
        tapAndSettle("Tiếp tục");
    }
};

TEST_F(BillRoadsTest, APaidBillIsSavedAndNoLongerDue) {
    const auto before = balance();
    openRoute(Route::BILL);
    tapAndSettle("Tiền điện");
    lookUp("PE777");
    tapAndSettle("Tiếp tục");
    tapAndSettle("Thanh toán");
    enterPin();
    EXPECT_EQ(shown(), Shown::Success);
    EXPECT_EQ(balance(), before - 356000);
    tapAndSettle("Trang chủ");
    ASSERT_EQ(reports.size(), 1);
    EXPECT_TRUE(reports[0].contains("popTopHome"));
    EXPECT_EQ(topScreen(), "");

    // The paid bill is now in the hub under its code, and nothing is left to pay.
    openRoute(Route::BILL);
    tapAndSettle("PE777");
    EXPECT_TRUE(shows("Chưa tới kỳ"));
    EXPECT_FALSE(shows("Tiếp tục"));
}

TEST_F(BillRoadsTest, TheChosenPackageIsWhatIsPaid) {
    const auto before = balance();
    openRoute(Route::Utilities);
    switchFaceIdOn();
    for (const char* step : {"Internet", "Mạng Sao Mai", "Sao Mai Đà Nẵng"}) tapAndSettle(step);
    lookUp("SM2");
    // CB3 is tapped before CB6, so the request and the 1020000 taken from the wallet show that the
    // later choice counts.
    for (const char* step : {"CB3", "CB6", "Tiếp tục", "Tiếp tục", "Thanh toán"}) tapAndSettle(step);
    EXPECT_EQ(shown(), Shown::Success);
    EXPECT_EQ(sent("BillPayWallet", "/details/packageId"), "CB6");
    EXPECT_EQ(balance(), before - 1020000);
}

}
