#include "Features/Bases/Sheets/ModalServiceType.h"

#include "Platform/UIKit/UIWindow.h"
#include "Support/SessionTest.h"
#include "Support/StandIns.h"

namespace {

template <class... Input> struct Modal : UIViewController, Input... {
    QString name;
};

// The bodies are empty because the tests use it just for its identity, comparing it with the
// delegate that arrived.
struct Opener : NSObject, ViewControllerStateProtocol, ModalDelegate {
    void onCloseController(const Dictionary&) override {}
    void onModalClose() override {}
    void onModalSubmit() override {}
};

using enum UIModalPresentationStyle;

class ModalServiceTypeTest : public SessionTest {
protected:
    // openModal isn't told where to present, so host has to be the root of the key window before a
    // modal is opened; opened then looks for the result on host.
    ModalServiceTypeTest() {
        UIWindow::setKey(window);
        window->setRootViewController(host);
        advance(1);
    }
    ~ModalServiceTypeTest() override { UIWindow::setKey(nullptr); }

    // Opens a modal, whose class is made of `Input` here, closes it again and gives it back.
    template <class... Input>
    std::shared_ptr<Modal<Input...>> opened(const auto& modal, const QString& className,
                                            UIModalPresentationStyle style) {
        const StandIns<Modal<Input...>> standIn{{className}};
        int completions = 0;
        WireframeService::openModal(modal, [&] { ++completions; });
        advance(1);
        // Takes shared ownership before the dismissal below, which could otherwise destroy the
        // modal before it is handed back.
        const auto shown = std::dynamic_pointer_cast<Modal<Input...>>(shared(host->presentedViewController()));
        EXPECT_TRUE(shown) << className.toStdString();
        EXPECT_EQ(completions, 1);
        host->dismiss(false);
        advance(1);
        // An empty object lets callers go on using the result without a null check; the test has
        // already failed above.
        if (!shown) return std::make_shared<Modal<Input...>>();
        EXPECT_EQ(shown->modalPresentationStyle, style);
        EXPECT_EQ(shown->modalTransitionStyle, UIModalTransitionStyle::CrossDissolve);
        return shown;
    }

    const std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    const std::shared_ptr<UIViewController> host = std::make_shared<UIViewController>();
    const std::shared_ptr<Opener> opener = std::make_shared<Opener>();
    QString pressed;
    std::function<void()> press(const QString& name) {
        // The name is copied because the callback runs after press has returned.
        return [=, this] { pressed += name; };
    }
};

}

TEST_F(ModalServiceTypeTest, EachKindGetsWhatItShowsAndWhomItTells) {
    namespace Kind = ModalServiceType;
    const ZPay::Dictionary data{{"needAmount", 10000}};

    const auto picker = opened<ScreenInput>(Kind::selectorBankCard{{.needAmount = 10'000}, opener},
                                            "PaymentCardSelectorViewController", OverCurrentContext);
    EXPECT_EQ(std::any_cast<SourcePickerInput>(picker->inputData).needAmount, 10'000);
    EXPECT_EQ(picker->delegate.lock(), opener);

    const auto sheet = opened<Kind::commonPopup>(Kind::commonPopup{{.title = "Title"}, opener}, "ModalViewController",
                                                 OverCurrentContext);
    EXPECT_EQ(sheet->modalData.title, "Title");
    EXPECT_EQ(sheet->delegate.lock(), opener);

    const auto alert =
        opened<Kind::alertPopup>(Kind::alertPopup{{.title = "Title"}}, "AlertV2ViewController", OverCurrentContext);
    EXPECT_EQ(alert->data.title, "Title");

    // The three callbacks are given in the order in which they are triggered below, so two that
    // were swapped on the way would change the text in pressed.
    const auto state = opened<Kind::fullModal>(
        Kind::fullModal{BaseModalViewType::KYC_FAIL, press("dismiss "), press("support "), press("confirm ")},
        "BaseModalViewController", FullScreen);
    EXPECT_EQ(state->childView, BaseModalViewType::KYC_FAIL);
    state->dismissModal();
    state->handleSupportCenter();
    state->handleConfirmKyc();

    const auto photo = opened<ScreenInput>(Kind::photoFullScreen{data}, "ImageFullScreenViewController", FullScreen);
    // Compares the keys alone, as values held in std::any have no equality.
    EXPECT_EQ(std::any_cast<ZPay::Dictionary>(photo->inputData).keys(), data.keys());

    opened<Kind::confirmPopup>(Kind::confirmPopup{press("log out")}, "ConfirmPopupViewController", OverCurrentContext)
        ->handleConfirm();
    EXPECT_EQ(pressed, "dismiss support confirm log out");
}

TEST_F(ModalServiceTypeTest, TheKycPromptLeadsToTheIdentityCheck) {
    const auto prompt = opened<ScreenInput, ModalServiceType::KycPrompt>(ModalServiceType::kycModal{opener},
                                                                         "AlertNeedKycViewController", FullScreen);
    EXPECT_EQ(prompt->delegate.lock(), opener);
    // Registered before onSubmit, because that call opens the next screen. The opener has to
    // travel on to it, so that the identity check answers whoever asked for the prompt.
    const StandIns<Modal<ScreenInput>> start{{"EkycStartViewController"}};
    prompt->onSubmit();
    advance(1);
    const auto* screen = dynamic_cast<Modal<ScreenInput>*>(host->presentedViewController());
    ASSERT_TRUE(screen);
    EXPECT_EQ(screen->delegate.lock(), opener);
    EXPECT_EQ(ZPay::shared()->flow->supportRouter, "KYC");
}

TEST_F(ModalServiceTypeTest, ThePickerNeedsSomeoneWhoHearsThePick) {
    // With the class name registered, an empty result below comes from the missing delegate and
    // not from a screen that couldn't be made.
    const StandIns<Modal<ScreenInput>> picker{{"PaymentCardSelectorViewController"}};
    WireframeService::openModal(ModalServiceType::selectorBankCard{});
    advance(1);
    EXPECT_FALSE(host->presentedViewController());
}
