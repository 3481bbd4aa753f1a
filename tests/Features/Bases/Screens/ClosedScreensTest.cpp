#include "Features/Bases/Payment/Authorisation.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sheets/InfomationModalView.h"
#include "Features/Bases/Sheets/ModalViewController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Support/FlowTest.h"
#include "Support/StandIns.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Stores/Preferences.h"

namespace {

// Adds no behaviour, so showLoading, openModal, onBackPress and exitSDK are those of
// BaseViewController and are what the tests exercise.
struct Page : BaseViewController {
    QString name;
};

// What becomes of screens, sheets and late answers when a screen closes or the flow ends.
class ClosedScreensTest : public FlowTest {
protected:
    // A flow whose first screen is a plain one.
    std::shared_ptr<Page> startPage() {
        start(RouteExport::ZP_LINKBANK);
        settle();
        return shared(dynamic_cast<Page*>(getTopViewController()));
    }
    // Has to come before startPage, so that the flow starts from a host inside a navigation
    // controller.
    void putHostOnAStack() {
        window->setRootViewController(std::make_shared<UINavigationController>(host));
        advance(1);
    }
    // The second half serves the tests that do not put host into the window.
    bool isBackAtHost() const { return getTopViewController() == host.get() || topScreen().isEmpty(); }
    static void expireToken() { NotificationCenter::defaultCenter().post(NSNotificationName::tokenExpire); }
    // A reference cast throws when the top screen is no sheet, so the test stops there. The result
    // doesn't own the sheet; a test that needs it after its removal has to take a shared pointer.
    static ModalViewController& sheet() { return dynamic_cast<ModalViewController&>(*getTopViewController()); }
    static ModalData plainSheet() { return {.contentHeight = 100, .childView = std::make_shared<UIView>()}; }

    const StandIns<Page> pages{
        {"AddLinkBankViewController", "EkycStartViewController", "PasswordAndSecurityViewController"}};
    const std::shared_ptr<UIViewController> host = std::make_shared<UIViewController>();
    // One string each, so an equal list also proves that the host was told just once. The fifth
    // value is true after an expired token, the sixth after a push.
    const QStringList pushed{"false, 2, false, false, false, true"}, expired{"false, 2, false, false, true, false"};
};

}

TEST_F(ClosedScreensTest, TwoQuickTapsInThePickerCloseOnlyThePicker) {
    const auto page = startPage();
    WireframeService::openModal(ModalServiceType::selectorBankCard{{}, page});
    advance(0.1);
    auto& picker = dynamic_cast<BaseViewController&>(*getTopViewController());
    picker.onBackPress();
    // The first press shuts the view for touches at once. The second goes straight to the method,
    // past that guard, so the method itself has to keep a repeated call from closing the page
    // below.
    EXPECT_FALSE(picker.view()->isUserInteractionEnabled());
    picker.onBackPress();
    wait(2);
    EXPECT_EQ(getTopViewController(), page.get());
}

TEST_F(ClosedScreensTest, NoScreenTakesATapWhileOneComesOrGoes) {
    // Both screens count into the same number, so zero means that neither of them took the tap.
    int taps = 0;
    const auto listen = [&](UIViewController& screen) {
        screen.view()->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([&] { ++taps; }));
    };
    const auto page = startPage();
    listen(*page);
    WireframeService::open(Route::START_KYC, {}, page);
    // After 0.2 the new screen is already on top but still on its way in, which is when the first
    // tap comes.
    advance(0.2);
    ASSERT_NE(getTopViewController(), page.get());
    listen(*getTopViewController());
    tap(window.get());
    advance(1);
    page->dismiss();
    advance(0.2);
    tap(window.get());
    EXPECT_EQ(taps, 0);
    // 0.4 after the dismissal the way back is over. That the same tap now counts also shows that
    // the recognisers work and that the zero before meant something.
    advance(0.2);
    tap(window.get());
    EXPECT_EQ(taps, 1);
}

TEST_F(ClosedScreensTest, TwoPushesAtStartUpLeaveTheHostsOwnModal) {
    window->rootViewController()->present(host, false);
    advance(1);
    ZPay::shared().showZPLinkBank(session(), [this](auto...) { hostHeard += "end"; });
    advance(0.1);
    // The second push arrives while the first is ending the flow. It must neither dismiss host,
    // which was presented before the flow, nor make the callback report "end" twice.
    ZPay::shared().broadcastNotification("{}");
    ZPay::shared().broadcastNotification("{}");
    wait(3);
    EXPECT_EQ(getTopViewController(), host.get());
    EXPECT_EQ(hostHeard, QStringList{"end"});
}

TEST_F(ClosedScreensTest, ASheetKeepsItsOpenerUntilItHasToldIt) {
    // The shared pointer from startPage dies with this statement, so from here on the test itself
    // doesn't keep the page alive.
    const std::weak_ptr page = startPage();
    page.lock()->openModal(plainSheet());
    settle();
    std::optional<bool> wasThere;
    sheet().dismissModal([&] { wasThere = !page.expired(); });
    expireToken();
    wait(1);
    // The optional is still empty if the callback did not run, so this fails for a lost answer as
    // well as for a page that went too early.
    EXPECT_EQ(wasThere, true);
    EXPECT_TRUE(page.expired());
}

TEST_F(ClosedScreensTest, ASheetThatWentWithItsScreenTellsNobody) {
    startPage()->openModal(plainSheet());
    settle();
    // Keeps the sheet object alive after it was removed with its screen, so that it can still be
    // asked to close; its callback must then stay silent.
    const auto gone = shared(&sheet());
    expireToken();
    wait(1);
    gone->dismissModal([] { ADD_FAILURE(); });
    wait(1);
}

TEST_F(ClosedScreensTest, NobodyTakesAnothersLoadingCoverAway) {
    const auto below = startPage();
    below->showLoading(true);
    below->openModal(plainSheet());
    settle();
    tap(outlet("btnClose"));
    settle();
    EXPECT_TRUE(isCovered());

    WireframeService::open(Route::START_KYC, {}, below);
    settle();
    // The cover asked for by the lower screen doesn't hang over the one opened from it. From here
    // the upper screen has its own, which a showLoading(false) from below must leave in place.
    EXPECT_FALSE(isCovered());
    const auto page = shared(dynamic_cast<Page*>(getTopViewController()));
    page->showLoading(true);
    below->showLoading(false);
    settle();
    EXPECT_TRUE(isCovered());
    page->onBackPress();
    settle();
    EXPECT_FALSE(isCovered());
}

TEST_F(ClosedScreensTest, ASheetThatWaitsForATransitionEndsWithTheFlow) {
    putHostOnAStack();
    const auto page = startPage();
    WireframeService::open(Route::START_KYC, {}, page);
    advance();
    // Asked for while the new screen is still being pushed, so the sheet has to wait, and the
    // token expires before its turn. It must not hold up the end of the flow or turn up
    // afterwards.
    page->openModal(plainSheet());
    expireToken();
    wait(3);
    EXPECT_TRUE(isBackAtHost());
    EXPECT_EQ(hostHeard, expired);
}

TEST_F(ClosedScreensTest, AClosedScreenOpensNothing) {
    const auto below = startPage();
    WireframeService::open(Route::START_KYC, {}, below);
    settle();
    // The shared pointer lets the page outlive its closing, so the calls below come from a living
    // object that is no longer shown.
    const auto page = shared(dynamic_cast<Page*>(getTopViewController()));
    back();
    page->showAlertTypeSystem("late");
    page->showModalBalanceUpdating();
    page->openModal(plainSheet());
    WireframeService::openModal(ModalServiceType::kycModal{page});
    WireframeService::open(Route::START_KYC, {}, page);
    settle();
    EXPECT_EQ(getTopViewController(), below.get());

    // Here the input names the page in two places, and this form is let through although the page
    // has closed.
    WireframeService::open(Route::START_KYC, ScreenInput{{}, page, page});
    settle();
    EXPECT_NE(getTopViewController(), below.get()) << "it has closed for that screen";
}

TEST_F(ClosedScreensTest, AFlowThatHasEndedOpensNothing) {
    startPage()->exitSDK();
    showAlertTypeSystem("asked for while it ends");
    wait(1);
    showAlertTypeSystem("late");
    ZPay::shared()->showTermAndCondition();
    WireframeService::open(Route::START_KYC, {}, {});
    wait(1);
    EXPECT_TRUE(isBackAtHost());
    EXPECT_TRUE(startPage()) << "the next one does";
}

TEST_F(ClosedScreensTest, APushAfterTheChoiceOfADocumentOpensNoCheck) {
    startPage()->showFlowKyc();
    settle();
    tap(outlet("idCardView"));
    // Leaves what follows the choice still under way when the push arrives.
    advance(0.1);
    push("{}");
    EXPECT_TRUE(isBackAtHost());
    EXPECT_EQ(hostHeard, pushed);
}

TEST_F(ClosedScreensTest, TheNoticeOfAnExpiredSessionEndsTheFlowAlsoWhenASheetTakesItAlong) {
    tenant = "PARTNER";
    startPage()->openModal(plainSheet());
    settle();
    auto& below = sheet();
    expireToken();
    settle();
    // For this tenant the expired token puts a second sheet over the open one. Closing the lower
    // one takes it along without its button being used, and the host must still hear of the
    // expiry.
    ASSERT_NE(&sheet(), &below);
    below.dismissModal(nullptr);
    wait(1);
    EXPECT_EQ(hostHeard, expired);
}

TEST_F(ClosedScreensTest, APushRightAfterTheSixthDigitConfirmsNothing) {
    const auto page = startPage();
    // Takes whatever arguments come, so it fits the three callbacks alike; a push 0.1 after the
    // last digit must leave them uncalled.
    const auto fail = [](const auto&...) { ADD_FAILURE(); };
    Authorisation(*page).ask({}, {fail, fail, fail});
    settle();
    type("123456");
    advance(0.1);
    push("{}");
    EXPECT_EQ(hostHeard, pushed);
}

TEST_F(ClosedScreensTest, FaceIdIsSwitchedOnWithThePinAlsoAfterTheEnd) {
    const auto page = startPage();
    Preferences::instance().setBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT, true);
    page->activeBiometricAfterPayment("the proof");
    ZPay::shared()->clearSession(); // as the end of the flow does, while the key is being made
    page->exitSDK();
    settle();
    const auto sent = backend().requests("BiometricVerify");
    ASSERT_EQ(sent.size(), 1);
    EXPECT_TRUE(sent.first().body.contains("the proof"));
}

TEST_F(ClosedScreensTest, APushOnThePageOfTheReviewEndsTheFlow) {
    // Both answers have to be changed before start, because together they make the flow stop at
    // the page checked below.
    backend().change("PROFILE", R"({"resData":{"kyc": false}})");
    backend().change("KYC_STATUS", R"({"resData":{"status":"REVIEW"}})");
    start(RouteExport::QR_PAYMENT);
    settle();
    ASSERT_EQ(topScreen(), "BaseModalViewController");
    push("{}");
    EXPECT_EQ(hostHeard, pushed);
}

TEST_F(ClosedScreensTest, TheSecurityPageCanBeLeftAfterAFlow) {
    startPage()->exitSDK();
    settle();
    // The first round leaves by a report to the delegate, the second by the back button. Neither
    // may add to hostHeard, whose one entry comes from the flow ended above.
    for (const auto& report : {Dictionary{{"exitSDK", true}}, Dictionary()}) {
        ZPay::shared().showPasswordAndSecurity();
        settle();
        auto* page = dynamic_cast<Page*>(getTopViewController());
        ASSERT_TRUE(page);
        report.isEmpty() ? page->onBackPress() : page->sendToDelegate(report);
        settle();
        EXPECT_TRUE(isBackAtHost());
    }
    EXPECT_EQ(hostHeard.size(), 1) << "the flow before has had its answer";
}

TEST_F(ClosedScreensTest, AScreenAndItsSheetGoWithTheirWindow) {
    const std::weak_ptr page = startPage();
    page.lock()->verifyPinModal(true, {}, [](const auto&) {});
    settle();
    // Once it is not the key window and the fixture points to a new one, nothing in this test
    // holds the old window, and its page and sheet have to go with it.
    UIWindow::setKey(nullptr);
    window = std::make_shared<UIWindow>();
    advance(5);
    EXPECT_TRUE(page.expired());
}

TEST_F(ClosedScreensTest, ANoticeWithoutAButtonCountsDownAllTheSame) {
    const auto page = startPage();
    const auto notice = loadView<InfomationModalView>();
    // The count is normally seen on the submit button, which is switched off below, so it has to
    // run without one. 8 is longer than the count from 00:05 that ModalViewControllerTest checks.
    notice->isCounter = true;
    page->openModal({.showSubmit = false, .contentHeight = notice->height, .childView = notice});
    wait(8);
    EXPECT_EQ(getTopViewController(), page.get());
}
