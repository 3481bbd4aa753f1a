#include "Features/Bases/Results/StatusTheme.h"
#include "Features/Bases/Results/TransactionSucessView.h"
#include "Features/CardLinking/AddLinkBankWebNormalViewController.h"
#include "Supports/Router/WireframeService.h"
#include "ZuvelaPay.h"

using enum WebviewTransactionType;

void AddLinkBankWebNormalViewController::showOutcome(const ResponseTransactionDetail& detail) {
    if (serves(linkBank)) return showLinkResult(detail);
    serves(paymentXQ) ? showTicketResult(detail) : showPaymentResult(detail);
}

void AddLinkBankWebNormalViewController::showLinkResult(const ResponseTransactionDetail& detail) {
    headerBox->setHidden(true);
    const auto status = detail.statusTransaction();
    if (status == StatusTransaction::PENDING)
        return LinkBankFailView::shared()->addToPendingParentView(*bodyPage, shared(this), detail);
    if (status == StatusTransaction::FAILED || LinkBankFailView::wasSavedBefore(detail))
        return LinkBankFailView::shared()->addToParentView(*bodyPage, shared(this), detail);

    const bool isAutoPopBack = webData.isLinkBankPayment && !LinkBankSuccessView::endsHostFlow();
    LinkBankSuccessView::shared()->removeFromSuperview();
    LinkBankSuccessView::shared()->addToParentView(*bodyPage, shared(this), detail, isAutoPopBack);
}

void AddLinkBankWebNormalViewController::showTicketResult(const ResponseTransactionDetail& detail) {
    WireframeService::open(Route::XQ_PAYMENT_RESULT, StatusTheme::of(detail).explained(), shared(this));
}

void AddLinkBankWebNormalViewController::showPaymentResult(const ResponseTransactionDetail& detail) {
    const auto result = TransactionSucessView::shared();
    if (detail.statusTransaction() != StatusTransaction::PENDING)
        return result->addToParentView(*view(), shared(this), detail);
    const auto report = whileOpen([this](TransactionStatus status) {
        if (webData.isNotiTopupSuccess) closeAndReport({{"topupSuccess", status}}, false);
    });
    result->addToPendingParentView(*view(), shared(this), detail, std::nullopt, webData.isNotiTopupSuccess, report);
}

// --- Their buttons

bool AddLinkBankWebNormalViewController::homeLeavesKit() const {
    return serves(paymentXQ) || serves(paymentZJ) || PayingViewController::homeLeavesKit();
}

void AddLinkBankWebNormalViewController::onPressHomeLinkBankSuccess(UIView&) {
    const bool leaves = LinkBankSuccessView::endsHostFlow() || ZPay::shared()->exportRouter == RouteExport::QR_PAYMENT;
    leaves ? exitSDK() : popToHome();
}

void AddLinkBankWebNormalViewController::onPressSelectOrderPayment(UIView&) {
    ZPay::shared()->exportRouter == RouteExport::HOME ? closeAndReport({{"linkBankSuccess", false}}, false) : exitSDK();
}

void AddLinkBankWebNormalViewController::onPressLinkBankKycSuccessSupport(
    UIView&, const std::optional<ResponseTransactionDetail>& data) {
    openSupport(data);
}

void AddLinkBankWebNormalViewController::onPressLinkBankKycFailSupport(
    UIView&, const std::optional<ResponseTransactionDetail>& data) {
    openSupport(data);
}

void AddLinkBankWebNormalViewController::openSupport(const std::optional<ResponseTransactionDetail>& data) {
    WireframeService::open(Route::CREATE_SUPPORT_TICKET, data ? std::any(*data) : std::any(), shared(this));
}

void AddLinkBankWebNormalViewController::closeAndReport(const Dictionary& report, bool anim) {
    if (hasClosed()) return;
    dismissViewController(anim, [this, report] { sendToDelegate(report); });
}
