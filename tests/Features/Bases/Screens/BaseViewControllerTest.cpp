/*
 * Checks how screens that lie over one another close, and how they react to expired tokens, a lost
 * network and pushed messages. openNext presents each screen over the last one and makes that one
 * its delegate, so closing data passed to onCloseController can travel down the chain to the
 * Opener at the bottom. Screens and Opener record what they hear, and the tests compare this with
 * which screens are still open. Time moves by advance, while waitUntil waits for answers to
 * requests. The tests of pushed messages build on the same fixture and also count what lands in
 * the inbox.
 */
#include "Features/Bases/Screens/BaseViewController.h"
#include "Balances.h"

#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/Bases/ViewModels/NotificationViewModel.h"
#include "Platform/Devices/Reachability.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Support/ScreenTest.h"
#include "Support/StandIns.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Stores/Preferences.h"

#include <nlohmann/json.hpp>

namespace {

using Role = BaseViewController::Role;

struct Screen : BaseViewController {
    explicit Screen(Role kind = Role::Other) : kind(kind) {}
    Role role() const override { return kind; }
    void onCloseController(const Dictionary& data) override {
        // The keys are noted before the base class acts on them, since it may close this screen
        // and pass the data on.
        heard += data.keys().join('+');
        BaseViewController::onCloseController(data);
    }

    const Role kind;
    QStringList heard;
};

struct Page : BaseViewController {
    QString name;
};

// This is a delegate without a view, so nothing acts on the data and a test can look at all that
// came through.
struct Opener : ViewControllerStateProtocol {
    void onCloseController(const Dictionary& data) override { heard.append(data); }
    QList<Dictionary> heard;
};

const QString expired = "Phiên giao dịch hết hạn. Vui lòng đăng nhập lại ứng dụng để tiếp tục";

class BaseViewControllerTest : public KitScreenTest {
protected:
    // Each over the last one, which is its opener.
    std::shared_ptr<Screen> openNext(Role role = Role::Other) {
        const auto screen = std::make_shared<Screen>(role);
        // The delegate is a weak pointer, so the fixture's members have to keep the opener and the
        // screens alive. The first screen reports to the opener, later ones to the screen below.
        screen->delegate = screens.isEmpty() ? std::weak_ptr<ViewControllerStateProtocol>(opener) : screens.last();
        (screens.isEmpty() ? window->rootViewController() : screens.last())->present(screen, false);
        advance(1);
        screens.append(screen);
        return screen;
    }
    bool isOpen(const std::shared_ptr<Screen>& screen) const { return screen->presentingViewController(); }

    const std::shared_ptr<Opener> opener = std::make_shared<Opener>();
    QList<std::shared_ptr<Screen>> screens;
};

}

TEST_F(BaseViewControllerTest, AScreenDecidesByTheKeysWhetherItClosesToo) {
    using enum Role;
    // Whether the notice about an expired token appears depends on the tenant, as
    // Config::isWalletApp shows in the test of the expired token.
    ZPay::shared()->TENANT_ID = "PARTNER";
    const auto succeeded = std::any(TransactionStatus::SUCCESS);
    // Closes means that the screen goes and its opener hears of it. Forwards tells the opener too
    // but leaves the screen open. With Stays and ShowsNotice the opener hears nothing.
    enum { Stays, Closes, Forwards, ShowsNotice };
    // The type of a value counts as well as its key. "exitSDK" closes with false just as with
    // true, but not with the text "true", and "topupSuccess" needs a TransactionStatus, so a plain
    // true does nothing. The role can then keep a screen open: Home stays on "popTopHome", where
    // Other closes.
    const std::tuple<Role, ZPay::Dictionary, int> cases[]{
        {Other, {}, Stays},
        {Other, {{"exitSDK", false}}, Closes},
        {Home, {{"exitSDK", true}}, Closes},
        {Other, {{"exitSDK", QString("true")}}, Stays},
        {Home, {{"updateLanguage", true}}, Closes},
        {Other, {{"popTopHome", true}}, Closes},
        {Home, {{"popTopHome", true}}, Stays},
        {StartUp, {{"popTopHome", true}}, Stays},
        {Other, {{"topupSuccess", succeeded}}, Closes},
        {Other, {{"topupSuccess", true}}, Stays},
        {TransferDetail, {{"topupSuccess", succeeded}}, Stays},
        {ConfirmTransferIBFT, {{"topupSuccess", succeeded}}, Stays},
        {Home, {{"topupSuccess", succeeded}}, Stays},
        {Other, {{"linkBankSuccess", false}}, Closes},
        {TicketPayment, {{"linkBankSuccess", true}}, Stays},
        {StartUp, {{"linkBankSuccess", true}}, Stays},
        {Other, {{"popTopHomeTokenExprire", true}}, Forwards},
        {TicketPayment, {{"popTopHomeTokenExprire", true}}, Forwards},
        {Home, {{"popTopHomeTokenExprire", true}}, ShowsNotice},
        {MerchantPayment, {{"popTopHomeTokenExprire", true}}, ShowsNotice},
    };
    for (const auto& [role, data, expected] : cases) {
        SCOPED_TRACE(data.keys().join(' ').toStdString() + " to role " + std::to_string(int(role)));
        // With the list empty, openNext presents on the root again and takes the opener as
        // delegate, so the rows do not affect one another.
        screens.clear();
        opener->heard.clear();
        const auto screen = openNext(role);
        screen->onCloseController(data);
        advance(1);
        EXPECT_EQ(isOpen(screen), expected != Closes);
        // The comparison yields 0 or 1, so hearing twice fails as well.
        EXPECT_EQ(opener->heard.size(), expected == Closes || expected == Forwards);
        if (!opener->heard.isEmpty()) {
            EXPECT_EQ(opener->heard.first().keys(), data.keys());
        }
        EXPECT_EQ(shows(expired), expected == ShowsNotice);
        // Screens that were expected to stay, and a notice that may be up, have to go before the
        // next row presents its own.
        window->rootViewController()->dismiss(false);
        advance(1);
    }
}

TEST_F(BaseViewControllerTest, AFlowUnwindsScreenByScreen) {
    openNext(Role::StartUp);
    const auto first = openNext();
    const auto last = openNext();
    // The alert lies over the last screen, and the unwinding has to get past it.
    showAlertTypeSystem("in the way");
    advance(1);
    last->exitSDK();
    advance(1);
    EXPECT_EQ(first->heard, QStringList("exitSDK"));
    EXPECT_FALSE(window->rootViewController()->presentedViewController());
    ASSERT_EQ(opener->heard.size(), 1);
    // The value that reaches the opener is false, although the key alone has closed every screen.
    EXPECT_EQ(std::any_cast<bool>(opener->heard.first().value("exitSDK")), false);
}

TEST_F(BaseViewControllerTest, OnAStackAScreenIsPoppedWithWhatLiesOverIt) {
    const auto below = std::make_shared<Screen>(), above = std::make_shared<Screen>();
    // openNext is not used here, so the link to the screen below is made by hand.
    above->delegate = below;
    const auto stack = std::make_shared<UINavigationController>(below);
    open<UIViewController>(stack);
    stack->pushViewController(above, false);
    advance(1);
    showAlertTypeSystem("in the way");
    advance(1);
    above->onBackPress();
    EXPECT_FALSE(stack->presentedViewController());
    EXPECT_EQ(stack->topViewController(), below.get());
    // Going back sends an empty dictionary. Its joined keys make one empty string, which differs
    // from having heard nothing.
    EXPECT_EQ(below->heard, QStringList(""));
}

// Several requests find out at the same time, and the screen that can end the flow lies far below.
TEST_F(BaseViewControllerTest, AnExpiredTokenEndsTheFlowOnce) {
    for (const auto* tenant : {"ZUVELAPAY", "PARTNER"}) {
        SCOPED_TRACE(tenant);
        screens.clear();
        opener->heard.clear();
        ZPay::shared()->TENANT_ID = tenant;
        ZPay::shared()->flow->exportRouter = RouteExport::HOME;
        // The flag stays set after a round, as checked below, and would make the next tenant's
        // expiry look already handled.
        ZPay::shared()->flow->isTokenExpired = false;
        const auto home = openNext(Role::Home);
        openNext();
        const auto top = openNext();
        backend().answer("PROFILE", {.status = 401});
        const auto model = std::make_shared<BaseViewModel>();
        int answers = 0;
        // Three requests run into the same 401, and each still gets its answer.
        for (int i = 0; i < 3; ++i) model->getUserProfile([&](auto, auto) { ++answers; });
        ASSERT_TRUE(waitUntil([&] { return answers == 3; }));
        EXPECT_FALSE(Preferences::instance().getString(PreferencesKey::BEAR_TOKEN));
        advance(1);
        const bool tells = !Config::isWalletApp();
        // The wallet app closes its screens right away. For others they stay open beneath the
        // notice until it has gone.
        EXPECT_EQ(isOpen(top), tells);
        EXPECT_EQ(shows(expired), tells);
        advance(7); // the notice closes by itself
        EXPECT_FALSE(isOpen(home));
        EXPECT_TRUE(ZPay::shared()->flow->isTokenExpired);
        EXPECT_EQ(opener->heard.size(), 1);
        // The 401 has removed the token, so the second tenant needs one again.
        Preferences::instance().setString(PreferencesKey::BEAR_TOKEN, "token");
    }
}

// The same from a host's call to its answer, with the kit's own start-up screen.
TEST_F(BaseViewControllerTest, TheHostHearsOfAnExpiredTokenOnce) {
    const StandIns<Page> pages{{"BaseTabBarController", "SupportViewController", "AccountViewController"}};
    QStringList ends;
    // The fifth argument tells an expired token from other endings. These would be noted as "?"
    // and fail the comparison.
    const auto onEnd = [&](bool, int, bool, bool, bool isExpired, auto...) { ends += isExpired ? "expired" : "?"; };
    ZPay::shared().showZPWallet({{"accessToken", "token"},
                                 {"clientKey", Backend::clientKey},
                                 {"tenantId", "ZUVELAPAY"},
                                 {"phone", "0901234567"}},
                                onEnd);
    const auto top = [] { return dynamic_cast<Page*>(getTopViewController()); };
    ASSERT_TRUE(waitUntil([&] {
        advance(0.1);
        return top();
    }));
    // Each page opens from the one on top, which makes a chain that the expiry has to unwind down
    // to the host.
    for (const auto route : {Route::ACCOUNT_MANAGER, Route::SUPPORT}) {
        WireframeService::open(route, {}, shared(top()));
        advance(1);
    }
    EXPECT_EQ(top()->name, "SupportViewController");

    // Two operations expire at once by different ways, one through the model and one through the
    // balances.
    for (const auto* operation : {"PROFILE", "BALANCE"}) backend().answer(operation, {.status = 401});
    const auto model = std::make_shared<BaseViewModel>();
    model->getUserProfile([](auto, auto) {});
    balances().load([](auto, auto) {});
    EXPECT_TRUE(waitUntil([&] {
        advance(0.1);
        return !ends.isEmpty();
    }));
    // The extra time gives a second ending the chance to show up in the list.
    advance(5);
    EXPECT_EQ(ends, QStringList("expired"));
    EXPECT_EQ(getTopViewController(), window->rootViewController().get());
}

TEST_F(BaseViewControllerTest, WithoutANetworkTheLoadingEndsAndOneAlertSaysSo) {
    const auto below = openNext();
    const auto screen = openNext();
    screen->showLoading(true);
    // The network goes away after the loading has started, so the failing requests have to end it.
    Reachability::provider = [] { return false; };
    BaseViewModel model;
    model.getUserProfile([](auto, auto) {});
    balances().load([](auto, auto) {});
    advance(1);
    EXPECT_TRUE(shows("Thông báo"));
    // Two requests have failed. If each had brought an alert, one tap would not clear the text.
    tap("Đóng");
    advance(1);
    EXPECT_FALSE(shows("Thông báo"));
    // The loading view lies in the screen's own view, so no subviews means that it has been taken
    // away.
    EXPECT_EQ(screen->view()->subviews().size(), 0);
    EXPECT_TRUE(isOpen(screen));
}

TEST_F(BaseViewControllerTest, AScreenThatIsBackInTheSameTurnStillHearsEvents) {
    const auto screen = openNext();
    screen->viewWillDisappear();
    // No time passes between the two calls. If leaving stops the listening a turn later, that must
    // not undo the return.
    screen->viewWillAppear();
    advance(1);
    NotificationCenter::defaultCenter().post(NSNotificationName::error400);
    advance(1);
    EXPECT_TRUE(shows("Thông báo"));
    tap("Đóng");
    advance(1);
    // This time the screen does not come back, so after a turn the same event must leave it
    // silent.
    screen->viewWillDisappear();
    advance(1);
    NotificationCenter::defaultCenter().post(NSNotificationName::error400);
    advance(1);
    EXPECT_FALSE(shows("Thông báo"));
}

// --- Pushed messages

namespace {

class PushedMessageTest : public BaseViewControllerTest {
protected:
    // A payload for the inbox, with some members changed.
    static QString message(const QByteArray& changes = "{}") {
        auto message = *JSON::parse(R"({"id":"1","icon":"i","body":"b","title":"t","subTitle":"s","phone":"0901234567",
                                        "action":"a","time":"20260101120000","category":"SYSTEM","isStorage":"true"})");
        // In a JSON merge patch a null removes the member and other values replace it.
        // {"title":null} therefore gives a payload without a title, and the default "{}" changes
        // nothing.
        message.merge_patch(*JSON::parse(changes));
        return QString::fromStdString(message.dump());
    }
    static void push(const QString& payload) {
        ZPay::shared().broadcastNotification(payload);
        advance(1);
    }
    static qsizetype stored() { return ZPay::shared()->persistentContainer().fetch<NotificationItem>()->size(); }
};

}

TEST_F(PushedMessageTest, LeadsFromAnyScreenBackToTheHome) {
    ZPay::shared()->flow->exportRouter = RouteExport::HOME;
    const auto home = openNext(Role::Home);
    openNext();
    const auto top = openNext();
    top->showMaintenanceServiceModal();
    advance(1);
    push(message());
    EXPECT_FALSE(home->presentedViewController());
    EXPECT_TRUE(isOpen(home));
    // The home hears once with both keys, although two screens and a dialog lay over it.
    EXPECT_EQ(home->heard, QStringList("goToNotification+popTopHome"));
    EXPECT_EQ(stored(), 1);

    // Another id makes another entry. The home is on top this time and has nothing to close.
    push(message(R"({"id":"2"})"));
    EXPECT_TRUE(isOpen(home));
    EXPECT_EQ(home->signalNoti, 1);
    EXPECT_EQ(stored(), 2);

    // The home can still open a dialog after a message, and closing the dialog must not take the
    // home with it.
    home->showModalFuncBeingDev();
    advance(1);
    tap(outlet("btnClose"));
    advance(1);
    EXPECT_FALSE(home->presentedViewController());
    EXPECT_TRUE(isOpen(home));
}

TEST_F(PushedMessageTest, TheInboxTakesWhatIsMeantForIt) {
    ZPay::shared()->flow->exportRouter = RouteExport::ZP_HOME;
    const auto start = openNext(Role::StartUp);
    // None of these is stored: a title of white space, a missing title, a number as id, and an
    // isStorage that is not exactly the string "true".
    for (const auto* changes :
         {R"({"title":" \n"})", R"({"title":null})", R"({"id":1})", R"({"isStorage":"True"})", R"({"isStorage":true})"})
        push(message(changes));
    push("no message");
    EXPECT_EQ(stored(), 0);
    // The id decides what is the same, so the second push adds no entry. The payload kept for the
    // start is nevertheless the later one.
    push(message());
    push(message(R"({"title":"the same again"})"));
    EXPECT_EQ(stored(), 1);
    EXPECT_EQ(ZPay::shared()->flow->notiPayloadFromAppInit, message(R"({"title":"the same again"})"));
    EXPECT_EQ(start->signalNoti, 0);
}

TEST_F(PushedMessageTest, EndsARequestedFlowAndWaitsInTheInbox) {
    // On this route there is no home to return to, so the push closes the whole flow. The opener
    // hears once, and the message is kept in the inbox.
    ZPay::shared()->flow->exportRouter = RouteExport::ZJ_PAYMENT;
    openNext(Role::StartUp);
    openNext(Role::MerchantPayment);
    push(message());
    EXPECT_FALSE(window->rootViewController()->presentedViewController());
    EXPECT_EQ(opener->heard.size(), 1);
    EXPECT_TRUE(ZPay::shared()->flow->isEndFlowForNoti);
    EXPECT_EQ(stored(), 1);
}

TEST_F(PushedMessageTest, OtherTenantsScreensDontHearThem) {
    // A screen of this role closed on a push in the test that led back to the home. With this
    // tenant it stays open.
    ZPay::shared()->TENANT_ID = "PELTOPAY";
    const auto screen = openNext();
    push(message());
    EXPECT_TRUE(isOpen(screen));
}
