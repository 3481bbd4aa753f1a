#include "Features/Bases/Sheets/ModalServiceType.h"

// Whoever a modal tells has opened it.
template <class Input> static UIViewController* openerOf(const Input& input, const auto&...) {
    if constexpr (requires { input.delegate; }) return WireframeService::screenOf(input.delegate);
    return nullptr;
}

template <class... Input>
static void show(const QString& className, UIModalPresentationStyle style, WireframeService::Completion onComplete,
                 const Input&... input) {
    const auto modal = WireframeService::make(className);
    if (!modal) return;
    (WireframeService::give(*modal, input), ...);
    modal->modalPresentationStyle = style;
    modal->modalTransitionStyle = UIModalTransitionStyle::CrossDissolve;
    WireframeService::presentModal(modal, std::move(onComplete), openerOf(input...));
}

static constexpr auto overCurrent = UIModalPresentationStyle::OverCurrentContext;
static constexpr auto fullScreen = UIModalPresentationStyle::FullScreen;

void WireframeService::openModal(const ModalServiceType::selectorBankCard& modal, Completion onComplete) {
    if (modal.delegate.expired()) return;
    show("PaymentCardSelectorViewController", overCurrent, std::move(onComplete),
         ScreenInput{modal.data, modal.delegate});
}

void WireframeService::openModal(const ModalServiceType::commonPopup& modal, Completion onComplete) {
    show("ModalViewController", overCurrent, std::move(onComplete), modal);
}

void WireframeService::openModal(const ModalServiceType::alertPopup& modal, Completion onComplete) {
    show("AlertV2ViewController", overCurrent, std::move(onComplete), modal);
}

void WireframeService::openModal(const ModalServiceType::fullModal& modal, Completion onComplete) {
    show("BaseModalViewController", fullScreen, std::move(onComplete), modal);
}

void WireframeService::openModal(const ModalServiceType::kycModal& modal, Completion onComplete) {
    const auto startKyc = [delegate = modal.delegate] { open(Route::START_KYC, {}, delegate); };
    show("AlertNeedKycViewController", fullScreen, std::move(onComplete), ScreenInput{{}, modal.delegate},
         ModalServiceType::KycPrompt{startKyc});
}

void WireframeService::openModal(const ModalServiceType::photoFullScreen& modal, Completion onComplete) {
    show("ImageFullScreenViewController", fullScreen, std::move(onComplete), ScreenInput{modal.data, {}});
}

void WireframeService::openModal(const ModalServiceType::confirmPopup& modal, Completion onComplete) {
    show("ConfirmPopupViewController", overCurrent, std::move(onComplete), modal);
}
