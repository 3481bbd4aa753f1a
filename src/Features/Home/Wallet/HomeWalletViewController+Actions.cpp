/*
 * Turns taps, delegate calls and the answers to notices into screens. Cash-in, transfer and
 * payment pass through ifReadyToPay, which runs the action at once, asks for a bank or does
 * nothing. Cash-out and QR payment check the identity themselves, because they also tell an
 * unverified user what is missing. The QR payment flow differs in several places: the body of the
 * home stays hidden, and declining to link a bank leaves the kit.
 */
#include "Features/Bases/Identity/KycNotices.h"
#include "Features/Bases/Linking/NeedBankAlert.h"
#include "Features/Bases/Results/OpenTransaction.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Home/Tabs/BaseTabBarController.h"
#include "Features/Home/Wallet/HomeWalletViewController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Services/RequestPermission.h"
#include "ZuvelaPay.h"

static bool isQRFlow() { return ZPay::shared()->flow->exportRouter == RouteExport::QR_PAYMENT; }

void HomeWalletViewController::open(Route route, std::any data) {
    WireframeService::open(route, std::move(data), shared(this));
}

// Finds the notice by address, so a view that is none of these three is ignored. setupTaps
// registers the same three.
void HomeWalletViewController::onTapViewHandler(UIView& mView) {
    const auto is = [&](const auto& outlet) { return &mView == outlet.get(); };
    if (is(viewNotKyc)) showKycPrompt();
    if (is(viewKycReview)) showModalWaitKyc(*this);
    if (is(viewNotLinkBank)) onPressWalletAddCard();
}

// --- Money

void HomeWalletViewController::onPressAction(WalletActionButton button) {
    switch (button) {
    case WalletActionButton::NapTien:
        return showCashInVC({});
    case WalletActionButton::ChuyenTien:
        return showTransferVC({});
    case WalletActionButton::RutTien:
        return showCashOutVC({});
    case WalletActionButton::ThanhToan:
        return showQRPaymentVC(scannerData());
    }
}

// Stays silent for an unverified user; a caller that wants to explain must check first, as
// showCashOutVC does. The action runs before this returns, so callers may capture by reference.
void HomeWalletViewController::ifReadyToPay(const Action& action) {
    if (viewModel->kycSuccess()) linkBankViewModel->hasLinkCard() ? action() : showModalNeedAddBank(false);
}

void HomeWalletViewController::showCashInVC(const std::any& data) {
    ifReadyToPay([&] { open(Route::CASHIN, data); });
}

void HomeWalletViewController::showTransferVC(const std::any& data) {
    ifReadyToPay([&] { open(Config::showTransferIBFT() ? Route::TRANSFER_MONEY : Route::TRANSFER_WALLET, data); });
}

// Money goes out only to a bank that is linked directly, not to a card of the card switch.
void HomeWalletViewController::showCashOutVC(const std::any& data) {
    if (viewModel->kycSuccess()) {
        // Holds a copy of the data, since callLinkCards may run this long after the method has
        // returned.
        const auto withdraw = [this, data] {
            ZPay::shared()->getLinkedDirectBank() ? open(Route::CASHOUT, data) : showModalNeedAddBank(true);
        };
        return ZPay::shared()->LINKED_BANK ? withdraw() : callLinkCards(withdraw);
    }
    // The status is looked at inside the callback, not before. None or rejected leads to the
    // prompt, waiting to the notice; with another status nothing opens.
    withKycStatus(*this, [this] {
        if (viewModel->kycNone() || viewModel->kycReject()) return showKycPrompt();
        if (viewModel->kycWaiting()) showModalWaitKyc(*this);
    });
}

void HomeWalletViewController::showQRPaymentVC(const std::any& data) {
    const auto* top = getTopViewController();
    // A second request while the payment screen is on top is dropped, so that screen is not
    // stacked twice.
    if (top && top->className() == WireframeService::screenName(Route::PAYMENT)) return;
    bodySignedView->setHidden(isQRFlow());
    if (viewModel->kycSuccess()) return ifReadyToPay([&] { open(Route::PAYMENT, data); });
    withKycStatus(*this, [this] { viewModel->kycReview() ? showKycReviewAndLeave(*this) : showKycPrompt(); });
}

// The weak pointer lets the dictionary travel without keeping the home alive.
ZPay::Dictionary HomeWalletViewController::scannerData() {
    return {{"screen", std::weak_ptr(shared<BaseViewController>(this))}};
}

// The answer about the camera is not looked at: the request goes on to the delegate either way,
// unless the delegate is gone.
void HomeWalletViewController::onApprove() {
    RequestPermission::shared().requestCameraPermission(whileOpen([this](bool) {
        if (const auto actions = walletDelegate.lock()) actions->showQRPaymentVC({});
    }));
}

// --- What the user has to do first

void HomeWalletViewController::showKycPrompt() {
    WireframeService::openModal(ModalServiceType::kycModal{shared(this)});
}

// In the QR flow both answers ignore `isWithdraw`: linking carries a "linkBankPayment" mark,
// declining leaves the kit. Elsewhere a withdrawal leads to the direct banks, and declining
// changes nothing.
void HomeWalletViewController::showModalNeedAddBank(bool isWithdraw) {
    const auto link = [this, isWithdraw] {
        if (isQRFlow()) return open(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}});
        isWithdraw ? open(Route::VIEW_DIRECT_BANK) : onPressWalletAddCard();
    };
    const auto decline = [this] {
        if (isQRFlow()) exitSDK();
    };
    showModalAlertV2(needBankAlert(whileOpen(link), whileOpen(decline)));
}

void HomeWalletViewController::onPressWalletAddCard() {
    if (viewModel->kycSuccess()) open(Route::LINK_BANK);
}

// --- Elsewhere

void HomeWalletViewController::onPressWallAddedCard(
    const std::optional<BaseAPIResponse::ResponseLinkBank::CardData>& card) {
    open(Route::CARD_INFO, card ? std::any(*card) : std::any());
}

// A utility just names its service. The configured entry with the same name supplies the route and
// is handed over as data; without a match nothing opens.
void HomeWalletViewController::showUtil(const ResponseAppConfig::Utility& utility) {
    const auto& configuration = ZPay::shared()->APP_CONFIG;
    if (!configuration || !configuration->service) return;
    const auto& services = *configuration->service;
    const auto found = std::ranges::find(services, utility.service, &ResponseAppConfig::Service::service);
    if (found != services.end()) WireframeService::open(found->service, *found, shared(this));
}

void HomeWalletViewController::showAccountManager() {
    if (!Config::isWalletApp() || !navigationController()) return open(Route::ACCOUNT_MANAGER);
    // Account management is taken to be the last tab: with five controllers, index 4. A new tab
    // must therefore go before it.
    if (auto* tabs = dynamic_cast<BaseTabBarController*>(tabBarController()))
        tabs->selectTab(tabs->viewControllers().size() - 1);
}

void HomeWalletViewController::showHistoryDetail(const ResponseTransactionDetail& hisData) {
    openTransaction(*this, hisData.traceID);
}
