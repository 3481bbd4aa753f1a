#include "Features/Home/Activation/WelcomeView.h"
#include "HomeTest.h"
#include "Support/LooksTest.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using MultiLangueString::text;

class HomeLooks : public LooksTest<HomeTest> {
protected:
    // The colours of an idle tab, of a transaction's state and of the tenants are given.
    void look(const QString& name) {
        LooksTest::look(name, {"#b8b6be", "#ee3124", "#ef4872", "#597ef7", "#4dd077", "#fdb441", "#e1484d"});
    }
};
IN_BOTH_LANGUAGES(HomeLooks);

}

TEST_P(HomeLooks, EachTenant) {
    for (const QString tenant : {"ZUVELAPAY", "PELTOPAY", "ZUVELAJOY", "AELTRO_APP"}) {
        startHome(tenant);
        tapEye();
        look("home-" + tenant.toLower());
    }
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
    backend().refuse("KYC_STATUS", "500");
    backend().change("TransactionHistory", R"({"resData":{"detail":[]}})");
    startHome("AELTRO_APP", User::New);
    look("home-status-error");
}

TEST_P(HomeLooks, WelcomeAndPrompt) {
    backend().setUser(User::New);
    auto host = session();
    host.insert("isFirstInitZPApp", QString("11"));
    ZPay::shared().showZPHomeWallet(host, {});
    settle();
    look("home-welcome");
    tapAndSettle(text(StringVi::kyc_now_button_title));
    look("home-kyc-prompt");
}

TEST_P(HomeLooks, Activation) {
    startHome("AELTRO_APP", User::NotActivated);
    look("home-activation-1");
    auto& pager = dynamic_cast<UIScrollView&>(*outlet("pagerScrollView"));
    for (const int page : {1, 2}) {
        pager.setContentOffset({pager.frame().width() * page, 0});
        draw(QString("home-activation-%1-%2").arg(page + 1).arg(rawValue(language)));
    }
}

TEST_P(HomeLooks, TermsPage) {
    Settings::shared().homePage.clear(); // the page itself is the operator's
    ZPay::shared()->showTermAndCondition();
    settle();
    look("home-terms");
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
