/*
 * Opens dialogs through WireframeService and the permission question through ZPay, then checks
 * that they can be read, how they close and which handlers run. The fixture holds ready-made
 * dialogs whose handlers append to ran, while Asker collects the answers to permissions. Since
 * both are lists, a handler that runs twice or in the wrong order shows up in the comparison. A
 * dialog needs time to appear and to go, hence the advance() calls around the taps.
 */
#include "Features/Bases/Alerts/DialogViewController.h"

#include "Features/Bases/Alerts/PermissionModal.h"
#include "Features/Bases/Identity/KycResultView.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Support/ScreenTest.h"
#include "Support/StandIns.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"

namespace {

struct Asker : PermissionModalDelegate {
    void onApprove() override { answers += "approved"; }
    void onDenied() override { answers += "denied"; }
    QStringList answers;
};

// The test presses the handlers inherited from KycResultView directly, so no real result screen
// has to be laid out.
struct Result : KycResultView {
    QString name;
};

class DialogViewControllerTest : public SessionTest, public Phone {
protected:
    explicit DialogViewControllerTest(const QSizeF& size = {375, 812}) : Phone(size) {}
    // The tenant's colours are dropped so that they don't carry over into the next test.
    ~DialogViewControllerTest() override { ZPColor::forgetTenant(); }

    bool isOpen() const { return window->rootViewController()->presentedViewController(); }
    // The handler keeps its own copy of the name but writes to the fixture's list, so it must not
    // outlive the fixture.
    std::function<void()> run(const QString& name) {
        return [=, this] { ran += name; };
    }
    // Hides the service's function of the same name and lets the dialog finish appearing before
    // the test goes on.
    void openModal(const auto& modal) {
        WireframeService::openModal(modal);
        advance(1);
    }

    QStringList ran;
    // The message is one sentence twenty times over, which gives the layout a long text to cope
    // with. The two extra buttons have titles but no handlers of their own.
    const ModalServiceType::alertPopup alert{{.topTitle = "Thông báo",
                                              .image = "image_invite",
                                              .title = "Ví chưa liên kết với nguồn tiền",
                                              .message = QString("Ví cần được liên kết với thẻ. ").repeated(20),
                                              .textSubmit = "Hủy liên kết",
                                              .onSubmit = run("submit"),
                                              .onClose = run("close"),
                                              .showButtonBelowSubmit = true,
                                              .titleBelowSubmit = "Đóng",
                                              .showButtonLeftOfSubmit = true,
                                              .titleLeftOfSubmit = "Để sau"}};
    const ModalServiceType::confirmPopup logOut{run("log out")};
    const std::shared_ptr<Asker> asker = std::make_shared<Asker>();
};

class DialogOnASmallPhone : public DialogViewControllerTest {
protected:
    DialogOnASmallPhone() : DialogViewControllerTest({320, 568}) {}
};

}

TEST_F(DialogOnASmallPhone, IsFitToRead) {
    ZPay::shared()->TENANT_ID = "ZUVELAJOY"; // whose colours can be read
    // Has to follow the change of TENANT_ID, so that colours asked for from here on are those of
    // the new tenant.
    ZPColor::forgetTenant();
    const std::function<void()> dialogs[]{
        [&] { openModal(alert); }, [&] { openModal(logOut); },
        [&] {
            ZPay::shared()->showPermissionModal({"Yêu cầu quyền truy cập vào máy ảnh của bạn", "Để xác thực"}, asker);
        }};
    for (const auto language : {Language::vi, Language::en})
        for (const auto& open : dialogs) {
            // Set before the dialog is built, since its texts are chosen by language.
            ZPay::shared()->language = language;
            open();
            advance(1);
            EXPECT_TRUE(isOpen());
            // Joined into one string so that a failure prints the complaints themselves; an empty
            // string means there are none.
            EXPECT_EQ(complaints().join('\n').toStdString(), "");
            window->rootViewController()->dismiss(false);
            advance(1);
        }
}

TEST_F(DialogViewControllerTest, APushedMessageClosesItInTheOperatorsOwnApp) {
    for (const auto* tenant : {"ZUVELAPAY", "ZUVELAJOY"}) {
        ZPay::shared()->TENANT_ID = tenant;
        for (const auto& open : {std::function([&] { openModal(alert); }), std::function([&] { openModal(logOut); })}) {
            open();
            NotificationCenter::defaultCenter().post(NSNotificationName::zpNotify);
            advance(1);
            // The same notification closes the dialog for ZUVELAPAY and leaves it open for
            // ZUVELAJOY.
            EXPECT_EQ(isOpen(), QString(tenant) == "ZUVELAJOY");
            // A dialog that stayed open is removed by hand, or the next one would meet an occupied
            // window.
            if (isOpen()) window->rootViewController()->dismiss(false);
            advance(1);
        }
    }
    // Across all four passes neither the notification nor the dismissal counts as a press of
    // submit, close or log out.
    EXPECT_EQ(ran, QStringList());
}

TEST_F(DialogViewControllerTest, TwoQuickTapsCloseOneScreen) {
    const auto opener = open(std::make_shared<UIViewController>());
    WireframeService::openModal(alert);
    advance(1);
    // Held on to because the first tap starts closing the dialog, and the second tap still needs a
    // living view.
    const auto closeView = shared(outlet("closeView"));
    tap("Hủy liên kết");
    tap(closeView.get());
    advance(1);
    EXPECT_EQ(ran, QStringList("submit"));
    // The second tap must not close the opener beneath the dialog, and "close" must not follow
    // "submit" in ran.
    EXPECT_TRUE(opener->presentingViewController());
    EXPECT_FALSE(opener->presentedViewController());
}

TEST_F(DialogViewControllerTest, LoggingOutIsLeftToTheHandler) {
    openModal(logOut);
    tap("Đồng ý");
    advance(1);
    // Confirming runs the handler but leaves the dialog up; taking it down is up to whoever
    // handles the logout. The other button closes it without adding to ran.
    EXPECT_TRUE(isOpen());
    tap("Đóng");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(ran, QStringList("log out"));
}

TEST_F(DialogViewControllerTest, APermissionIsAnsweredOnceWhenTheScreenIsFree) {
    const auto opener = open(std::make_shared<UIViewController>());
    for (const QStringList& taps : {QStringList{"Để sau", "Đồng ý"}, QStringList{"Đồng ý", "Để sau"}}) {
        asker->answers.clear();
        ZPay::shared()->showPermissionModal({"title", "message"}, asker);
        advance(1);
        // The second button's place in the window is worked out beforehand, because the first tap
        // already starts to close the dialog. The raw touches then land there whatever is on top
        // by that time.
        const auto second = withText(taps.last())->convert(QPointF(1, 1), nullptr);
        tap(taps.first());
        window->touchBegan(second);
        window->touchEnded(second);
        // Nothing is answered during the taps; the answer comes once the dialog has had time to
        // go, so the delegate can open something of its own.
        EXPECT_EQ(asker->answers, QStringList());
        advance(1);
        // One entry, that of the first tap: "Để sau" followed by "Đồng ý" gives "denied" and no
        // "approved" after it.
        EXPECT_EQ(asker->answers, QStringList(taps.first() == "Để sau" ? "denied" : "approved"));
        EXPECT_FALSE(opener->presentedViewController());
        EXPECT_TRUE(opener->presentingViewController());
    }
}

TEST_F(DialogViewControllerTest, TheResultOfTheIdentityCheckLeadsOn) {
    const StandIns<Result> results{{"KycRejectedView"}};
    // The member pointer picks which handler of the result view to press, so one lambda serves all
    // three ways on.
    const auto leadOn = [&](std::function<void()> KycResultView::*press) {
        openModal(ModalServiceType::fullModal{BaseModalViewType::KYC_FAIL, run("home"), run("support"), run("again")});
        const auto& views = window->rootViewController()->presentedViewController()->view()->subviews();
        // A failed ASSERT_EQ leaves just this lambda, and the test carries on with its next step.
        ASSERT_EQ(views.size(), 1u);
        (dynamic_cast<Result&>(*views.front()).*press)();
        advance(1);
    };
    leadOn(&KycResultView::onHome);
    leadOn(&KycResultView::onConfirm);
    EXPECT_FALSE(isOpen());
    // Asking for support keeps the result open, whereas going home or trying again has closed it.
    // onConfirm is the one that leads to "again".
    leadOn(&KycResultView::onSupport);
    EXPECT_TRUE(isOpen());
    EXPECT_EQ(ran, QStringList({"home", "again", "support"}));
}
