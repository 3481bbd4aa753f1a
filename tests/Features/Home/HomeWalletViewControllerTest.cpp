/*
 * Checks the home's own behaviour: what it loads and shows, where taps and pushed messages lead,
 * and what the host hears at the end. A test usually sets the backend's answers, starts the home
 * or refreshes it, then looks at the texts, the top screen, the number of requests sent or
 * hostHeard. Answers stay in force until they are replaced or reset, so later steps of a test
 * build on earlier ones. The other features are plain pages here, so a name is enough to tell that
 * the right one opened.
 */
#include "Features/Home/Wallet/HomeWalletViewController.h"
#include "Balances.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "HomeTest.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Configuration/Settings.h"

#include <QCoreApplication>
#include <QWidget>

namespace {

using HomeWalletViewControllerTest = HomeTest;

const QString airline = "AELTRO_APP", operatorApp = "ZUVELAPAY", name = "NGUYỄN VĂN AN";
const QString notVerified = "Xác thực tài khoản", inReview = "Chờ định danh", noBank = "Chưa liên kết ngân hàng",
              noStatus = "Chưa tải được trạng thái định danh", noHistory = "Bạn chưa thực hiện giao dịch nào";

}

// --- Loading

TEST_F(HomeWalletViewControllerTest, ShowsTheOneNoticeThatFitsTheUser) {
    // Verified goes with a text that equals none of the four notices, so for that user all four
    // must be absent. The refresh makes sure that a second load with the same answers changes
    // nothing.
    const std::pair<User, QString> cases[]{{User::Verified, {}},
                                           {User::New, notVerified},
                                           {User::Rejected, notVerified},
                                           {User::UnderReview, inReview},
                                           {User::WithoutBank, noBank}};
    for (const auto& [user, expected] : cases) {
        startHome(airline, user);
        pullToRefresh();
        for (const auto& notice : {notVerified, inReview, noBank, noStatus})
            EXPECT_EQ(shows(notice), notice == expected) << int(user) << qPrintable(notice);
        EXPECT_FALSE(isCovered());
    }
}

TEST_F(HomeWalletViewControllerTest, AFailedIdentityCallSaysSoAndEndsNothing) {
    startHome(airline, User::UnderReview);
    // The status comes after a good start, so the notice of the review is already on show and has
    // to give way to the one about the failure.
    backend().answer("KYC_STATUS", {.status = 400});
    pullToRefresh();
    EXPECT_TRUE(shows(noStatus));
    EXPECT_FALSE(shows(inReview));
    EXPECT_EQ(top(), home);
}

TEST_F(HomeWalletViewControllerTest, ARefreshWithoutANetworkKeepsWhatIsShown) {
    startHome(operatorApp, User::WithoutBank);
    setOnline(false);
    pullToRefresh();
    // One tap has to be enough: a second alert would still be on top and fail the next check.
    tapAndSettle("Đóng");
    EXPECT_EQ(top(), home) << "one alert";
    EXPECT_TRUE(shows(name) && shows(noBank) && !shows(notVerified));
    EXPECT_FALSE(isCovered());
}

TEST_F(HomeWalletViewControllerTest, AFailedProfileSaysWhyAndEndsTheKitOnlyWhenThereIsNone) {
    startHome(airline);
    backend().refuse("PROFILE", "500", "Đang bảo trì");
    pullToRefresh();
    tapAndSettle("Đang bảo trì");
    tapAndSettle("Đóng");
    EXPECT_EQ(top(), home);
    EXPECT_TRUE(shows(name) && !isCovered());

    // The refusal from above is still in force. With the kept profile gone the home has nothing to
    // fall back on, so the same failure now ends the kit, and closing the notice tells the host.
    ZPay::shared()->userProfile = std::nullopt;
    pullToRefresh();
    wait(10);
    EXPECT_TRUE(shows("Dữ liệu không hợp lệ"));
    EXPECT_FALSE(shows(name));
    tapAndSettle("Đóng");
    EXPECT_EQ(hostHeard, invalid);
}

TEST_F(HomeWalletViewControllerTest, AnotherRequestsFailureDuringAPassEndsNothing) {
    for (const auto* slow : {"PROFILE", "KYC_STATUS"}) {
        startHome(airline, User::New);
        backend().refuse("BALANCE", "500");
        backend().refuse("TransactionHistory", "500");
        // The delay keeps the pass waiting for 0.3 seconds while the balance and the history fail
        // at once. Their failures thus arrive in the middle of it, first with the profile
        // outstanding and then with the identity status.
        backend().answer(slow, {.status = 500, .delay = 0.3});
        // A bare tap, not tapEye: settling here would finish the balance call before the refresh
        // begins.
        tap(outlet("eyeView"));
        pullToRefresh();
        if (shows("Đóng")) tapAndSettle("Đóng"); // what the profile's own failure says
        EXPECT_EQ(top(), home) << slow;
        EXPECT_TRUE(shows("0901234567")) << slow;
        backend().reset();
    }
}

TEST_F(HomeWalletViewControllerTest, AFailedKeyCheckShowsOneNotice) {
    startHome(airline);
    Settings::shared().publicKeyPin = "AAAA";
    // The home has loaded with the earlier pin, so the failure meets a refresh and not the start.
    // A refresh sends several requests, yet one button to close is all that may show.
    URLSession::dropAll();
    pullToRefresh();
    EXPECT_TRUE(shows("(SSL Pinning)"));
    EXPECT_EQ(texts().count("Đóng"), 1);
    tapAndSettle("Đóng");
    EXPECT_EQ(top(), home);
}

TEST_F(HomeWalletViewControllerTest, AnExpiredTokenIsReportedOnce) {
    for (const auto& tenant : {operatorApp, airline})
        for (const bool isResultCode : {true, false}) {
            // Two tenants and two kinds of expiry make four rounds. The reset clears the refusal
            // or expiry of the round before, without which the next home could not load.
            backend().reset();
            startHome(tenant);
            isResultCode ? backend().refuse("PROFILE", "401") : backend().expire("token");
            // The eye and two pulls follow without settling in between, so several calls can run
            // into the expired token together. The host must still get one answer, and no screen
            // of the kit may remain.
            tap(outlet("eyeView"));
            scroller().refreshControl()->pulled();
            pullToRefresh();
            EXPECT_FALSE(isCovered());
            wait(8);
            EXPECT_EQ(hostHeard, expired) << qPrintable(tenant) << isResultCode;
            EXPECT_EQ(top(), "");
        }
}

TEST_F(HomeWalletViewControllerTest, TheConfigurationIsAskedForOnlyWhenItsVersionChanges) {
    startHome(operatorApp);
    EXPECT_EQ(sent("APP_CONFIG"), 1);
    // The start asks once, and the new version in the profile makes the refresh ask again, which
    // gives 2. The two trips to the history and back must add nothing to that.
    backend().change("PROFILE", R"({"resData":{"masterData":{"appInfo":{"version":"2"}}}})");
    pullToRefresh();
    for (int visit = 0; visit < 2; ++visit) {
        tapAndSettle("Lịch sử");
        tapAndSettle("Trang chủ");
    }
    EXPECT_EQ(sent("APP_CONFIG"), 2);
}

TEST_F(HomeWalletViewControllerTest, WithoutAnyConfigurationItSaysSoAndLeaves) {
    // Refused before the start, as the configuration is first asked for while the kit is starting.
    backend().refuse("APP_CONFIG", "500", "Đang bảo trì");
    startHome(operatorApp);
    EXPECT_EQ(sent("APP_CONFIG"), 2) << "the start-up screen's, and one of its own";
    EXPECT_TRUE(shows("Đang bảo trì (Config)"));
    tapAndSettle("Đóng");
    EXPECT_EQ(hostHeard, left);
}

TEST_F(HomeWalletViewControllerTest, OnlyTheEyeAsksForABalanceAndNeverShowsAnUnknownOne) {
    startHome(airline);
    pullToRefresh();
    EXPECT_EQ(sent("BALANCE"), 0);
    // Four taps open and close the eye twice, so it ends closed; the one request shows that the
    // balance is kept between them.
    for (int taps = 0; taps < 4; ++taps) tapEye();
    EXPECT_EQ(sent("BALANCE"), 1);

    // Empties the kept balance, so the fifth tap, which opens the eye again, has to ask and is
    // refused. With the eye left open, the refresh asks for the balance too and shows 70000 as
    // 70.000đ.
    balances().take({});
    backend().refuse("BALANCE", "500");
    tapEye();
    EXPECT_TRUE(shows("Đang cập nhật"));
    backend().answer("BALANCE", {.body = R"({"resCode":"000","resData":{"balance":70000,"lock":0}})"});
    pullToRefresh();
    EXPECT_TRUE(shows("70.000đ"));
}

TEST_F(HomeWalletViewControllerTest, TheBonusWalletHasABoxOfItsOwn) {
    startHome(airline, User::WithBonusWallet);
    // Each box has an eye of its own. This one asks for SUB_BALANCE alone, and the single masked
    // amount left afterwards belongs to the box that was not tapped.
    tap(dynamic_cast<MaskedBalance&>(*outlet("rightWalletBox")).eyeView.get());
    settle();
    EXPECT_EQ(sent("SUB_BALANCE"), 1);
    EXPECT_EQ(sent("BALANCE"), 0);
    EXPECT_EQ(texts().count("***đ"), 1);
}

TEST_F(HomeWalletViewControllerTest, OnlyAnEmptyPageSaysThatThereAreNoTransactions) {
    startHome(airline);
    EXPECT_TRUE(shows("Nạp tiền vào ví") && !shows(noHistory));
    backend().change("TransactionHistory", R"({"resData":{"detail":[]}})");
    pullToRefresh();
    EXPECT_TRUE(!shows("Nạp tiền vào ví") && shows(noHistory));
    // A refused history is not an empty one: the notice shown a moment ago has to go, since
    // nothing is known about the transactions now.
    backend().refuse("TransactionHistory", "500");
    pullToRefresh();
    EXPECT_FALSE(shows(noHistory));
}

TEST_F(HomeWalletViewControllerTest, WelcomesOnceAndOnlyInTheOperatorsApp) {
    // The fields are tenant, user, the host's value for isFirstInitZPApp and the button of the
    // welcome. Without a button no welcome is expected, and the home must be on top at once.
    const std::tuple<QString, User, QString, QString> cases[]{{operatorApp, User::New, "11", "Định danh ngay"},
                                                              {operatorApp, User::New, "10", "Định danh ngay"},
                                                              {operatorApp, User::UnderReview, "10", "Tiếp tục"},
                                                              {operatorApp, User::Verified, "12", {}},
                                                              {"PELTOPAY", User::Verified, "10", {}}};
    for (const auto& [tenant, user, value, button] : cases) {
        this->tenant = tenant;
        backend().setUser(user);
        auto host = session();
        host.insert("isFirstInitZPApp", value);
        ZPay::shared().showZPHomeWallet(host, {});
        settle();
        if (!button.isEmpty()) tapAndSettle(button);
        // Of the two buttons one leads on to the identity prompt, the other closes the welcome and
        // leaves the home on top.
        EXPECT_EQ(top(), button == "Định danh ngay" ? prompt : home);
        if (top() == prompt) back();
        // A second load must not bring the welcome back. The back after it closes the home, so the
        // next round starts afresh.
        pullToRefresh();
        EXPECT_EQ(top(), home);
        back();
    }
}

// --- Actions

TEST_F(HomeWalletViewControllerTest, EachTapLeadsWhereTheUserMayGo) {
    using enum Route;
    using enum User;
    const auto alert = "AlertV2ViewController";
    // Every user comes with the texts to tap and the screen expected on top afterwards. Where home
    // is expected, the tap must open nothing: a new user's tap on a cash-in stays put, while a
    // user with a card alone may pay in but gets an alert on withdrawing.
    const std::tuple<User, QList<std::pair<QString, QString>>> cases[]{
        {Verified,
         {{"Nạp tiền", screen(CASHIN)},
          {"Chuyển tiền", screen(TRANSFER_MONEY)},
          {"Rút tiền", screen(CASHOUT)},
          {"Thanh toán", screen(PAYMENT)},
          {"Tiền nước", screen(BILL_WATTER)},
          {"Bảo hiểm", home},
          {"Khoản vay", home},
          {"Xem thêm", screen(TRANSACTION_HISTORY)},
          {"Nạp tiền vào ví", screen(TRANSACTION_HISTORY_INFO)}}},
        {CardOnly, {{"Nạp tiền", screen(CASHIN)}, {"Rút tiền", alert}}},
        {WithoutBank, {{noBank, screen(LINK_BANK)}, {"Thanh toán", alert}, {"Tiền nước", alert}}},
        {New, {{"Nạp tiền", home}, {"Rút tiền", home}, {"Tiền nước", home}, {notVerified, prompt}}},
        {UnderReview, {{inReview, "ModalViewController"}}},
    };
    for (const auto& [user, taps] : cases) {
        startHome(airline, user);
        for (const auto& [text, expected] : taps) {
            scrollToAndTap(text);
            EXPECT_EQ(top(), expected) << qPrintable(text);
            // Pages and the prompt are left by going back, while alerts and sheets are dismissed.
            // Either way one step must uncover the home, otherwise the tap had opened a second
            // screen.
            if (page() || top() == prompt)
                back();
            else if (top() != home)
                getTopViewController()->dismiss(false);
            settle();
            EXPECT_EQ(top(), home) << "one tap opens one screen";
        }
    }
}

TEST_F(HomeWalletViewControllerTest, NobodyUnderReviewIsAskedToVerifyBeforeThatIsKnown) {
    // Set before the start, so the home has no identity status when the round button is tapped.
    // That tap must tell of the failure and not ask the user to verify.
    backend().answer("KYC_STATUS", {.status = 500});
    startHome(operatorApp, User::UnderReview);
    tapRoundButton();
    tapAndSettle("Đóng");
    EXPECT_EQ(top(), home) << "the failure is told";
    // No refresh follows: the tap itself has to ask for the status again and, now that it is
    // known, open the sheet about the review.
    backend().answer("KYC_STATUS", {R"({"resCode":"000","resData":{"status":"REVIEW"}})"});
    tapRoundButton();
    EXPECT_EQ(top(), "ModalViewController");
    tapAndSettle("Đóng");
    EXPECT_EQ(top(), home);
}

TEST_F(HomeWalletViewControllerTest, ATransactionThatCantBeOpenedSaysWhy) {
    startHome(airline);
    backend().refuse("TransactionDetails", "500", "Đang bảo trì");
    scrollToAndTap("Nạp tiền vào ví");
    EXPECT_TRUE(shows("Đang bảo trì"));
    tapAndSettle("Đóng");
    EXPECT_EQ(top(), home);
}

TEST_F(HomeWalletViewControllerTest, ABannerLeadsOnOnceTheUserIsVerified) {
    startHome(airline, User::New);
    const auto tapBanner = [this] {
        tap(outlet("hsCycleGalleryView"));
        settle();
    };
    tapBanner();
    EXPECT_EQ(top(), home);
    backend().setUser(User::Verified);
    // The home is not started again, so the refresh is what brings it the new user status before
    // the second tap.
    pullToRefresh();
    tapBanner();
    EXPECT_EQ(top(), screen(Route::TOPUP_MOBILE));
}

TEST_F(HomeWalletViewControllerTest, ATileOfAnUnknownStatusIsInactive) {
    startHome(airline);
    // Edits the configuration that the kit holds, not the backend's. The refresh redraws the tiles
    // and leaves the edit alone, because the profile's version has not changed and so no new
    // configuration is fetched.
    ZPay::shared()->APP_CONFIG.edit([](auto& configuration) {
        for (auto& entry : *configuration->mainScreen) entry.status = "SOON";
    });
    pullToRefresh();
    EXPECT_FALSE(shows("Bảo trì"));
    scrollToAndTap("Tiền nước");
    EXPECT_EQ(top(), home);
}

TEST_F(HomeWalletViewControllerTest, AWithdrawalAsksForABankOnlyWhenThereIsNone) {
    startHome(airline);
    // Three failures of the same call are told apart. A refusal with 500 shows its text, a missing
    // network shows an alert, and 906 alone leads to the offer to link a bank.
    backend().refuse("GET_LIST_LINK_BANK_CARD", "500", "Hệ thống đang bận");
    tapAndSettle("Rút tiền");
    EXPECT_TRUE(shows("Hệ thống đang bận"));
    tapAndSettle("Đóng");

    setOnline(false);
    tapAndSettle("Rút tiền");
    tapAndSettle("Đóng");
    EXPECT_EQ(top(), home);

    setOnline(true);
    backend().refuse("GET_LIST_LINK_BANK_CARD", "906");
    tapAndSettle("Rút tiền");
    tapAndSettle("Liên kết ngay");
    EXPECT_EQ(top(), screen(Route::VIEW_DIRECT_BANK));
}

// --- Coming back, and leaving

TEST_F(HomeWalletViewControllerTest, FollowsWhatAScreenReports) {
    // The fields are what the page reports, the screen expected on top and whether the profile is
    // loaded again. For openCashIn and openQR the key is enough, even with 0 or false, whereas
    // showLinkBank goes by its value. openCashIn wins over showLinkBank, and exitSDK over
    // openCashIn. The exit has to stay last, as no home is left after it.
    const std::tuple<Dictionary, QString, bool> cases[]{
        {{}, home, true},
        {{{"topupSuccess", TransactionStatus::SUCCESS}}, home, true},
        {{{"openCashIn", 0}, {"showLinkBank", true}}, screen(Route::CASHIN), false},
        {{{"showLinkBank", true}}, screen(Route::LINK_BANK), true},
        {{{"showLinkBank", false}}, home, true},
        {{{"openQR", false}}, screen(Route::PAYMENT), false},
        {{{"unlink", QString()}}, home, true},
        {{{"popTopHome", true}, {"goToNotification", message("MY_QR")}}, screen(Route::MY_QR_CODE), true},
        {{{"exitSDK", false}, {"openCashIn", true}}, "", false},
    };
    startHome(airline);
    for (const auto& [data, expected, reloads] : cases) {
        SCOPED_TRACE(qPrintable(data.keys().join(' ')));
        // A page that the case before left open makes the next report; otherwise a new one is
        // opened. The requests are counted after that, so the difference holds just what the
        // report set off.
        if (!page()) tapAndSettle("Nạp tiền");
        const auto before = sent("PROFILE");
        report(data);
        wait(2);
        EXPECT_EQ(top(), expected);
        EXPECT_EQ(sent("PROFILE") - before, reloads ? 1 : 0);
    }
    EXPECT_EQ(hostHeard, left);
}

TEST_F(HomeWalletViewControllerTest, BackAnswersTheHostOnceAndClosesNothingOfIts) {
    const auto cart = std::make_shared<UIViewController>();
    const auto stack = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    stack->pushViewController(cart, false);
    window->setRootViewController(stack);
    tenant = airline;
    for (const bool isPending : {false, true}) {
        // Uses start and not startHome, which would empty hostHeard between the rounds. Both
        // answers are compared together at the end.
        start(RouteExport::HOME);
        ZPay::shared()->flow->isPaymentXQPending = isPending;
        // Held so that the second press still reaches a living screen after the first has closed
        // it. Four presses in two rounds must give two answers, with the host's cart on top again
        // each time.
        const auto screen = shared(dynamic_cast<BaseViewController*>(getTopViewController()));
        screen->onBackPress();
        screen->onBackPress();
        wait(3);
        EXPECT_EQ(getTopViewController(), cart.get());
    }
    EXPECT_EQ(hostHeard, QStringList({"false, 2, true, false, false, false", "false, 0, true, true, false, false"}));
}

// --- Pushed messages

TEST_F(HomeWalletViewControllerTest, OpensWhatAPushNames) {
    using enum Route;
    // An action has to match in case, so my_qr opens nothing, and a TRANS_DETAIL without a traceId
    // stays on the home. Text that is no JSON and a message for another phone both end in the
    // inbox.
    const std::pair<QString, QString> cases[]{
        {message("TRANS_DETAIL", R"({"traceId":"900005"})"), screen(TRANSACTION_HISTORY_INFO)},
        {message("TRANS_DETAIL"), home},
        {message("SUPPORT_DETAILS", R"({"ticketID":"1"})"), screen(SUPPORT_TICKET_INFO)},
        {message("LINKBANK_SUCCESS"), screen(MANAGE_LINK_BANK)},
        {message("MY_QR"), screen(MY_QR_CODE)},
        {message("my_qr"), home},
        {"no JSON", screen(NOTIFICATION)},
        {message("MY_QR", {}, "0911111111"), screen(NOTIFICATION)},
    };
    startHome(operatorApp);
    for (const auto& [payload, expected] : cases) {
        if (page()) back();
        push(payload);
        EXPECT_EQ(top(), expected) << qPrintable(payload);
    }
    // Reads the page that the last case left open, the inbox with another phone's message. The
    // cast throws if the input is no Dictionary.
    EXPECT_TRUE(std::any_cast<Dictionary>(page()->inputData).contains("errMsg"));
}

TEST_F(HomeWalletViewControllerTest, AUserUnderReviewIsNeverToldRejected) {
    startHome(operatorApp, User::UnderReview);
    // The message says that the check failed while the backend still has the user under review.
    // The backend's word counts, so the notice is the one for a check in progress.
    push(message("KYC_FAIL"));
    const auto* notice = dynamic_cast<ModalServiceType::fullModal*>(getTopViewController());
    ASSERT_TRUE(notice);
    EXPECT_EQ(notice->childView, BaseModalViewType::KYC_PROCESSING);
    tapAndSettle("Trang chủ");
    EXPECT_EQ(top(), home);
    EXPECT_EQ(ZPay::shared()->flow->supportRouter, "OTHER");
}

TEST_F(HomeWalletViewControllerTest, TheMessageThatTheHostOpenedItWithIsShownOnce) {
    startHome(airline, User::Verified, {{"payload", message("MY_QR")}});
    EXPECT_EQ(top(), screen(Route::MY_QR_CODE));
    // Going back must end at the home. If the payload were kept after its first use, the page
    // would open again.
    back();
    EXPECT_EQ(top(), home);
    // This payload has an action but no phone, and opens the inbox instead of the page that the
    // action names.
    startHome(airline, User::Verified, {{"payload", QString(R"({"action":"MY_QR"})")}});
    EXPECT_EQ(top(), screen(Route::NOTIFICATION));
}

TEST_F(HomeWalletViewControllerTest, OutsideTheHomeFlowsAPushOnlyEndsTheKit) {
    startHome(operatorApp);
    // Changed while the home is open, so the push meets a flow that is not the home's. It must
    // close the kit without asking for the transaction.
    ZPay::shared()->flow->exportRouter = RouteExport::XQ_PAYMENT;
    push(message("TRANS_DETAIL", R"({"traceId":"900005"})"));
    EXPECT_EQ(top(), "");
    EXPECT_EQ(sent("TransactionDetails"), 0);
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, false, true"});
}

TEST_F(HomeWalletViewControllerTest, PaintsNothingBetweenTheCarouselsSteps) {
    struct : QObject {
        bool eventFilter(QObject*, QEvent* event) override {
            // Installed on the application, the filter sees the events of every object in it.
            // Returning false lets them go on to their receivers, so watching does not alter the
            // painting.
            hasPainted |= event->type() == QEvent::Paint;
            return false;
        }
        bool hasPainted = false;
    } watch;
    const std::unique_ptr<QWidget> widget(window->widget());
    widget->show();
    startHome(operatorApp);
    // Lets the first drawing of the home pass before the watch begins.
    wait(1);
    QCoreApplication::instance()->installEventFilter(&watch);
    QString frames; // a sign for each tenth of a second
    // Ninety steps of 0.1 cover nine seconds. The pattern needs at least 20 blanks, thus two
    // seconds of rest, on both sides of one unbroken stretch of painting, so 43 signs at the
    // least. A stray repaint halfway through a rest of 31 leaves two runs of 15, too short to
    // match.
    for (int step = 0; step < 90; ++step) {
        wait(0.1);
        // Qt queues repaints as events, so the queue is emptied within each step to count a paint
        // in the tenth it belongs to.
        QCoreApplication::processEvents();
        frames += std::exchange(watch.hasPainted, false) ? '#' : ' ';
    }
    // From one step to the next: one stretch of painting, then rest.
    EXPECT_TRUE(frames.contains(QRegularExpression("# {20,}#+ {20,}#"))) << qPrintable(frames);
}
