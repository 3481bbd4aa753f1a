/*
 * Tests the home with its tab bar: when the profile is loaded again, what the round button demands
 * of the user, how a push finds its way and how the flow ends. Most tests start the tabs for a
 * kind of user, move by tapping titles and then compare the top screen, the number of requests and
 * what the host has heard. Close reports stand in for screens that finish, and the tabs react to
 * their keys. The last test does the same with the earlier tab controller, which starts with its
 * bar hidden.
 */
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Home/Tabs/HomeZuvelaTabController.h"
#include "HomeTest.h"

namespace {

class BaseTabBarControllerTest : public HomeTest {
protected:
    void startTabs(User user = User::Verified) { startHome("ZUVELAPAY", user); }
    bool showsBar() const { return shows("Quản lý thẻ"); }
};

}

TEST_F(BaseTabBarControllerTest, OnlyComingBackToTheHomeReloadsIt) {
    for (const auto* tenant : {"ZUVELAPAY", "PELTOPAY"}) {
        startHome(tenant);
        // Starting the home loads the profile too, so the checks compare with this count and not
        // with zero.
        const auto before = sent("PROFILE");
        // The home is already in front, so this tap must not load anything. Moving between the
        // other tabs must not either.
        tapAndSettle("Trang chủ");
        for (const auto& [title, route] : {std::pair{"Lịch sử", Route::TRANSACTION_HISTORY},
                                           {"Quản lý thẻ", Route::MANAGE_LINK_BANK},
                                           {"Tài khoản", Route::ACCOUNT_MANAGER}}) {
            tapAndSettle(title);
            EXPECT_EQ(top(), screen(route));
        }
        EXPECT_EQ(sent("PROFILE"), before);
        tapAndSettle("Trang chủ");
        EXPECT_EQ(sent("PROFILE"), before + 1);

        // The avatar leads to the account tab and not to a screen above the tabs. The bar
        // therefore stays, and the next tap on the home counts as coming back: the second reload.
        tap(outlet("avatarView"));
        settle();
        EXPECT_EQ(top(), screen(Route::ACCOUNT_MANAGER));
        EXPECT_TRUE(showsBar());
        tapAndSettle("Trang chủ");
        EXPECT_EQ(sent("PROFILE"), before + 2);
    }
    EXPECT_EQ(sent("TransactionHistory"), 0);
}

TEST_F(BaseTabBarControllerTest, APaymentThroughTheRoundButtonRenewsTheBalance) {
    startTabs();
    tapEye();
    tapRoundButton();
    EXPECT_EQ(top(), screen(Route::PAYMENT));
    EXPECT_FALSE(showsBar());
    // The answer changes only while the payment is open, so the new amount can come only from a
    // request made after the report.
    backend().answer("BALANCE", {.body = R"({"resCode":"000","resData":{"balance":70000,"lock":0}})"});
    report({{"popTopHome", true}});
    EXPECT_TRUE(shows("70.000đ") && showsBar());
}

TEST_F(BaseTabBarControllerTest, TheRoundButtonSaysWhatIsMissing) {
    startTabs(User::New);
    tapRoundButton();
    EXPECT_EQ(top(), prompt);
    tapAndSettle("Định danh ngay");
    EXPECT_EQ(top(), screen(Route::START_KYC));

    startTabs(User::UnderReview);
    tapRoundButton();
    tapAndSettle("Đóng");
    EXPECT_EQ(top(), home);

    startTabs(User::WithoutBank);
    tapAndSettle("Lịch sử");
    tapRoundButton();
    EXPECT_TRUE(shows(needsBank));
    tapAndSettle("Liên kết ngay");
    EXPECT_EQ(top(), screen(Route::LINK_BANK));
    // The report of a linked bank leads straight on to the cash-in that the user was after, not
    // back to the tab.
    report({{"openCashIn", true}});
    EXPECT_EQ(top(), screen(Route::CASHIN));
}

TEST_F(BaseTabBarControllerTest, WhereverAPushFindsTheUserItsScreenOpensOnce) {
    const auto onTab = [this] { tapAndSettle("Lịch sử"); };
    const auto openSheet = [this] {
        dynamic_cast<BaseViewController&>(*getTopViewController()).showModalFuncBeingDev();
        settle();
    };
    const auto openAbove = [this] {
        WireframeService::open(Route::SUPPORT, {}, shared(dynamic_cast<BaseViewController*>(getTopViewController())));
        settle();
    };
    const auto openState = [this] { push(message("KYC_SUCCESS")); };
    const auto openPrompt = [this] {
        WireframeService::openModal(ModalServiceType::kycModal{});
        settle();
    };
    const auto openScanner = [this] { tapRoundButton(); };
    // Each entry is a list of steps run in order before the push. The empty one leaves the user on
    // the home; others combine a tab, a screen above, a sheet, a prompt or the scanner.
    const QList<QList<std::function<void()>>> ways{{},
                                                   {onTab},
                                                   {openAbove},
                                                   {onTab, openAbove},
                                                   {openSheet},
                                                   {onTab, openSheet},
                                                   {openState},
                                                   {openPrompt},
                                                   {openScanner},
                                                   {openAbove, openSheet},
                                                   {onTab, openScanner},
                                                   {openState, [this] { tapAndSettle("Trung tâm hỗ trợ"); }}};
    startTabs(User::Verified);
    for (int way = 0; const auto& steps : ways) {
        // The trace numbers the ways from 0, so a failure with 4 belongs to the lone openSheet.
        SCOPED_TRACE(way++);
        for (const auto& step : steps) step();
        push(message("MY_QR"));
        settle();
        // Both assertions end the test at once, because each way starts from the home that the one
        // before it has returned to; the tabs are started only once.
        ASSERT_EQ(top(), screen(Route::MY_QR_CODE));
        back();
        // One step back has to reach the home, so whatever lay above it was closed before the
        // pushed screen opened.
        ASSERT_EQ(top(), home);
        EXPECT_TRUE(showsBar());
        EXPECT_FALSE(isCovered());
    }
    // None of the closing on the way may reach the host as the end of the flow.
    EXPECT_EQ(hostHeard, QStringList());
}

TEST_F(BaseTabBarControllerTest, ARootThatClosesLeavesTheTabsOpen) {
    startTabs();
    tapAndSettle("Lịch sử");
    // The loading view is up when the root is asked to close. The tab stays, so the view has to
    // go, or it would cover the screen for good.
    page()->showLoading(true);
    back();
    EXPECT_EQ(top(), screen(Route::TRANSACTION_HISTORY));
    EXPECT_FALSE(isCovered());
}

TEST_F(BaseTabBarControllerTest, LeavesOnceAndItsRootsWithIt) {
    startTabs();
    // Owning pointers to both screens keep them alive after the flow has ended, so the repeated
    // calls below still reach valid objects.
    const auto first = shared(dynamic_cast<BaseViewController*>(getTopViewController()));
    tapAndSettle("Tài khoản");
    const auto account = shared(page());
    const auto before = sent("PROFILE");
    account->exitSDK();
    // The second exit and the late report after it must add nothing: the host hears one message
    // and the profile is not loaded again.
    account->exitSDK();
    first->onCloseController({});
    settle();
    EXPECT_FALSE(first->isOpen());
    EXPECT_EQ(sent("PROFILE"), before);
    EXPECT_EQ(hostHeard, left);
}

TEST_F(BaseTabBarControllerTest, AnotherLanguageBuildsItAnew) {
    startTabs();
    tapAndSettle("Tài khoản");
    ZPay::shared()->language = Language::en;
    // The language is set before this call, which builds the tabs anew. That is why the user lands
    // on the home and not on the account tab.
    page()->updateLanguage();
    settle();
    EXPECT_EQ(top(), home);
    EXPECT_TRUE(shows("Manage card"));
    EXPECT_EQ(hostHeard, QStringList());
}

TEST_F(BaseTabBarControllerTest, AnExpiredTokenOnAnotherTabEndsTheFlow) {
    startTabs();
    tapAndSettle("Lịch sử");
    page()->handlerTokenExpire();
    settle();
    EXPECT_EQ(hostHeard, expired);
}

TEST_F(BaseTabBarControllerTest, TheEarlierTabsFollowTheirMenu) {
    signIn();
    const auto tabs = open(std::make_shared<HomeZuvelaTabController>());
    settle();
    EXPECT_FALSE(showsBar());
    tabs->customTabBar->setHidden(false);
    tapAndSettle("Lịch sử");
    // The bar is 96 high and ends at the bottom of the window, so it starts at 812 - 96 = 716.
    EXPECT_EQ(tabs->customTabBar->frame(), QRectF(0, 812 - 96, 375, 96));
    EXPECT_EQ(top(), screen(Route::TRANSACTION_HISTORY));
    tap(outlet("middleMenu"));
    settle();
    EXPECT_EQ(top(), screen(Route::PAYMENT));
    // The payment opens above the tabs, so the history, item 1, stays the active one until the
    // report returns to the home.
    EXPECT_EQ(tabs->customTabBar->activeItem(), 1u);

    const auto before = sent("PROFILE");
    report({{"popTopHome", true}});
    EXPECT_EQ(top(), home);
    EXPECT_EQ(sent("PROFILE"), before + 1);
    // This report leaves the tabs open, while exitSDK closes them even with the value false.
    tabs->onCloseController({{"popTopHomeTokenExprire", true}});
    EXPECT_TRUE(tabs->isOpen());
    tabs->onCloseController({{"exitSDK", false}});
    EXPECT_FALSE(tabs->isOpen());
}
