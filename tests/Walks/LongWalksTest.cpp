/*
 * Walks whole journeys through the kit as a user would, by the labels and outlets on the screens.
 * A test first sets the user, the balance or the language, enters by a route, and then taps and
 * types its way on. What it checks in the end is the ledger of payments, the top screen and the
 * values that the host heard. Steps build on one another, so an ASSERT guards the places where
 * going on would make no sense.
 */
#include "Backend/Services/ProfileService.h"
#include "Support/BankPage.h"
#include "Walks/WalkTest.h"

namespace {

class LongWalksTest : public WalkTest {
protected:
    // From the home's notice.
    void passIdentityCheck() {
        tapThrough({"Xác thực tài khoản", "Định danh"});
        tapOutlets({"imgCmndFront", "buttonCaptureView", "buttonSubmit"});
        tapOutlets({"imgCmndBack", "buttonCaptureView", "buttonSubmit"});
        tapOutlets({"buttonButtonBox", "buttonCaptureView", "buttonSubmit"});
        wait(10);
        tapOutlets({"submitButton"});
        // A fatal failure leaves only this helper, so callers wrap it in ASSERT_NO_FATAL_FAILURE
        // to stop as well.
        ASSERT_TRUE(shows("Xác thực thành công"));
    }
};

}

TEST_F(LongWalksTest, ANewUserFromActivationToSupport) {
    backend().setUser(User::New);
    backend().with<ProfileService>([](auto& profile) { profile.isActivated = false; });
    setBalance(0);
    tenant = "AELTRO_APP";
    enter(RouteExport::HOME);
    tapAndSettle("Liên kết Ví để thanh toán");
    ASSERT_EQ(topScreen(), "HomeWalletViewController");

    ASSERT_NO_FATAL_FAILURE(passIdentityCheck());
    tapThrough({"Liên kết", "Hạ Long"});
    // The PIN is entered twice while it is being set. The same digits must confirm the top-up and
    // the transfer further down.
    for (int time = 0; time < 2; ++time) {
        type("246813");
        wait(3);
    }
    confirmAtBank();
    ASSERT_TRUE(shows("Liên kết thành công"));

    tapThrough({"Nạp tiền", "200.000", "Nạp tiền", "Nạp tiền"});
    enterPin("246813");
    confirmAtBank();
    tapAndSettle("Trang chủ");
    ASSERT_EQ(topScreen(), "HomeWalletViewController");
    EXPECT_FALSE(shows("Xác thực tài khoản"));

    tapThrough({"Chuyển tiền", "Chuyển tiền qua Ví"});
    fill("Tìm tên", "0912345678");
    tapAndSettle("TRẦN THỊ BÌNH");
    // The balance began at 0, so the top-up of 200.000 is all there is.
    EXPECT_TRUE(shows("200.000đ"));
    tapThrough({"100.000", "Chuyển tiền", "Chuyển tiền"});
    enterPin("246813");
    tapAndSettle("Trang chủ");
    EXPECT_EQ(ledger(), (QStringList{"LINK_CARD SUCCESS", "CASHIN SUCCESS", "TRANSFER_MONEY SUCCESS"}));

    scrollDown();
    // The history shows the transfer of 100.000 together with its fee of 1.100, which makes
    // 101.100.
    tapThrough({"Xem thêm", "-101.100", "Liên hệ hỗ trợ"});
    tapOutlets({"noteInput"});
    type("Chuyển nhầm");
    tapAndSettle("Gửi ngay");
    EXPECT_EQ(sent("CREATE_SUPPORT_TICKET", "/details/serviceCode"), "TRANSFER_MONEY");
    tapAndSettle("Trang chủ");
    ASSERT_EQ(topScreen(), "HomeWalletViewController");
    // The results of single payments do not reach the host while the wallet's home goes on. It
    // hears once, after the home is left.
    EXPECT_EQ(hostHeard, QStringList());

    tapBackArrow();
    wait(5);
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(hostHeard, QStringList{"false, 2, true, false, false, false"});
}

TEST_F(LongWalksTest, WhoIsVerifiedAndLinksNoBankFindsTheHomeUpToDate) {
    backend().setUser(User::New);
    enter(RouteExport::HOME);
    ASSERT_NO_FATAL_FAILURE(passIdentityCheck());
    tapAndSettle("Liên kết");
    tapBackArrow();
    EXPECT_EQ(topScreen(), "HomeWalletViewController");
    EXPECT_FALSE(shows("Xác thực tài khoản"));
}

TEST_F(LongWalksTest, WhoLinksABankToWithdrawFindsTheHomeUpToDate) {
    backend().setUser(User::WithoutBank);
    enter(RouteExport::HOME);
    // Checked here as well, so that the hidden notice at the end proves a change and not just a
    // notice that never showed.
    ASSERT_FALSE(outlet("viewNotLinkBank")->isHidden());
    tapThrough({"Rút tiền", "Liên kết ngay", "BIDV", "Bắt đầu"});
    fill("Số thẻ / số tài khoản", "12340001");
    tapAndSettle("Liên kết ngay");
    enterOtp();
    tapAndSettle("Nạp tiền để thanh toán ngay");
    ASSERT_EQ(topScreen(), "TopupViewController");
    tapBackArrow();
    EXPECT_TRUE(outlet("viewNotLinkBank")->isHidden());
}

TEST_F(LongWalksTest, TheListOfSourcesPassesAPushAndAnExpiredTokenOn) {
    enter(RouteExport::HOME);
    scrollDown();
    tapThrough({"Nguồn tiền", "Liên kết tài khoản ngân hàng"});
    push(R"({"id": "1", "phone": "0901234567", "action": "MY_QR"})");
    ASSERT_EQ(topScreen(), "MyQrViewController");
    back();
    // The push led away from the list, so it is opened again before the token expires. Tapping the
    // bank is then the first step with the expired token.
    tapThrough({"Nguồn tiền", "Liên kết tài khoản ngân hàng"});
    backend().expire("token");
    tapAndSettle("Hạ Long");
    // The second value is the status. The fifth is true for the expired token, and false where the
    // other walks here end.
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, true, false"});
}

TEST_F(LongWalksTest, FromTheScannerToABankAccountAndBackToTheHost) {
    enter(RouteExport::QR_PAYMENT);
    scan(SampleCode::BankAccount);
    fill("Nhập số tiền", "100000");
    tapThrough({"Chuyển tiền", "Chuyển tiền"});
    enterPin();
    wait(8);
    EXPECT_EQ(ledger(), QStringList{"TRANSFER_IBFT SUCCESS"});
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false, false"});
}

TEST_F(LongWalksTest, AfterALinkInsideThePaymentTheScannerStillSees) {
    enter(RouteExport::QR_PAYMENT);
    scan(SampleCode::Dynamic);
    tapThrough({"Thay đổi", "Liên kết tài khoản ngân hàng", "Hạ Long"});
    confirmAtBank();
    wait(5);
    ASSERT_EQ(topScreen(), "QRConfirmOrderViewController");
    // Going back uncovers the scanner, and only a scanner that runs again can bring the
    // confirmation up a second time.
    tapBackArrow();
    scan(SampleCode::Dynamic);
    EXPECT_EQ(topScreen(), "QRConfirmOrderViewController");
}

TEST_F(LongWalksTest, WhoChangesTheirMindAboutALinkGoesOnWithThePayment) {
    enter(RouteExport::QR_PAYMENT);
    scan(SampleCode::Dynamic);
    tapThrough({"Thay đổi", "Liên kết tài khoản ngân hàng", "Hạ Long"});
    awaitBankPage(*this);
    touchBankPage();
    // One step back leaves the bank's page and one more leaves the link, which brings the user to
    // the payment again.
    for (int screen = 0; screen < 2; ++screen) tapBackArrow();
    tapAndSettle("Thanh toán");
    enterPin();
    // The link that was given up stays in the ledger as PENDING and does not hinder the payment.
    EXPECT_EQ(ledger(), (QStringList{"LINK_CARD PENDING", "MERCHANT_VNPAY SUCCESS"}));
}

// The order's screen has no way back from a link: the host asks again.
TEST_F(LongWalksTest, AnOrderWithoutABankIsPaidAtTheSecondCall) {
    backend().setUser(User::WithoutBank);
    // Both calls pass the same order. The first ends with status 2, as it only linked the bank,
    // and the second pays and ends with 1.
    const Dictionary order{{"amount", 100'000}, {"orderId", QString("ORDER-1")}};
    enter(RouteExport::ZJ_PAYMENT, order);
    tapThrough({"Thêm thẻ/tài khoản", "Hạ Long"});
    confirmAtBank();
    wait(8);
    enter(RouteExport::ZJ_PAYMENT, order);
    enterPin();
    wait(8);
    EXPECT_EQ(ledger(), (QStringList{"LINK_CARD SUCCESS", "PAYMENT SUCCESS"}));
    EXPECT_EQ(hostHeard, (QStringList{"false, 2, false, false, false, false", "false, 1, false, true, false, false"}));
}

// The picker would lie under the OTP sheet, and the screen would wait for that sheet for ever.
TEST_F(LongWalksTest, ATapWhileThePinSheetFadesOpensNothing) {
    enter(RouteExport::HOME);
    tapThrough({"Nạp điện thoại", "100.000đ", "Nạp ngay", "Thay đổi", "HDBank", "Thanh toán"});
    // The last digit completes the PIN. Only 0.1 seconds pass before the next tap, so the sheet is
    // still on its way out.
    type("123456");
    advance(0.1);
    tapAndSettle("Thay đổi");
    closeSheet();
    EXPECT_EQ(topScreen(), "BillPaymentConfirmViewController");
    EXPECT_FALSE(isCovered());
}

// Both screens have their button in the same place, and Face ID asks nothing more.
TEST_F(LongWalksTest, ADoubleTapBeforeTheConfirmationPaysNothing) {
    enter(RouteExport::HOME);
    switchFaceIdOn();
    scrollDown();
    tapThrough({"Hoá đơn", "Cấp nước Cao Nguyên"});
    // A plain tap does not settle, so after 0.2 seconds the second tap still meets the change of
    // screens. With Face ID on, a payment begun by it would go through with no PIN to stop it.
    tap("Tiếp tục");
    wait(0.2);
    tapAndSettle("Thanh toán");
    EXPECT_EQ(ledger(), QStringList());
    // The same button pays once the confirmation has settled, so the empty ledger above was not
    // due to a dead button.
    tapAndSettle("Thanh toán");
    EXPECT_EQ(ledger(), QStringList{"BILL_WATTER SUCCESS"});
}

TEST_F(LongWalksTest, FaceIdTickedBeforeThePinPaysTheNextOrder) {
    setFace(LAContext::success);
    enter(RouteExport::ZJ_PAYMENT, {{"amount", 100'000}, {"orderId", QString("ORDER-1")}});
    // Ticked before the PIN is typed, so that this PIN also switches Face ID on for the orders
    // that follow.
    tapOutlets({"buttonActiveFinger"});
    enterPin();
    wait(8);
    enter(RouteExport::ZJ_PAYMENT, {{"amount", 200'000}, {"orderId", QString("ORDER-2")}});
    // No PIN is entered for the second order, so only the face can have paid it.
    wait(8);
    EXPECT_EQ(hostHeard, QStringList(2, "false, 1, false, true, false, false"));
    // The first order was paid by PIN, so of the two payments just one went the biometric way.
    EXPECT_EQ(backend().requests("BiometricZJPayment").size(), 1);
}

TEST_F(LongWalksTest, InEnglishTheBackEndTellsOfAPaymentInEnglish) {
    // Set before the flow opens, since the flow takes its language from the call.
    language = Language::en;
    enter(RouteExport::ZJ_PAYMENT, {{"amount", 100'000}, {"orderId", QString("ORDER-1")}});
    enterPin();
    for (const char* text : {"Transaction successful", "Zuvela Pay wallet", "Order number"})
        EXPECT_TRUE(shows(text)) << text;
}
