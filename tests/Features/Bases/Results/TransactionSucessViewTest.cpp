/*
 * Checks the view that shows how a transaction ended: its buttons, and what the host, the screen
 * and the caller are told. showFinal puts up a settled result, while follow puts up one that may
 * be pending and looks it up until it settles or the attempts run out. Both use the one shared
 * view, so a result must leave nothing behind for the next. A round begins with enter, which
 * clears what was noted, and state sums up the buttons and the host's status in one line.
 */
#include "Features/Bases/Results/TransactionSucessView.h"
#include "Balances.h"

#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Devices/UIPasteboard.h"
#include "Support/LooksTest.h"

#include <QRegularExpression>
#include <nlohmann/json.hpp>

namespace {

using enum RouteExport;

struct PayingScreen : BaseViewController, TransactionStatusViewDelegate {
    Role role() const override { return ownRole; }
    void handlerReceiveNotification(const QString&) override {}
    // The superview tells whether the view was still up when it called, so a plain "home" means
    // that it had gone first.
    void onPressHome(TransactionSucessView& view) override { heard += view.superview() ? "home, still up" : "home"; }
    void onPressReTopup(UIViewController* parent, TransactionSucessView&) override {
        heard += parent == this ? "again" : "again, elsewhere";
    }
    void openOriginTransaction(const QString& id) override { heard += "origin " + id; }
    void onPressSupport(TransactionSucessView&, const ResponseTransactionDetail& data) override {
        heard += "support " + data.traceID;
    }

    Role ownRole = Role::Other;
    QStringList heard;
};

ResponseTransactionDetail transaction(const QString& status) {
    return {.traceID = "2612260000417",
            .apiFee = "0\u00A0₫",
            .date = "14h05 - 26/12/2026",
            .status = status,
            .serviceCode = "CASHIN",
            .title = "Nạp tiền vào ví",
            .amt = "+500.000\u00A0₫",
            .apiSource = "HDBank",
            .lastBalance = "125000"};
}

class TransactionSucessViewTest : public FlowTest {
protected:
    TransactionSucessViewTest() {
        open(screen);
        enter(HOME);
    }

    // A new flow carries no status from before, and the balance of 7 shows whether a result
    // changed it: transaction brings 125000 and answer brings 9.
    void enter(RouteExport flow) {
        kit->flow = std::make_shared<HostFlow>();
        kit->flow->exportRouter = flow;
        balances().take(7);
        screen->heard.clear();
        completions.clear();
    }
    void showFinal(const ResponseTransactionDetail& data, const std::optional<ResponseMyBill>& bill = {}) {
        TransactionSucessView::shared()->addToParentView(*screen->view(), screen, data, bill);
    }
    // The callback's status goes to completions and presses go to the screen's heard, so a test
    // can tell which of the two was told.
    void follow(bool isPaymentTopup = false, const ResponseTransactionDetail& data = transaction("PENDING")) {
        TransactionSucessView::shared()->addToPendingParentView(*screen->view(), screen, data, {}, isPaymentTopup,
                                                                [this](auto status) { completions += int(status); });
    }
    static void answer(const char* status) {
        const Json data{{"traceId", "2612260000417"}, {"resCode", "000"},  {"fee", ""},  {"date", ""},
                        {"serviceCode", "CASHIN"},    {"status", status},  {"type", ""}, {"title", ""},
                        {"amt", "+500.000"},          {"lastBalance", "9"}};
        backend().answer("TransactionDetails",
                         {QByteArray::fromStdString(Json{{"resCode", "000"}, {"resData", data}}.dump())});
    }
    // enter doesn't reset this count, so a test with several rounds subtracts what was there
    // before.
    static qsizetype lookUps() { return backend().requests("TransactionDetails").size(); }

    // The buttons and the support row, then what the host would hear.
    QString state() const {
        // A settled payment reads "support, Hoàn thành (00:05), 1". The number is there only when
        // the flow is complete; without it the host has heard nothing.
        auto shown = texts().filter(QRegularExpression("^(Trang chủ|Hoàn thành|Nạp tiền lại|Chọn|Liên hệ)"));
        shown.replaceInStrings("Liên hệ hỗ trợ", "support").replaceInStrings("Chọn phương thức khác", "other");
        if (kit->flow->isFlowComplete) shown += QString::number(kit->flow->transactionStatus());
        return shown.join(", ");
    }

    ZuvelaPay* const kit = ZPay::shared().operator->();
    const std::shared_ptr<PayingScreen> screen = std::make_shared<PayingScreen>();
    QList<int> completions;
};

TEST_F(TransactionSucessViewTest, StatusAndFlowDecideTheWayOnAndWhatTheHostHears) {
    // The host hears 1 for success, -1 for failure and 0 for pending, but not in every flow: a
    // failed ZP_LINKBANK isn't told, though a successful one is. A top-up that didn't succeed
    // offers other ways on and has no countdown.
    const std::tuple<const char*, RouteExport, QString> cases[] = {
        {"SUCCESS", ZP_TOPUP, "support, Hoàn thành (00:05), 1"},
        {"SUCCESS", ZJ_PAYMENT, "support, Hoàn thành (00:05), 1"},
        {"SUCCESS", ZP_LINKBANK, "support, Hoàn thành (00:05), 1"},
        {"SUCCESS", QR_PAYMENT, "support, Hoàn thành (00:05), 1"},
        {"SUCCESS", HOME, "support, Trang chủ"},
        {"FAIL", ZP_TOPUP, "support, Nạp tiền lại, other, -1"},
        {"FAIL", ZJ_PAYMENT, "support, Hoàn thành (00:05), -1"},
        {"FAIL", QR_PAYMENT, "support, Hoàn thành (00:05), -1"},
        {"FAIL", ZP_LINKBANK, "support, Trang chủ"},
        {"PENDING", ZP_TOPUP, "support, Nạp tiền lại, other, 0"},
        {"PENDING", ZJ_PAYMENT, "support, Hoàn thành (00:05), 0"},
        {"PENDING", QR_PAYMENT, "support, Hoàn thành (00:05), 0"},
        {"PENDING", XQ_PAYMENT, "support, Trang chủ"},
    };
    for (const auto& [status, flow, expected] : cases) {
        enter(flow);
        showFinal(transaction(status));
        advance(1);
        EXPECT_EQ(state(), expected) << status << ' ' << int(flow);
    }
    EXPECT_EQ(lookUps(), 0);
}

TEST_F(TransactionSucessViewTest, APendingPaymentIsAskedForFourTimes) {
    // After the flow come the state while the view still asks and the state when it gives up. A
    // lone 0 means that the host already hears of a pending payment, though no button is there
    // yet.
    const std::tuple<RouteExport, QString, QString> cases[] = {
        {ZP_TOPUP, "0", "support, Nạp tiền lại, other, 0"}, {ZJ_PAYMENT, "0", "support, Hoàn thành, 0"},
        {QR_PAYMENT, "", "support, Hoàn thành, 0"},         {XQ_PAYMENT, "", "support, Trang chủ"},
        {HOME, "support, Trang chủ", "support, Trang chủ"},
    };
    answer("PENDING");
    for (const auto& [flow, meanwhile, atLast] : cases) {
        const auto before = lookUps();
        enter(flow);
        follow();
        // The look-ups are about 5 seconds apart: 19.5 seconds see three, one more second brings
        // the fourth, and the 11 after that bring none.
        wait(19.5);
        EXPECT_EQ(lookUps() - before, 3);
        EXPECT_EQ(state(), meanwhile);
        wait(1);
        EXPECT_EQ(state(), atLast);
        wait(11);
        EXPECT_EQ(lookUps() - before, 4);
    }
}

TEST_F(TransactionSucessViewTest, AFailedLookUpCostsAnAttemptAndTheNextOneSettles) {
    enter(ZP_TOPUP);
    backend().refuse("TransactionDetails", "999");
    follow();
    // The first look-up is refused within these 6 seconds. The second comes at about 10, inside
    // the next 4.5, and brings the success and its balance of 9.
    wait(6);
    answer("SUCCESS");
    wait(4.5);
    EXPECT_EQ(state(), "support, Hoàn thành, 1");
    EXPECT_EQ(completions, QList{1});
    EXPECT_EQ(heldBalance(), 9);

    enter(ZJ_PAYMENT);
    backend().refuse("TransactionDetails", "999");
    follow();
    // Four refusals use up the attempts, and the payment stays pending rather than failed.
    wait(20.5);
    EXPECT_EQ(state(), "support, Hoàn thành, 0");
}

TEST_F(TransactionSucessViewTest, WithoutATraceNumberNothingIsLookedUp) {
    auto data = transaction("PENDING");
    // There is no number to ask for, so the view gives up at once and shows the button without a
    // wait.
    data.traceID = "--";
    enter(QR_PAYMENT);
    follow(false, data);
    EXPECT_EQ(state(), "support, Hoàn thành, 0");
    wait(6);
    EXPECT_EQ(lookUps(), 0);
}

TEST_F(TransactionSucessViewTest, ATopupOnTheWayIsNotThePaymentThatTheHostWaitsFor) {
    for (const auto flow : {QR_PAYMENT, ZJ_PAYMENT})
        for (const auto& [status, expected] : {std::pair{"SUCCESS", ""}, {"FAIL", ", -1"}}) {
            enter(flow);
            answer(status);
            follow(true);
            wait(6);
            // Has no effect on such a top-up: two seconds later the button still shows no time.
            TransactionSucessView::shared()->handleCountdownTimer();
            wait(2);
            EXPECT_EQ(state(), QString("support, Hoàn thành") + expected);
            EXPECT_EQ(completions.size(), 1);
        }
}

TEST_F(TransactionSucessViewTest, APendingTopupOnTheWayLeadsBackToThePaymentWhenTheUserGoesOn) {
    auto data = transaction("PENDING");
    data.traceID = "--";
    for (const auto flow : {QR_PAYMENT, ZJ_PAYMENT, XQ_PAYMENT, HOME}) {
        enter(flow);
        follow(true, data);
        wait(10);
        EXPECT_TRUE(completions.isEmpty());
        EXPECT_EQ(state(), "support, Hoàn thành");
        // The caller is told by this press and not before. The way on is the callback's, so the
        // screen hears no "home".
        tap("Hoàn thành");
        EXPECT_EQ(completions, QList{0});
        EXPECT_EQ(screen->heard, QStringList());
    }
}

TEST_F(TransactionSucessViewTest, TheCountdownWaitsForSupportAndThenLeaves) {
    enter(QR_PAYMENT);
    showFinal(transaction("SUCCESS"));
    TransactionSucessView::shared()->configIfQR(transaction("SUCCESS"));
    // The button still shows 5 after one second, so after three it shows 3. It stays there while
    // support is open, and handleCountdownTimer goes on from 3, not from 5.
    advance(3);
    tap("Liên hệ hỗ trợ");
    advance(10);
    EXPECT_TRUE(shows("(00:03)"));
    TransactionSucessView::shared()->handleCountdownTimer();
    advance(1);
    EXPECT_TRUE(shows("(00:02)"));
    // Not quite three seconds after the countdown went on, the view hasn't left yet.
    advance(1.9);
    EXPECT_EQ(screen->heard, QStringList{"support 2612260000417"});
    advance(10);
    EXPECT_EQ(screen->heard, (QStringList{"support 2612260000417", "home"}));
}

TEST_F(TransactionSucessViewTest, AFailedTopupWaitsForTheUserAndTheNextResultStartsAnew) {
    enter(ZP_TOPUP);
    // The -1 at the end comes from this call. showFinal takes no callback, so the success that
    // follows adds nothing to completions.
    follow(false, transaction("FAIL"));
    TransactionSucessView::shared()->handleCountdownTimer();
    advance(2);
    tap("Nạp tiền lại");
    showFinal(transaction("SUCCESS"));
    EXPECT_EQ(state(), "support, Hoàn thành, 1");
    wait(6.5);
    EXPECT_EQ(screen->heard, (QStringList{"again", "home"}));
    EXPECT_EQ(completions, QList{-1});

    enter(ZP_TOPUP);
    showFinal(transaction("FAIL"));
    tap("Chọn phương thức khác");
    EXPECT_EQ(screen->heard, QStringList{"home"});
}

TEST_F(TransactionSucessViewTest, AResultThatWasLeftTouchesNoLaterFlow) {
    // The button, a broadcast notification and the closing of the screen each have to stop the
    // view from asking.
    const std::function<void()> waysOut[] = {
        [&] { tap("Trang chủ"); },
        [&] { ZPay::shared().broadcastNotification("{}"); },
        [&] { screen->dismiss(false); },
    };
    answer("SUCCESS");
    for (const auto& leave : waysOut) {
        enter(HOME);
        const auto view = TransactionSucessView::shared();
        follow();
        advance(5); // the question is out
        leave();
        advance();
        enter(ZP_TOPUP);
        // Time for the old look-up's answer and for two more rounds. The new flow must keep its
        // status 2 and its balance of 7, where the answer would have brought 1 and 9.
        wait(12);
        EXPECT_EQ(kit->flow->transactionStatus(), 2);
        EXPECT_EQ(heldBalance(), 7);
        EXPECT_EQ(screen->heard, QStringList());
        EXPECT_TRUE(completions.isEmpty());
    }
    // One for each way out, so no further look-up followed the leaving.
    EXPECT_EQ(lookUps(), 3);
}

TEST_F(TransactionSucessViewTest, AnOldTransactionIsNotThisFlows) {
    enter(ZP_TOPUP);
    screen->ownRole = BaseViewController::Role::HistoryDetail;
    // The history's view is its own, and removing it must leave the shared one as it was.
    const auto sharedView = TransactionSucessView::shared(), own = TransactionSucessView::getView();
    own->addToParentView(*screen->view(), screen, transaction("SUCCESS"));
    own->configIfHistory(transaction("SUCCESS"));
    own->handleCountdownTimer();
    advance(10);
    // No button and no status for the host, even after the countdown was asked for. The
    // transaction's 125000 doesn't replace the balance either.
    EXPECT_EQ(state(), "support");
    EXPECT_EQ(heldBalance(), 7);
    own->removeFromSuperview();
    EXPECT_EQ(TransactionSucessView::shared(), sharedView);
}

TEST_F(TransactionSucessViewTest, OnlyAnIntegerBecomesTheBalance) {
    auto data = transaction("SUCCESS");
    // The balance stays from row to row, so the texts that are refused come first and must leave
    // the 7. A space in front is enough to be refused, while 0 is taken.
    for (const auto& [text, balance] : {std::pair{"1.250 ₫", 7}, {"", 7}, {" 5", 7}, {"0", 0}, {"125000", 125000}}) {
        data.lastBalance = text;
        showFinal(data);
        EXPECT_EQ(heldBalance(), balance) << text;
    }
}

TEST_F(TransactionSucessViewTest, ShowsTheRowsInTheirOrderAndCompletesThemFromTheBill) {
    auto data = transaction("SUCCESS");
    data.originalId = "2612010000009";
    // The last field is the place, compared as a number: 2 comes before 10, equal places keep the
    // given order, and "x" goes first. The type "note" in small letters isn't shown. The bill
    // fills the empty address with Huế but doesn't replace the name An.
    data.detail = {{"Địa chỉ", "DATA", "", "10"},
                   {"Tên khách hàng", "DATA", "An", "2"},
                   {"Ẩn", "note", "x", "1"},
                   {"Lời nhắn", "NOTE", "Cảm ơn", "2"},
                   {"Kỳ", "DATA", "12", "x"}};
    showFinal(data, ResponseMyBill{.customerName = "Bình", .customerAddress = "Huế"});
    EXPECT_TRUE(texts().join('|').contains("Miễn phí|Kỳ|12|Tên khách hàng|An|Lời nhắn|Cảm ơn|Địa chỉ|Huế|Liên hệ"));
    EXPECT_EQ(kit->flow->supportRouter, "CASHIN");

    tap("2612010000009");
    EXPECT_EQ(screen->heard, QStringList{"origin 2612010000009"});
    tap(outlet("imvCopy"));
    EXPECT_EQ(UIPasteboard::string(), "2612260000417");
    EXPECT_TRUE(shows("Đã sao chép mã giao dịch"));
}

using TransactionSucessViewLooks = LooksTest<TransactionSucessViewTest>;
IN_BOTH_LANGUAGES(TransactionSucessViewLooks);

TEST_P(TransactionSucessViewLooks, EachStatus) {
    const QStringList statusColours{"on #e3f2e7", "on #f9e9ea", "on #fff5e9"};
    signIn();
    enter(ZP_TOPUP);
    auto data = transaction("SUCCESS");
    data.errMessage = "Giao dịch thành công";
    data.apiFee = "2.200\u00A0₫";
    data.originalId = "2612010000009";
    data.detail = {{"Tên khách hàng", "DATA", "NGUYEN VAN AN", "1"}, {"Lời nhắn", "NOTE", "Tiền nhà tháng 12", "2"}};
    showFinal(data);
    look("result-success", statusColours);

    data = transaction("FAIL");
    data.errMessage = "Số dư tài khoản ngân hàng không đủ để thực hiện giao dịch";
    showFinal(data);
    look("result-failure", statusColours);

    // Goes on from the failure's data, so the pending result has no detail rows either.
    data.status = "PENDING";
    data.errMessage = "Giao dịch đang được xử lý";
    follow(false, data);
    look("result-pending", statusColours);
}

}
