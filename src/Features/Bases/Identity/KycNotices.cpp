/*
 * Decides what the user is told about the identity check, from the status in `WalletViewModel` and
 * the action that a message names. `withKycStatus` asks for the status when it is unknown and then
 * runs the caller's step. `handleFlowKyc` expects a loaded model, lets `stateFor` pick a state,
 * and opens the prompt or a full-screen modal for it. The callbacks hold the opener as a bare
 * pointer, so they are handed on through `whileOpen` or `weakly`.
 */
#include "Features/Bases/Identity/KycNotices.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Identity/PopupWalletWaitKYCView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Sheets/NoticeSheet.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Supports/Router/SupportRouter.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using enum BaseModalViewType;

void withKycStatus(BaseViewController& screen, std::function<void()> then) {
    const auto model = std::make_shared<WalletViewModel>();
    // Holds the model by shared pointer, and the reply's callback holds a copy of this lambda, so
    // the model lives until the reply has been handled.
    const auto isKnown = [model] { return model->kycSuccess() || model->statusText(); };
    if (isKnown()) return then();
    auto* opener = &screen;
    opener->showLoading(true);
    model->kycStatus(opener->whileOpen([=](const auto&, const auto& error) {
        opener->showLoading(false);
        // Tested before the error: once the status is known the caller's step runs, even if the
        // reply carries an error as well.
        if (isKnown()) return then();
        if (error && !isLeftToTheKit(error)) opener->showAlertTypeSystem(messageOf(error));
    }));
}

void showModalWaitKyc(BaseViewController& screen) {
    screen.modalFrom = ModalType::waitingKyc;
    screen.openModal(noticeWith<PopupWalletWaitKYCView>(String::dong()));
}

void showKycReviewAndLeave(BaseViewController& screen) {
    auto* opener = &screen;
    ZPay::shared()->flow->supportRouter = rawValue(SupportRouter::KYC);
    WireframeService::openModal(ModalServiceType::fullModal{
        .childView = KYC_PROCESSING,
        .dismissModal = weakly(opener, [opener] { opener->exitSDK(); }),
        .handleSupportCenter =
            weakly(opener, [opener] { WireframeService::open(Route::CREATE_SUPPORT_TICKET, {}, shared(opener)); }),
    });
}

bool isKycAction(const QString& action) {
    return std::ranges::any_of(std::array{KYC_PROCESSING, KYC_SUCCESS, KYC_FAIL, KYC_START},
                               [&](auto type) { return action == rawValue(type); });
}

// A verified model wins over any action. If it isn't verified and has no status, an action of
// `KYC_SUCCESS` still gives `KYC_PROCESSING`: the message alone doesn't make the check a success.
static BaseModalViewType stateFor(const WalletViewModel& model, const QString& action) {
    if (model.kycSuccess()) return KYC_SUCCESS;
    if (action == rawValue(KYC_START)) return KYC_START;
    // Nobody is told "rejected" only because the status is unknown.
    const bool isWaiting = model.statusText() ? model.kycReview() : action != rawValue(KYC_FAIL);
    return isWaiting ? KYC_PROCESSING : KYC_FAIL;
}

void handleFlowKyc(BaseViewController& screen, const WalletViewModel& model, const QString& action) {
    if (!screen.isOpen()) return;
    auto* opener = &screen;
    const auto prompt = [opener] { WireframeService::openModal(ModalServiceType::kycModal{shared(opener)}); };
    const auto open = [opener](Route route) { WireframeService::open(route, std::any(), shared(opener)); };
    const auto state = stateFor(model, action);
    // Holds a copy of the state, so the button acts on what the modal showed, even if the model
    // changes meanwhile. For `KYC_PROCESSING` it does nothing.
    const auto confirm = [=] {
        if (state == KYC_FAIL) prompt();
        if (state == KYC_SUCCESS) open(Route::LINK_BANK);
    };

    ZPay::shared()->flow->supportRouter = rawValue(SupportRouter::KYC);
    if (state == KYC_START) return prompt();
    WireframeService::openModal(ModalServiceType::fullModal{
        .childView = state,
        .dismissModal = weakly(opener, [opener] { opener->popToHome(); }),
        .handleSupportCenter = weakly(opener, [open] { open(Route::CREATE_SUPPORT_TICKET); }),
        .handleConfirmKyc = weakly(opener, confirm),
    });
}
