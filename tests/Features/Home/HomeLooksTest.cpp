/*
 * Brings the home into one state after another and gives every state a picture under its own name,
 * through look or draw. Where startHome is used it ends the flow before, so one test can take
 * several pictures in a row. Backend answers are changed before the start if the first load is to
 * meet them, and before pullToRefresh if a loaded home is. The welcome, the earlier tabs and the
 * signed-out views are opened by other ways in.
 */
#include "Features/Bases/Sheets/NoticeSheet.h"
#include "Features/Home/Activation/WelcomeView.h"
#include "Features/Home/SignedOut/TokenInvalidView.h"
#include "Features/Home/Tabs/HomeZuvelaTabController.h"
#include "Features/Home/Texts.h"
#include "HomeTest.h"
#include "Support/LooksTest.h"
#include "Support/WebPagePicture.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class HomeLooks : public LooksTest<HomeTest> {
protected:
    // The colours of an idle tab, of a transaction's state and of the tenants are given.
    void look(const QString& name) {
        // The qualifier is needed: this look hides the inherited one, so an unqualified call with
        // two arguments would not compile.
        LooksTest::look(name, {"#b8b6be", "#ee3124", "#ef4872", "#597ef7", "#4dd077", "#fdb441", "#e1484d"});
    }
};
IN_BOTH_LANGUAGES(HomeLooks);

}

TEST_P(HomeLooks, EachTenantInItsOwnColour) {
    // Three tenants share EE3124, so the tenant's name streamed after each check is what tells
    // which of them failed.
    const std::pair<QString, QString> tenants[]{{"ZUVELAPAY", "3F306D"},  {"PELTOPAY", "EF4872"},
                                                {"ZUVELAJOY", "FDB913"},  {"PARTNER", "EE3124"},
                                                {"AELTRO_WEB", "EE3124"}, {"AELTRO_APP", "EE3124"}};
    for (const auto& [tenant, colour] : tenants) {
        startHome(tenant);
        tapEye();
        EXPECT_EQ(outlet("allFunctionsIcon")->tintColor(), hex2UIColor(colour)) << qPrintable(tenant);
        EXPECT_EQ(outlet("avatarView")->backgroundColor(), hex2UIColor(colour)) << qPrintable(tenant);
        look("home-" + tenant.toLower());
    }
    outlet("poweredByLabel")->setHidden(false); // the process's first tenant has decided that for all
    // The label changes the layout, so this settles before the next line reads the content's
    // height. Content of 1400 in a frame of 800 scrolls to 600; shorter content than the frame
    // would give a negative offset.
    settle();
    scroller().setContentOffset({0, scroller().contentSize().height() - scroller().frame().height()});
    look("home-history");
}

TEST_P(HomeLooks, EachUser) {
    const std::pair<User, const char*> users[]{{User::New, "new"},
                                               {User::UnderReview, "review"},
                                               {User::WithoutBank, "no-bank"},
                                               {User::WithBonusWallet, "bonus"}};
    for (const auto& [user, name] : users) {
        startHome("ZUVELAPAY", user);
        look(QString("home-") + name);
    }
    // Both answers are in place before the start, so the home's first load already meets the
    // failed status and the empty history.
    backend().refuse("KYC_STATUS", "500");
    backend().change("TransactionHistory", R"({"resData":{"detail":[]}})");
    startHome("AELTRO_APP", User::New);
    look("home-status-error");
    scroller().setContentOffset({0, scroller().contentSize().height() - scroller().frame().height()});
    look("home-no-history");
}

TEST_P(HomeLooks, Sheets) {
    startHome("ZUVELAPAY", User::UnderReview);
    tapRoundButton();
    look("home-review-sheet");
    tapAndSettle(String::dong());

    startHome("ZUVELAPAY", User::WithoutBank);
    tapRoundButton();
    look("home-needs-bank");
    tapAndSettle(String::lien_ket_ngay());

    startHome("AELTRO_APP");
    const auto sheet = noticeWith<TokenInvalidView>(String::dong());
    // The sheet's content is configured before the sheet is opened. Casting to a reference throws
    // if the child is another view, so a wrong type ends the test here.
    dynamic_cast<TokenInvalidView&>(*sheet.childView).configIfTransaction();
    dynamic_cast<BaseViewController&>(*getTopViewController()).openModal(sheet);
    settle();
    look("home-invalid-input");
    tapAndSettle(String::dong());

    backend().refuse("PROFILE", "500");
    pullToRefresh();
    look("home-invalid-data");
}

TEST_P(HomeLooks, EarlierTabs) {
    signIn();
    open(std::make_shared<HomeZuvelaTabController>())->customTabBar->setHidden(false);
    settle();
    // The language goes into the name by hand, or the runs in the two languages would share one
    // picture.
    draw(QString("home-earlier-tabs-") + rawValue(language));
}

TEST_P(HomeLooks, WelcomeAndPrompt) {
    backend().setUser(User::New);
    auto host = session();
    host.insert("isFirstInitZPApp", QString("11"));
    ZPay::shared().showZPHomeWallet(host, {});
    settle();
    look("home-welcome");
    tapAndSettle(String::kyc_now_button_title());
    look("home-kyc-prompt");
}

TEST_P(HomeLooks, Activation) {
    startHome("AELTRO_APP", User::NotActivated);
    look("home-activation-1");
    auto& pager = dynamic_cast<UIScrollView&>(*outlet("pagerScrollView"));
    for (const int page : {1, 2}) {
        // The first page is drawn above as 1, so offsets count from 0 and names from 1: with a
        // width of 375, page 2 lies at 750 and is named home-activation-3.
        pager.setContentOffset({pager.frame().width() * page, 0});
        draw(QString("home-activation-%1-%2").arg(page + 1).arg(rawValue(language)));
    }
    openRoute(Route::WELCOME_ZP, Dictionary{{"migrateNimbrel", true}});
    look("home-activation-migrating");
}

TEST_P(HomeLooks, TermsPage) {
    drawWebPage(*this, QString("home-terms-") + rawValue(language), "#F5F6F8", [this] {
        ZPay::shared()->showTermAndCondition();
        settle();
    });
    EXPECT_EQ(complaints(), QStringList());
}

TEST_P(HomeLooks, SignedOut) {
    signIn();
    ZPay::shared()->showAutoPhone("0901234567", "");
    settle();
    look("home-signed-out");
    back();
    loadView<WelcomeView>()->addToParentView(*window, {});
    look("home-welcome-view");
}
