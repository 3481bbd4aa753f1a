/*
 * Follows a bank's web page from its opening to the result, first for payments and then for
 * linking a bank. Each way of leaving it, be it the bank's redirect, a failed load or back on a
 * touched page, has to end in one status check, whose answer decides the result. BankPageTest
 * makes its page with a real payment request, while CardLinkTest reaches it through the list of
 * banks. lookUps() counts the status requests, reports holds what the opener was told and
 * hostHeard what the host app was told. Backend answers have to be changed before the lookup that
 * should see them.
 */
#include "Features/CardLinking/AddLinkBankWebNormalViewController.h"
#include "Balances.h"
#include "Features/CardLinking/Texts.h"
#include "Support/WebPagePicture.h"

#include "Backend/Services/PaymentService.h"
#include "CardLinkingTest.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/Results/StatusTheme.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIApplication.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using enum WebviewTransactionType;

class BankPageTest : public CardLinkingTest {
protected:
    // Pays from the card up to its bank's page.
    ResponseLinkComesticBank pageFor(qint64 amount) {
        // Signs in only if nobody is, so that a user set by a test stays for the next page.
        if (!ZPay::shared()->userProfile) signIn();
        MerchantPayment::RequestPaymentWithBank request{{.amount = amount}};
        request.method.bank.bankId = "APB";
        ResponseLinkComesticBank page;
        const auto model = std::make_shared<BaseViewModel>();
        // The payment answers with an authCode, the PIN's proof confirms it, and the answer to
        // that holds the bank's page. The callbacks write into locals by reference, so settle()
        // must come before the return.
        ApiService::MERCHANT_PAYMENT_WITH_BANK(request).requestRawBody([&](const auto& body, const auto&) {
            const auto authCode = ::text(*JSON::parse(body->toUtf8()), "resData.authCode");
            model->confirmTransactionPasscode(authCode, model->proofOf("123456").value(),
                                              [&](const auto& answer) { page = std::get<::BankPage>(answer).page; });
        });
        settle();
        return page;
    }
    // Inside this method, reports is the parameter and hides the fixture's list of the same name.
    // It makes the opener hear the outcome in place of a result screen.
    void openPage(qint64 amount, WebviewTransactionType type = topup, bool reports = false) {
        openRoute(
            Route::LINK_WEB_BANK,
            AddLinkBankWebData{.data = pageFor(amount), .isNotiTopupSuccess = reports, .webviewTransactionType = type});
    }
    // Valid only while the bank's page is on top; with another screen there the cast throws.
    static AddLinkBankWebNormalViewController& screen() {
        return dynamic_cast<AddLinkBankWebNormalViewController&>(top());
    }
};

TEST_F(BankPageTest, APaymentIsConfirmedOrCancelledAtTheBank) {
    for (const auto& [button, status] :
         {std::pair{"confirm", "Giao dịch thành công"}, {"cancel", "huỷ tại ngân hàng"}}) {
        // Starts the second round afresh, so that its single lookup isn't added to that of the
        // first.
        backend().reset();
        openPage(50000);
        EXPECT_TRUE(shows(String::xac_nhan_nap_tien()));
        answerBank(button);
        EXPECT_TRUE(shows(status)) << texts().join('|').toStdString();
        EXPECT_EQ(lookUps(), 1);
        EXPECT_FALSE(isCovered());
        tapAndSettle(String::trang_chu());
        EXPECT_EQ(value<bool>(reports.takeLast(), "popTopHome"), true);
    }
}

TEST_F(BankPageTest, AnOpenerThatAsksForItHearsTheEndInPlaceOfAResult) {
    // The amount decides the outcome: 50,000 and 50,004 succeed, 50,003 fails.
    const std::pair<qint64, TransactionStatus> cases[]{
        {50000, TransactionStatus::SUCCESS}, {50003, TransactionStatus::FAIL}, {50004, TransactionStatus::SUCCESS}};
    for (const auto& [amount, status] : cases) {
        balances().take(7);
        backend().change("TransactionDetails", amount == 50000 ? R"({"resData":{"lastBalance":"n/a"}})" : "{}");
        openPage(amount, topup, true);
        answerBank("confirm");
        wait(11);
        ASSERT_EQ(reports.size(), 1) << amount;
        EXPECT_EQ(value<TransactionStatus>(reports.takeLast(), "topupSuccess"), status);
        // The held balance starts at 7 and changes only on a success with a readable balance. The
        // first case succeeds with "n/a" and the second fails, so both keep 7; the third takes
        // over 5,000,000.
        EXPECT_EQ(heldBalance(), amount == 50004 ? 5000000 : 7);
        EXPECT_EQ(topScreen(), "");
    }
}

TEST_F(BankPageTest, AWrongChecksumShowsAFailureAndAsksNobody) {
    auto page = pageFor(50000);
    // A single added space is enough for the form to no longer match its checksum.
    page.htmlForm->append(' ');
    openRoute(Route::LINK_WEB_BANK, AddLinkBankWebData{.data = page, .webviewTransactionType = topup});
    EXPECT_TRUE(shows(String::da_co_loi_xay_ra_vui_long_thu_lai_sau()));
    // The page was never shown to the bank, so there is no status to ask for.
    EXPECT_EQ(lookUps(), 0);

    openRoute(Route::LINK_WEB_BANK,
              AddLinkBankWebData{.data = page, .isNotiTopupSuccess = true, .webviewTransactionType = topup});
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(std::any_cast<TransactionStatus>(reports[0]["topupSuccess"]), TransactionStatus::FAIL);
}

TEST_F(BankPageTest, ABankThatCannotBeReachedEndsInTheStatusCheck) {
    backend().answer("/bank/page", {.isCut = true});
    openPage(50000);
    // The web engine reports the cut connection in its own time, so this waits up to six times
    // over and stops at the first lookup.
    for (int wait = 0; wait < 6 && lookUps() == 0; ++wait) waitUntil([&] { return lookUps() > 0; });
    settle();
    EXPECT_TRUE(shows("đang được xử lý")) << texts().join('|').toStdString();
    EXPECT_FALSE(isCovered());
}

TEST_F(BankPageTest, BackIsNothingDoneOnlyOnAPageThatNobodyTouched) {
    openPage(50000);
    awaitBankPage(*this);
    back();
    // An empty report tells the opener that nothing happened.
    EXPECT_TRUE(reports.takeLast().empty());
    EXPECT_EQ(lookUps(), 0);

    openPage(50000);
    QString called;
    // Catches the phone link that the page opens. The former opener is put back below, because the
    // application object is shared with other tests.
    const auto opener = std::exchange(UIApplication::shared().opener, [&](const URL& url) { called = url.scheme(); });
    awaitBankPage(*this)->evaluateJavaScript("document.getElementById('hotline').click()");
    EXPECT_TRUE(waitUntil([&] { return !called.isEmpty(); }));
    UIApplication::shared().opener = opener;
    // From here on the bank may have acted, so back has to ask for the status and not just leave.
    touchBankPage();
    // Two quick presses still make one lookup.
    tap(outlet("backView"), 2);
    settle();
    EXPECT_EQ(topScreen(), pageScreen);
    EXPECT_TRUE(shows("đang được xử lý")) << texts().join('|').toStdString();
    EXPECT_EQ(lookUps(), 1);
}

// Its opener would offer the payment anew.
TEST_F(BankPageTest, OnceTheBankMayHaveDecidedBackWaitsForTheStatus) {
    // Three ways in which the page can end: a press on back, the redirect to the done address, and
    // a failed load. After each of them a further back must not reach the opener with an empty
    // report.
    const std::function<void(WKWebView&)> ends[]{
        [](auto&) { screen().onBackPress(); },
        [](auto& page) { screen().webViewDecidePolicyFor(&page, URL("https://bank.example/done")); },
        [](auto& page) { screen().webViewDidFail(&page); },
    };
    for (const auto& end : ends) {
        openPage(50000);
        const auto page = awaitBankPage(*this);
        touchBankPage();
        end(*page);
        back(); // in the same turn of a busy app, or where a lost network has taken the cover away
        EXPECT_TRUE(reports.isEmpty());
        EXPECT_TRUE(shows("đang được xử lý")) << texts().join('|').toStdString();
        tapAndSettle(String::trang_chu());
        reports.clear();
    }
}

TEST_F(BankPageTest, ABanksCookiesGoWithTheirUser) {
    QStringList cookies;
    const auto opener =
        std::exchange(UIApplication::shared().opener, [&](const URL& url) { cookies.append(url.absoluteString()); });
    const auto visit = [&] {
        openPage(50000);
        // Sends the page's cookies out as the address of a phone link, where the opener records
        // them, and then sets a cookie for the next visit to find.
        awaitBankPage(*this)->evaluateJavaScript("location = 'tel:' + document.cookie; document.cookie = '7'");
        // Fixed before the waiting lets the script's link arrive, so it counts exactly one more
        // visit.
        const auto visits = cookies.size() + 1;
        EXPECT_TRUE(waitUntil([&] { return cookies.size() == visits; }));
        back();
    };
    visit();
    visit();
    // Signs in again with copies of the session that differ in the phone number, which is enough
    // to count as another user.
    UserSession user = *ZPay::shared().operator->();
    for (const auto* phone : {"0912345678", "0901234567"}) {
        user.phone = phone;
        ZPay::shared()->signIn(user);
    }
    visit();
    // The first visit finds no cookie, the second finds the 7 left by the first, and the third,
    // after the change of user, none again.
    EXPECT_EQ(cookies, (QStringList{"tel:", "tel:7", "tel:"}));
    UIApplication::shared().opener = opener;
}

TEST_F(BankPageTest, OnlyTheFirstRedirectCountsAndNoNetworkMeansPending) {
    openPage(50000, topup, true); // whose opener would hear of a failure at once
    const auto page = awaitBankPage(*this);
    const auto policy = [&](const char* address) { return screen().webViewDecidePolicyFor(page.get(), URL(address)); };
    // The done address inside a query doesn't count, nor does its path in upper case; both pages
    // load as usual.
    EXPECT_EQ(policy("https://a.example/?next=https://bank.example/done"), WKNavigationActionPolicy::Allow);
    EXPECT_EQ(policy("https://bank.example/DONE"), WKNavigationActionPolicy::Allow);

    backend().refuse("TransactionDetails", "906");
    EXPECT_EQ(policy("https://bank.example/done?a"), WKNavigationActionPolicy::Cancel);
    // A repeated redirect is cancelled too, but starts no second check. The load events after it
    // must neither ask again nor take the cover away while the first answer is outstanding.
    EXPECT_EQ(policy("https://bank.example/done?b"), WKNavigationActionPolicy::Cancel);
    screen().webViewDidFail(page.get());
    screen().webViewDidFinish(page.get());
    advance();
    EXPECT_TRUE(isCovered());
    settle();
    EXPECT_EQ(lookUps(), 1);
    EXPECT_TRUE(shows(String::giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut()));
    back();

    openPage(50000);
    const auto second = awaitBankPage(*this);
    // Keeps the screen alive for the calls below, even once a result has taken its place.
    const auto shown = shared(&screen());
    setOnline(false);
    shown->webViewDidFail(second.get());
    settle();
    EXPECT_TRUE(shows(String::giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut()));
    EXPECT_FALSE(shows("--")) << "without its number it can't be followed";
    EXPECT_FALSE(isCovered());
}

TEST_F(BankPageTest, ATicketThatIsPaidIsASuccessAlsoWhenItsCardWasSavedBefore) {
    int posted = 0;
    const auto observer = std::make_shared<int>();
    NotificationCenter::defaultCenter().addObserver(
        observer, [&](const Notification&) { ++posted; }, NSNotificationName::resultNapas);
    // The same code that makes a link fail, because the card was saved before, must not spoil a
    // payment that went through.
    backend().change("TransactionDetails", R"({"resData":{"bankData":{"resCode":"181"}}})");
    openPage(50000, paymentXQ);
    EXPECT_TRUE(shows(String::xac_nhan_thanh_toan()));
    answerBank("confirm");
    EXPECT_EQ(posted, 1);
    // The pointer form of any_cast gives null for another type, so the assertion can report that
    // before the status is read.
    const auto* result = std::any_cast<StatusTheme>(&dynamic_cast<ScreenInput&>(*getTopViewController()).inputData);
    ASSERT_TRUE(result);
    EXPECT_EQ(result->status, StatusTransaction::SUCCESS);
}

TEST_F(BankPageTest, TheWayBackFromSupportKeepsThePage) {
    openPage(50000);
    // A report without a pending payment leaves the page where it is; with one, it is passed on to
    // the opener.
    screen().onCloseController({{"popTopHome", false}});
    settle();
    EXPECT_EQ(topScreen(), pageScreen);
    screen().onCloseController({{"popTopHome", false}, {"paymentXQPending", true}});
    settle();
    ASSERT_EQ(reports.size(), 1);
    EXPECT_TRUE(reports[0].contains("paymentXQPending"));
}

TEST_F(BankPageTest, AnAnswerAfterBackOrAPushShowsNothing) {
    for (const bool isPushed : {false, true}) {
        openPage(50000);
        const auto page = awaitBankPage(*this);
        // Holds on to the screen after it has been left, so that the late answer still finds it
        // and could do harm.
        const auto shown = shared(&screen());
        shown->webViewDidFail(page.get());
        isPushed ? push(R"({"id":"1"})") : back();
        wait(2);
        EXPECT_EQ(topScreen(), "") << isPushed;
        // Leaving makes one report, and the late answer adds none.
        EXPECT_EQ(reports.size(), 1) << isPushed;
        reports.clear();
    }
}

// --- Linking

class CardLinkTest : public CardLinkingTest {
protected:
    // Stops at the bank's page, so that the test chooses how the bank answers.
    void linkUpToTheBank(RouteExport flow = RouteExport::ZP_LINKBANK) {
        start(flow, {{"amount", 100000}});
        tapAndSettle("Hạ Long");
    }
    // Puts the status between two pieces of JSON: PENDING gives {"resData":{"status":"PENDING"}}.
    // It may be called again in the middle of a test to change what the next lookup sees.
    void changeStatus(const QByteArray& status) {
        backend().change("TransactionDetails", R"({"resData":{"status":")" + status + R"("}})");
    }
};

TEST_F(CardLinkTest, TheHostHearsOfALinkAfterTheCountdown) {
    linkUpToTheBank();
    EXPECT_TRUE(shows("Liên kết Hạ Long"));
    answerBank("confirm");
    EXPECT_TRUE(shows("Liên kết thành công"));
    // Dropped after a link, so that the next visit fetches a list that includes the new bank.
    EXPECT_FALSE(ZPay::shared()->LINKED_BANK);

    tapAndSettle("Liên hệ hỗ trợ");
    // Longer than the 8 seconds that suffice after coming back, so a countdown still running would
    // have ended here.
    wait(10);
    EXPECT_EQ(hostHeard, QStringList()) << "support stops the countdown";
    back();
    wait(8);
    // The second value tells the outcome of the link: 1 for a success here, and in the tests below
    // -1 for a failure and 0 for one still pending.
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false, false"});

    start(RouteExport::ZP_LINKBANK);
    EXPECT_FALSE(shows("Hạ Long"));
    EXPECT_EQ(ZPay::shared()->LINKED_BANK->cardList.last().bankShortName, "Hạ Long");
}

TEST_F(CardLinkTest, ACancelledLinkCanBeTriedAgainOrLeft) {
    linkUpToTheBank();
    answerBank("cancel");
    tapAndSettle("Liên kết lại");
    EXPECT_EQ(topScreen(), listScreen);
    tapAndSettle("Hạ Long");
    answerBank("cancel");
    tapAndSettle("Chọn phương thức khác");
    EXPECT_EQ(hostHeard, QStringList{"false, -1, false, true, false, false"});
}

TEST_F(CardLinkTest, APendingLinkIsNotToldAsFailedBecauseTheNextWasRefused) {
    changeStatus("PENDING");
    linkUpToTheBank();
    touchBankPage();
    back();
    // Long enough for the repeated queries to run out, which is when the button to link again
    // appears.
    wait(40);
    tapAndSettle("Liên kết lại");
    changeStatus("FAIL");
    tapAndSettle("Trường Sơn");
    answerBank("cancel");
    tapAndSettle("Chọn phương thức khác");
    // The first link may still succeed, so the host hears 0 for pending and not the -1 of the
    // refused second one.
    EXPECT_EQ(hostHeard, QStringList{"false, 0, false, true, false, false"});
}

TEST_F(CardLinkTest, ACardThatWasSavedBeforeIsNoNewLink) {
    backend().change("TransactionDetails", R"({"resData":{"bankData":{"resCode":"181","resMessage":""}}})");
    linkUpToTheBank();
    answerBank("confirm");
    // Although the bank confirmed, the code 181 turns this into an error, and linking again isn't
    // offered.
    EXPECT_TRUE(shows(StringVi::link_bank_existed_error));
    EXPECT_FALSE(shows("Liên kết lại"));
}

TEST_F(CardLinkTest, ATopupWithoutABankLinksOneAndEnds) {
    backend().setUser(User::WithoutBank);
    start(RouteExport::ZP_TOPUP, {{"amount", 100000}});
    tapAndSettle("Thêm thẻ/tài khoản");
    tapAndSettle("Hạ Long");
    answerBank("confirm");
    tapAndSettle(String::hoan_thanh());
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, false, false"});
}

TEST_F(CardLinkTest, ALinkForAPaymentReturnsByItself) {
    openRoute(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}});
    tapAndSettle("Hạ Long");
    answerBank("confirm");
    EXPECT_FALSE(shows(String::trang_chu()));
    EXPECT_TRUE(reports.isEmpty());
    // The success screen has no button for home and goes back by itself within these seconds.
    wait(4);
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<bool>(reports[0], "linkBankSuccess"), true);
}

TEST_F(CardLinkTest, TheQrFlowLinksABankAndGoesOnToTheScanner) {
    backend().setUser(User::WithoutBank);
    start(RouteExport::QR_PAYMENT);
    tapAndSettle("Liên kết ngay");
    tapAndSettle("Hạ Long");
    answerBank("confirm");
    wait(4);
    settle();
    EXPECT_EQ(topScreen(), "QRViewController");
    EXPECT_EQ(hostHeard, QStringList());
}

TEST_F(CardLinkTest, APushOnAPendingLinkEndsTheFlowAndItsQueries) {
    changeStatus("PENDING");
    linkUpToTheBank();
    answerBank("confirm");
    // The push arrives while the status is still pending and the next query is due.
    push(R"({"id":"1"})");
    // Far longer than the gap between queries, so a count that stays at 1 shows that they have
    // stopped.
    wait(30);
    EXPECT_EQ(lookUps(), 1);
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, false, true"});
}

TEST_F(CardLinkTest, AtHomeALinkLeadsOnToATopup) {
    openRoute(Route::LINK_BANK);
    tapAndSettle("Hạ Long");
    answerBank("confirm");
    tapAndSettle(StringVi::topupToPayTitle);
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<bool>(reports[0], "openCashIn"), true);
}

TEST_F(CardLinkTest, ATopupAfterALinkFromTheListOfCardsComesBackToThatList) {
    openRoute(Route::MANAGE_LINK_BANK);
    tapAndSettle("Liên kết tài khoản ngân hàng");
    tapAndSettle("Hạ Long");
    answerBank("confirm");
    tapAndSettle(StringVi::topupToPayTitle);
    settle();
    EXPECT_EQ(topScreen(), "TopupViewController");
    // Back skips the result of the link and returns to the list of cards, which by then shows the
    // new bank.
    back();
    EXPECT_EQ(topScreen(), "ManageLinkedBankVC");
    EXPECT_TRUE(shows("Hạ Long"));
}

TEST_F(CardLinkTest, APendingLinkSucceedsAtTheThirdQuery) {
    changeStatus("PENDING");
    linkUpToTheBank();
    answerBank("confirm");
    wait(10);
    // One query at once and two more within ten seconds, which is about one every five. The
    // changed status is therefore seen within the next five seconds.
    EXPECT_EQ(lookUps(), 3);
    EXPECT_FALSE(shows("Chọn phương thức khác"));
    changeStatus("SUCCESS");
    wait(5);
    EXPECT_TRUE(shows("Liên kết thành công"));
}

TEST_F(CardLinkTest, APendingLinkIsAskedForFiveTimes) {
    changeStatus("PENDING");
    linkUpToTheBank();
    answerBank("confirm");
    wait(40);
    // The first query and five repeats, after which the result offers to link again and the host
    // is told that the link is pending.
    EXPECT_EQ(lookUps(), 1 + 5);
    EXPECT_TRUE(shows("Liên kết lại"));
    tapAndSettle("Chọn phương thức khác");
    EXPECT_EQ(hostHeard, QStringList{"false, 0, false, true, false, false"});
}

TEST_F(CardLinkTest, LeavingAPendingLinkEndsItsQueries) {
    changeStatus("PENDING");
    openRoute(Route::LINK_BANK);
    tapAndSettle("Hạ Long");
    answerBank("confirm");
    // Keeps the result screen alive after it is left. The queries must then end because of the
    // leaving, and not because the object is gone.
    const auto page = shared(&top());
    tapAndSettle(String::trang_chu());
    wait(30);
    EXPECT_EQ(lookUps(), 1);
}

using CardLinkLooks = LooksTest<CardLinkTest>;
IN_BOTH_LANGUAGES(CardLinkLooks);

TEST_P(CardLinkLooks, TheBanksPage) {
    drawWebPage(*this, QString("link-page-") + rawValue(language), "#1B4F9C", [this] {
        openRoute(Route::LINK_BANK);
        tapAndSettle("Hạ Long");
        awaitBankPage(*this);
        settle();
    });
}

TEST_P(CardLinkLooks, Results) {
    const QStringList givenColours{"#ee3124", "#ec1c2e", "#f7941d"};
    openRoute(Route::LINK_BANK);
    tapAndSettle("Hạ Long");
    answerBank("cancel");
    look("link-failed", givenColours);

    tapAndSettle(String::reLinkBank());
    tapAndSettle("Hạ Long");
    // A refused status request tells nothing about the link, so the result is drawn as pending and
    // not as failed.
    backend().refuse("TransactionDetails", "906");
    answerBank("confirm");
    look("link-pending", givenColours);
    backend().answer("TransactionDetails",
                     {.body = R"({"resCode":"000","resData":{"traceId":"1","fee":"","resCode":"000",
        "date":"09h30 - 21/03/2024","status":"SUCCESS","serviceCode":"CASHIN","type":"IN","title":"","amt":""}})"});
    // Just over the five seconds between queries, so the next one brings the success.
    wait(6);
    look("link-success", givenColours);
}

}
