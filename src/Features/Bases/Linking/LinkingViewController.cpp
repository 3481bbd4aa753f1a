#include "Features/Bases/Linking/LinkingViewController.h"

#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Router/WireframeService.h"
#include "ZuvelaPay.h"

// Each try has a screen of its own. One that is pending mustn't be told as failed because the next is refused.
void LinkingViewController::viewDidLoad() {
    PayingViewController::viewDidLoad();
    const auto& flow = ZPay::shared()->flow;
    if (flow->exportRouter == RouteExport::ZP_LINKBANK) flow->beginPayment();
}

// The last one may still lie on a screen that has closed.
template <class Panel> std::shared_ptr<Panel> LinkingViewController::freshPanel() {
    headerBox->setHidden(true);
    Panel::shared()->removeFromSuperview();
    return Panel::shared();
}

void LinkingViewController::showLinkSuccess(const Detail& data) {
    const bool isAutoPopBack = isLinkBankPayment && !LinkBankSuccessView::endsHostFlow();
    freshPanel<LinkBankSuccessView>()->addToParentView(*bodyPage, shared(this), data, isAutoPopBack);
}

void LinkingViewController::showLinkPending(const ResponseTransactionDetail& data) {
    freshPanel<LinkBankFailView>()->addToPendingParentView(*bodyPage, shared(this), data);
}

void LinkingViewController::showLinkFailure(const ResponseTransactionDetail& data, bool isDirectBank) {
    freshPanel<LinkBankFailView>()->addToParentView(*bodyPage, shared(this), data, std::nullopt, isDirectBank);
}

// {"popTopHome": false} is the way back from support.
void LinkingViewController::onCloseController(const Dictionary& data) {
    const auto& kit = ZPay::shared();
    if (value<bool>(data, Report::popTopHome) != false || kit->flow->exportRouter != RouteExport::ZP_LINKBANK)
        return PayingViewController::onCloseController(data);
    if (kit->flow->transactionStatus() == int(TransactionStatus::SUCCESS))
        LinkBankSuccessView::shared()->handleCountdownTimer();
}

void LinkingViewController::onPressHomeLinkBankSuccess(UIView&) {
    const bool leaves =
        LinkBankSuccessView::endsHostFlow() || ZPay::shared()->flow->exportRouter == RouteExport::QR_PAYMENT;
    leaves ? exitSDK() : popToHome();
}

void LinkingViewController::openSupport(const Detail& data) {
    WireframeService::open(Route::CREATE_SUPPORT_TICKET, data ? std::any(*data) : std::any(), shared(this));
}

void LinkingViewController::closeAndReport(const Dictionary& report, bool anim) {
    if (!hasClosed()) closeAndTell(report, anim);
}
