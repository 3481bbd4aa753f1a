/*
 * Tests what a user meets before the home: activating or migrating a wallet, the prompt to verify
 * one's identity, signing in and the terms. The tests set the backend's answer first, start the
 * flow or open the screen, tap through it and then check the top screen, the requests sent and
 * what the host or the opener was told. One test uses the sign-in model without a screen and reads
 * the challenge it leaves in ZPay::shared(). A common thread is that a refusal or a lost network
 * must leave a way on or back.
 */
#include "Features/Home/Activation/WelcomeView.h"
#include "Features/Home/SignedOut/SignInViewModel.h"
#include "HomeTest.h"
#include "Supports/Configuration/Settings.h"

namespace {

using NotLinkedWalletViewControllerTest = HomeTest;
using AlertNeedKycViewControllerTest = HomeTest;
using HomeNotLoginViewControllerTest = HomeTest;
using SignInViewModelTest = HomeTest;
using WelcomeViewTest = HomeTest;

const QString activation = "NotLinkedWalletViewController", activate = "Liên kết Ví để thanh toán";

}

TEST_F(NotLinkedWalletViewControllerTest, OnlyAnAnswerActivatesTheWallet) {
    startHome("AELTRO_APP", User::NotActivated);
    setOnline(false);
    tapAndSettle(activate);
    tapAndSettle("Đóng");
    // Closing a single alert has to uncover the activation again. A second one would still be on
    // top.
    EXPECT_EQ(top(), activation) << "one alert";

    setOnline(true);
    tapAndSettle(activate);
    settle();
    EXPECT_EQ(top(), home);
    // The attempt without a network does not count, so only the second tap has reached the
    // backend.
    EXPECT_EQ(sent("UPDATE_LINK_AELTRO"), 1);
    back();
    EXPECT_EQ(hostHeard, QStringList{"false, 2, true, false, false, false"});
}

TEST_F(NotLinkedWalletViewControllerTest, ARefusalSaysWhyAndBackLeavesTheKit) {
    startHome("ZUVELAJOY", User::NotActivated);
    backend().refuse("UPDATE_ACTIVE_WALLET_ZJOY", "500", "Thử lại sau");
    tapAndSettle(activate);
    EXPECT_TRUE(shows("Thử lại sau"));
    tapAndSettle("Đóng");
    // After the refusal the activation is still in front, so one step back is enough to leave.
    back();
    EXPECT_EQ(hostHeard, left);
}

TEST_F(NotLinkedWalletViewControllerTest, TheTextsFollowThePage) {
    startHome("AELTRO_APP", User::NotActivated);
    auto& pager = dynamic_cast<UIScrollView&>(*outlet("pagerScrollView"));
    // The pages go from last to first, so the texts must also follow a move backwards, and the
    // first page's text has to return after the others.
    for (const auto& [page, text] : {std::pair{2, "Đặt vé máy bay"}, {1, "Nạp và rút tiền"}, {0, "Tận hưởng nhiều"}}) {
        pager.setContentOffset({pager.frame().width() * page, 0});
        EXPECT_TRUE(shows(text)) << text;
    }
}

TEST_F(NotLinkedWalletViewControllerTest, AnAccountWithTheAirlineIsMigrated) {
    tenant = "AELTRO_WEB";
    openRoute(Route::WELCOME_ZP, Dictionary{{"migrateNimbrel", true}});
    EXPECT_TRUE(shows("Aeltro Nimbrel"));
    tapAndSettle("Tiếp tục");
    EXPECT_EQ(sent("UPDATE_MIGRATE_AELTRO"), 1);
    // Asserted, because the next line reads the first report and needs it to exist.
    ASSERT_EQ(reports.size(), 1);
    EXPECT_FALSE(std::any_cast<bool>(reports[0]["onBackPress"]));
}

TEST_F(AlertNeedKycViewControllerTest, InTheQRFlowBackOrAPushLeavesTheKitOnce) {
    backend().setUser(User::New);
    start(RouteExport::QR_PAYMENT);
    ASSERT_EQ(top(), prompt);
    back();
    start(RouteExport::QR_PAYMENT);
    push("{}");
    // The kit was started twice, and the host has heard exactly two messages. The one for the push
    // differs from the one for going back, so neither way out may report twice.
    EXPECT_EQ(hostHeard, left + QStringList{"false, 2, false, false, false, true"});
}

TEST_F(HomeNotLoginViewControllerTest, ThereIsAlwaysAWayBack) {
    signIn();
    // Each case holds a phone number, the answer to the account check and the text expected. An
    // empty text stands for a page that shows its title and nothing else.
    const std::tuple<QString, QByteArray, QString> cases[]{
        {"", "{}", "Truyền vào số điện thoại để tiếp tục"},
        {"0901234567", R"({"resData":{"keycloak":true}})", "Đăng nhập để sử dụng ví"},
        {"0901234567", R"({"resData":{"keycloak":false}})", {}},
        {"0901234567", R"({"resCode":"500","errMessage":"Thử lại sau","resData":null})", "Thử lại sau"},
    };
    for (const auto& [phone, answer, text] : cases) {
        backend().change("CHECK_ACCOUNT", answer);
        ZPay::shared()->showAutoPhone(phone, "");
        settle();
        EXPECT_TRUE(text.isEmpty() ? texts() == QStringList{"Ví thanh toán"} : shows(text)) << qPrintable(text);
        // An alert would lie over the way back, so it is closed first if the case has brought one.
        if (shows("Đóng")) tapAndSettle("Đóng");
        tap(outlet("backView"));
        settle();
        EXPECT_EQ(top(), "");
    }
}

TEST_F(SignInViewModelTest, KeepsAChallengeAlsoFromARefusal) {
    signIn();
    SignInViewModel model;
    // A reference to the shared value, so each check in the loop reads what the latest request has
    // left there.
    const auto& kept = ZPay::shared()->TempRequestForgotPasscode;
    // The order matters. The refusal without data has to clear the challenge of the first case, so
    // the one found after the third can only come from that refusal's own data.
    const std::pair<QByteArray, bool> cases[]{
        {R"({"resCode":"000","resData":{"authCode":"a","authMode":"OTP"}})", true},
        {R"({"resCode":"500"})", false},
        {R"({"resCode":"100","resData":{"authCode":"a","authMode":"OTP"}})", true}};
    for (const auto& [answer, isKept] : cases) {
        backend().answer("LOGIN_REQUEST_OTP", {.body = answer});
        model.requestLoginOTP("0901234567", [](const auto&, const auto&) {});
        settle();
        EXPECT_EQ(kept.has_value(), isKept) << answer.data();
    }
    bool isSignedIn = false;
    model.signIn("0901234567", "secret", [&](const auto& login, const auto&) { isSignedIn = login.has_value(); });
    settle();
    EXPECT_TRUE(isSignedIn);
}

TEST_F(WelcomeViewTest, OnlyTheLinkInItsSentenceOpensTheTerms) {
    Settings::shared().homePage.clear(); // nothing to load
    loadView<WelcomeView>()->addToParentView(*window->rootViewController()->view(), {});
    auto& sentence = dynamic_cast<UILabel&>(*withText("Điều khoản và Điều kiện"));
    // Searches the label in steps of 4 across and 2 down for a point on the third character of the
    // words, which keeps the tap off their edge. The point is then converted to the window, since
    // touches are given in its coordinates.
    const auto tapOn = [&](const QString& words) {
        QPointF point;
        for (int y = 0; y < sentence.frame().height(); y += 2)
            for (int x = 0; x < sentence.frame().width(); x += 4)
                if (sentence.characterAt(QPointF(x, y)) == sentence.text().indexOf(words) + 2)
                    point = sentence.convert(QPointF(x, y), nullptr);
        window->touchBegan(point);
        window->touchEnded(point);
        settle();
    };
    // The plain words come first, while no screen is open, so an unwanted opening shows at once.
    tapOn("Bằng việc");
    EXPECT_EQ(top(), "");
    tapOn("Điều khoản");
    EXPECT_EQ(top(), "TermAndConditionViewController");
    tap(outlet("btnClose"));
    settle();
    EXPECT_EQ(top(), "");
}
