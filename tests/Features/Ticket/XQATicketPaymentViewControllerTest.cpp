/*
 * Drives the ticket payment screen from the opening route to the answer the host gets, with a
 * backend whose answers each test can change. reach() opens a booking and picks a source,
 * pressPay(), enterPin() and enterOtp() carry the payment on, and shown() reads the outcome from
 * the top controller. Results are judged by three traces: the requests the backend received, the
 * reports of the screen and the strings in hostHeard. The clock moves only when a test moves it,
 * so the order of waits, background stays and key presses decides what is being tested.
 */
#include "Features/Bases/Results/StatusTheme.h"
#include "Features/Bases/Sources/SofCellDelegate.h"
#include "Platform/Devices/UIPasteboard.h"
#include "Platform/UIKit/UIApplication.h"
#include "Support/BankPage.h"
#include "Support/LooksTest.h"
#include "Support/PayingTest.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

namespace {

const QString walletRequest = "ZPAY_PAYMENT_EWALLET", bankRequest = "ZPAY_PAYMENT_HDBANK";
// The second value is the payment's status: 2 when nothing was paid, 1 after a success, -1 after a
// failure and 0 while pending, as the expectations below show.
const QStringList nothingDone{"false, 2, false, false, false"};

class TicketPaymentTest : public PayingTest {
public:
    // The wallet has a request of its own while both bank sources share one. DirectBank alone
    // lists a third request, the one that confirms the code.
    static PayingScreen screen() {
        return {.button = "Thanh toán",
                .title = "Thanh toán",
                .requests = {{Wallet, {walletRequest, "BiometricPayment"}},
                             {DirectBank, {bankRequest, "BiometricPaymentBank", "ZPAY_PAYMENT_HDBANK_CONFIRM_OTP"}},
                             {Card, {bankRequest, "BiometricPaymentBank"}}},
                .tellsHost = true};
    }

protected:
    TicketPaymentTest() { tenant = "AELTRO_APP"; }

    // Takes std::any so that a test can also pass an amount of the wrong type, such as a string.
    static Dictionary booking(std::any amount) {
        return {{"amount", amount}, {"orderId", QString("ORDER-7")}, {"bookingId", QString("BOOK42")}};
    }

    void reach(qint64 amount, Source source = Wallet) override {
        start(RouteExport::XQ_PAYMENT, booking(amount));
        // The screen starts with the wallet, so that source needs no choice.
        if (source != Wallet) choose(source);
    }

    // The status screen is recognised by its input: the pointer form of any_cast gives null for
    // another type instead of throwing, and then the base class decides. That makes the call
    // usable on whatever screen is on top, even on none.
    Shown shown() const override {
        const auto* top = dynamic_cast<ScreenInput*>(getTopViewController());
        const auto* theme = top ? std::any_cast<StatusTheme>(&top->inputData) : nullptr;
        if (!theme) return PayingTest::shown();
        // The status is used as an index, so this order has to match the numeric values of its
        // enum, starting at 0 with success.
        return std::array{Shown::Success, Shown::Failure, Shown::Pending}[size_t(theme->status)];
    }

    // To be called before reach(), because the time comes with the answer to VALIDATE_TENANT.
    void giveSeconds(int seconds) {
        backend().change("VALIDATE_TENANT", R"({"resData":{"expireTime":)" + QByteArray::number(seconds) + "}}");
    }
    void pressPay() {
        tap(outlet("buttonSubmitView"));
        settle();
    }
    // Counts requests of whatever kind, so false means that the press sent nothing at all, not
    // merely no payment.
    bool pressSendsARequest() {
        const auto earlier = backend().requests().size();
        pressPay();
        return backend().requests().size() > earlier;
    }
    QString label(const char* name) const { return static_cast<UILabel*>(outlet(name))->text(); }
    bool showsExpiry() const { return shows(String::expired_payment_content()); }
    // The time passes between the two calls, so a countdown has to catch up on return.
    static void stayInBackground(double seconds) {
        UIApplication::shared().enterBackground();
        advance(seconds);
        UIApplication::shared().enterForeground();
    }
};

using TicketLooks = LooksTest<TicketPaymentTest>;

}

JOIN_OUTCOMES(TicketPaymentTest);
IN_BOTH_LANGUAGES(TicketLooks);

// --- Opening and loading

TEST_F(TicketPaymentTest, AnUnusableBookingClosesTheScreenAndSaysWhy) {
    // The rows show the order of the checks. An amount of -1 without an order id is reported as a
    // missing order id, whereas the same amount with both ids is reported as a wrong amount: the
    // range is judged after the ids.
    const std::tuple<std::any, const char*, QString> cases[]{
        {std::any(), "paymentInputData", "InputData required"},
        {booking(QString("150000")), "paymentAmount", "nil"},
        {Dictionary{{"amount", -1}}, "paymentOrderid", "Orderid"},
        {Dictionary{{"amount", 1}, {"orderId", QString("7")}}, "paymentBookingId", "BookingId"},
        {booking(qint64(2'000'000'000)), "paymentAmount", "Exceed"},
        {booking(-1), "paymentAmount", "Số tiền -1"},
    };
    for (const auto& [input, key, detail] : cases) {
        openRoute(Route::XQ_PAYMENT, input);
        wait(1);
        EXPECT_EQ(topScreen(), "") << key;
        ASSERT_EQ(reports.size(), 1) << key;
        EXPECT_EQ(value<bool>(reports[0], "isDataInvalid"), true);
        // Taking the report out leaves the list empty, which the size check of the next round
        // needs.
        EXPECT_EQ(value<QString>(reports.takeFirst(), key), detail);
    }
}

TEST_F(TicketPaymentTest, ShowsTheTotalButSendsTheOrdersAmount) {
    reach(1'250'000);
    // The label adds the fee of 1.100: 1.250.000 becomes 1.251.100. The list of sources and the
    // payment are both asked for with the amount before the fee.
    EXPECT_EQ(label("labelPaymentSumTotal"), "1.251.100đ");
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").last().path.contains("merchantId=M001&amount=1250000"));
    pressPay();
    EXPECT_EQ(sent(walletRequest, "/amount"), "1250000");
    EXPECT_EQ(sent(walletRequest, "/merchantId"), "M001");
    EXPECT_EQ(sent(walletRequest, "/details/bookingId"), "BOOK42");
    enterPin();
    wait(8);
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false"});
}

TEST_F(TicketPaymentTest, ABankConfirmsTheSameBookingByFaceIdAndByItsCode) {
    reach(100'000, DirectBank);
    switchFaceIdOn();
    pressPay();
    enterOtp();
    // The first request, the Face ID one and the confirmation have to carry the same booking, so
    // all three are compared with one line of members.
    for (const char* request : {"ZPAY_PAYMENT_HDBANK", "BiometricPaymentBank", "ZPAY_PAYMENT_HDBANK_CONFIRM_OTP"}) {
        QStringList members;
        for (const char* path :
             {"/amount", "/merchantId", "/orderId", "/details/bookingId", "/method/subAccount", "/method/bank/token"})
            members += sent(request, path);
        EXPECT_EQ(members.join(' '), "100000 M001 ORDER-7 BOOK42 false token-C1") << request;
    }
}

TEST_F(TicketPaymentTest, AnUnverifiedUserIsSentOut) {
    backend().change("PROFILE", R"({"resData":{"kyc":false}})");
    openRoute(Route::XQ_PAYMENT, booking(100'000));
    wait(1);
    EXPECT_TRUE(shows(String::vui_long_xac_thuc_tai_khoan_truoc_khi_thuc_hien_giao_dich()));
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(value<bool>(reports.value(0), "exitSDK"), false);
}

TEST_F(TicketPaymentTest, TheWalletMustCoverTheFeeToo) {
    // An empty list of sources leaves no bank to fall back on, so the wallet's balance alone
    // decides.
    backend().answer("ZPAY_LIST_SOF_PAYMENT", {.body = R"({"resCode":"000","resData":[]})"});
    // With the fee of 1.100 this is one more than the balance, so nothing may be sent. Balance
    // minus 1.100 uses it up exactly and is accepted.
    reach(balance() - 1'099);
    EXPECT_FALSE(pressSendsARequest());
    back();
    reach(balance() - 1'100);
    EXPECT_TRUE(pressSendsARequest());
}

TEST_F(TicketPaymentTest, NothingIsPaidWithoutAFee) {
    backend().refuse("GET_PAYMENT_FEE", "500", "Bảo trì");
    reach(100'000);
    EXPECT_TRUE(shows("Bảo trì (Fee)"));
    tapAndSettle("Đóng");
    EXPECT_FALSE(shows("Miễn phí"));
    // A linked bank reported after the refusal must not make the ticket payable, since the fee is
    // still unknown.
    dynamic_cast<SofCellDelegate&>(*getTopViewController()).onLinkbankState({{"linkBankSuccess", true}});
    settle();
    EXPECT_FALSE(pressSendsARequest());
}

TEST_F(TicketPaymentTest, OnlyARefusedTenantCountsAsAnExpiredToken) {
    // A cut connection says nothing about the token. One notice appears, the screen stays without
    // being payable, and time in the background changes nothing about that.
    backend().answer("VALIDATE_TENANT", {.isCut = true});
    reach(100'000);
    EXPECT_EQ(texts().filter("Đóng").size(), 1);
    tapAndSettle("Đóng");
    EXPECT_FALSE(isCovered());
    EXPECT_FALSE(pressSendsARequest());
    stayInBackground(5);
    back();
    EXPECT_EQ(std::exchange(hostHeard, {}), nothingDone);

    backend().refuse("VALIDATE_TENANT", "403");
    reach(100'000);
    wait(8);
    // After the 403 the last of the five values is true; after the cut connection above it was
    // false. The status is 2 in both cases.
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, true"});
}

TEST_F(TicketPaymentTest, WithoutANetworkTheScreenStaysAndTheTokenIsKept) {
    signIn(RouteExport::XQ_PAYMENT);
    // Goes offline after signing in, so that the failure hits the screen and not the sign-in.
    setOnline(false);
    openRoute(Route::XQ_PAYMENT, booking(100'000));
    wait(1);
    tapAndSettle("Đóng");
    EXPECT_FALSE(isCovered());
    EXPECT_TRUE(ZPay::shared()->isLogged());
    back();
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<bool>(reports[0], "exitSDK"), false);
}

TEST_F(TicketPaymentTest, HomeAfterLinkingEndsTheFlowSinceThereIsNoHome) {
    reach(100'000);
    // The report asks for the home screen, but this flow was started by the host without one, so
    // it has to end as if nothing had been done.
    dynamic_cast<SofCellDelegate&>(*getTopViewController()).onLinkbankState({{"popTopHome", true}});
    wait(2);
    EXPECT_EQ(hostHeard, nothingDone);
}

// --- The time to pay

TEST_F(TicketPaymentTest, TheTimeRunsOutAlsoInTheBackground) {
    // 3.725 seconds are one hour, two minutes and five seconds.
    giveSeconds(3'725);
    reach(100'000);
    while (label("labelTimeCountdown").contains('-')) wait(0.1);
    EXPECT_EQ(label("labelTimeCountdown"), "01:02:05");
    stayInBackground(3'600);
    EXPECT_EQ(label("labelTimeCountdown"), "00:02:04");
    // 124 seconds are left here. 115 in the background and 5 after it stay below that; 6 more make
    // 126 and pass the end.
    pressPay();
    stayInBackground(115);
    wait(5);
    EXPECT_FALSE(showsExpiry());
    wait(6);
    EXPECT_TRUE(showsExpiry());
    // The expiry has to take the open PIN sheet away as well.
    EXPECT_FALSE(outlet("inputPin"));
    wait(8);
    EXPECT_EQ(hostHeard, nothingDone);
}

TEST_F(TicketPaymentTest, WithoutATimeTheNoticeOpensOnce) {
    backend().change("VALIDATE_TENANT", R"({"resData":{"expireTime":null}})");
    reach(100'000);
    wait(1);
    // Kept to compare after two more seconds: the same controller on top means that no further
    // notice was opened over it.
    const auto* notice = getTopViewController();
    wait(2);
    EXPECT_TRUE(showsExpiry());
    EXPECT_EQ(getTopViewController(), notice);
    wait(6);
    EXPECT_EQ(hostHeard, nothingDone);
}

TEST_F(TicketPaymentTest, ALateCodeOpensNoPinSheet) {
    reach(100'000);
    // A bare tap without settle() leaves the request unanswered when the app goes to the
    // background. Its answer then arrives after the time is up and must not open the PIN sheet
    // over the notice.
    tap(outlet("buttonSubmitView"));
    UIApplication::shared().enterBackground();
    advance(900); // no answer comes in meanwhile
    UIApplication::shared().enterForeground();
    settle();
    EXPECT_EQ(backend().requests(walletRequest).size(), 1);
    EXPECT_TRUE(showsExpiry());
    EXPECT_FALSE(outlet("inputPin"));
}

TEST_F(TicketPaymentTest, TheTimeEndsNoPaymentThatIsUnderWay) {
    giveSeconds(20);
    reach(100'000, DirectBank);
    pressPay();
    enterPin();
    // The PIN is entered, so the payment is under way. 25 seconds here and 5 in the background
    // exceed the 20 given, yet the code must still be accepted.
    wait(25);
    stayInBackground(5);
    enterOtp();
    EXPECT_EQ(shown(), Shown::Success);
    wait(8);
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false"});
}

TEST_F(TicketPaymentTest, NorATopupWhoseMoneyIsMoving) {
    giveSeconds(40);
    // The whole balance as the amount leaves nothing for the fee, so the way leads to a top-up
    // from within the payment.
    reach(balance());
    for (const auto* step : {"Thay đổi", "Nạp ngay", "200.000", "Nạp tiền", "Nạp tiền"}) tapAndSettle(step);
    enterPin();
    // Longer than the 40 seconds given. The notice has to wait until the top-up is finished, and
    // then it comes, because the ticket itself is still unpaid.
    wait(60);
    EXPECT_FALSE(showsExpiry());
    enterOtp();
    EXPECT_EQ(paid(), 1);
    wait(3);
    EXPECT_TRUE(showsExpiry());
    wait(8);
    // The top-up succeeded, but the host asked for a ticket, so it hears that nothing was paid.
    EXPECT_EQ(hostHeard, nothingDone);
}

TEST_F(TicketPaymentTest, BackFromTheBanksPageTheTicketCanBePaidUntilTheTimeIsUp) {
    giveSeconds(30);
    reach(5'000, Card);
    // The first round returns with time left, so the ticket can be pressed again. The second
    // spends 30 seconds on the bank's page, the whole time given, and finds the notice on return.
    for (const int seconds : {0, 30}) {
        pressPay();
        EXPECT_TRUE(shows("6.100đ, số tiền còn lại"));
        tapAndSettle(String::tiep_tuc());
        enterPin();
        wait(seconds);
        ASSERT_TRUE(bankPage());
        back();
        // Long enough for the countdown to tell the screen once more after the return.
        wait(1.5);
        EXPECT_EQ(showsExpiry(), seconds > 0);
    }
    wait(8);
    EXPECT_EQ(hostHeard, nothingDone);
}

TEST_F(TicketPaymentTest, TheBanksOwnPageLeadsToTheStatusEvenAfterTheTime) {
    bankPages.reset();
    giveSeconds(20);
    reach(100'000, Card);
    pressPay();
    enterPin();
    awaitBankPage(*this);
    // The 20 seconds run out while the bank's page is open. Confirming there must still lead to
    // the status and to a success for the host.
    wait(25);
    pressOnBankPage(*this, "confirm");
    wait(3);
    EXPECT_EQ(shown(), Shown::Success);
    wait(8);
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false"});
}

// --- The status

TEST_F(TicketPaymentTest, TheDetailsStatusDecidesAndNotItsCode) {
    // Status and code contradict each other on purpose: FAIL comes with 000 and SUCCESS with 999.
    // A screen that went by the code would swap these two.
    const std::tuple<QByteArray, Shown, QString> cases[]{
        {R"("status":"FAIL","resCode":"000")", Shown::Failure, String::da_co_loi_xay_ra_vui_long_thu_lai_sau()},
        {R"("status":"SUCCESS","resCode":"999")", Shown::Success, ""},
        {R"("status":"INIT","resCode":"000")", Shown::Pending,
         String::giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut()},
    };
    for (const auto& [members, status, message] : cases) {
        // With errMessage at null the failed case has to fall back on the general text.
        backend().change("TransactionDetails", R"({"resData":{"errMessage":null,)" + members + "}}");
        reach(100'000);
        pressPay();
        enterPin();
        EXPECT_EQ(shown(), status);
        EXPECT_EQ(label("labelMessage"), message);
        // Lets the status close by itself, so the next round starts from a fresh flow.
        wait(8);
    }
}

TEST_F(TicketPaymentTest, PendingForGoodLeadsHomeAfterFourQueries) {
    // The last digit of the amount steers the outcome in these tests: 100.000 succeeds, 100.001
    // fails and 100.005 stays pending.
    reach(100'005);
    pressPay();
    enterPin();
    // While queries are still to come, this press must leave the status in place; the next steps
    // still work on it. The same press after the last query leads home.
    tapAndSettle("Trang chủ");
    EXPECT_FALSE(shows("Liên hệ hỗ trợ"));
    tap(outlet("copyView"));
    EXPECT_EQ(UIPasteboard::string(), label("labelID"));
    backend().refuse("TransactionDetails", "999");
    wait(40);
    // One query was answered before the refusal, four more are refused, and 40 seconds bring no
    // sixth.
    EXPECT_EQ(backend().requests("TransactionDetails").size(), 1 + 4);
    tapAndSettle("Trang chủ");
    EXPECT_EQ(topScreen(), "HomeWalletViewController");
    EXPECT_EQ(hostStatus(), 0);
}

TEST_F(TicketPaymentTest, SupportHoldsTheCountdown) {
    reach(100'001);
    // This amount is refused at the first request, so no PIN is asked for and the status appears
    // at once.
    pressPay();
    EXPECT_TRUE(shows("BOOK42") && shows("ORDER-7") && shows("-100.001đ"));
    tapAndSettle("Liên hệ hỗ trợ");
    EXPECT_EQ(ZPay::shared()->flow->supportRouter, "MERCHANT_ZPAY");
    // Longer than the 7 seconds after which the status closes. The support screen must still be on
    // top, so the countdown stands still beneath it and goes on after back().
    wait(10);
    ASSERT_EQ(topScreen(), "CreateSupportTicketViewController");
    back();
    EXPECT_EQ(shown(), Shown::Failure);
    wait(7);
    EXPECT_EQ(hostHeard, QStringList{"false, -1, false, true, false"});
}

TEST_F(TicketPaymentTest, AStatusWithoutAnOutcomeOnlyCountsDown) {
    // Opened without input, so there is no outcome to show or to query, and the host's status
    // stays at 2.
    openRoute(Route::XQ_PAYMENT_RESULT);
    EXPECT_TRUE(shows("Chia sẻ"));
    wait(7);
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<bool>(reports[0], "exitSDK"), false);
    EXPECT_EQ(hostStatus(), 2);
}

TEST_F(TicketPaymentTest, AClosedStatusAsksAndWritesNoMore) {
    reach(100'004);
    pressPay();
    enterPin();
    const auto status = shared(dynamic_cast<BaseViewController*>(getTopViewController()));
    // A pending status repeats its query by itself. Once closed it must stop, and the 0 that the
    // host has heard must not be followed by a second answer.
    status->exitSDK();
    wait(30);
    EXPECT_EQ(backend().requests("TransactionDetails").size(), 1);
    EXPECT_EQ(hostHeard, QStringList{"false, 0, false, true, false"});
}

TEST_P(TicketLooks, BookingAndStatus) {
    const std::pair<qint64, const char*> endings[]{
        {1'250'000, "success"}, {1'250'001, "failure"}, {1'250'005, "pending"}};
    for (const auto& [amount, name] : endings) {
        reach(amount);
        wait(1);
        if (amount == 1'250'000) look("ticket-booking", {"in #ee3124"});
        pressPay();
        // The failing amount ends before the PIN, so it is entered just where no status is shown
        // yet.
        if (shown() == Shown::Nothing) enterPin();
        look(QString("ticket-") + name);
        // Success and failure close within this wait. The pending status comes last in the list
        // because it stays open for the lines after the loop.
        wait(8);
    }
    const auto title = label("labelTitle");
    wait(20);
    EXPECT_EQ(label("labelTitle"), title);
    look("ticket-still-pending");
}

TEST_P(TicketLooks, NoteAndNoLinkedSource) {
    reach(5'000, Card);
    pressPay();
    look("ticket-note");
    // The note's sheet has to be closed first, so that back() reaches the payment screen under it.
    closeSheet();
    back();
    backend().setUser(User::WithoutBank);
    reach(1'250'000);
    wait(1);
    look("ticket-no-source");
}

TEST_P(TicketLooks, Expired) {
    // With no seconds at all the notice comes up without a payment being tried.
    giveSeconds(0);
    reach(1'250'000);
    wait(2);
    look("ticket-expired");
}
