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
    const auto status = detail.statusTransaction();
    if (status == StatusTransaction::PENDING) return showLinkPending(detail);
    const bool isLinked = status == StatusTransaction::SUCCESS && !LinkBankFailView::wasSavedBefore(detail);
    isLinked ? showLinkSuccess(detail) : showLinkFailure(detail);
}

void AddLinkBankWebNormalViewController::showTicketResult(const ResponseTransactionDetail& detail) {
    WireframeService::open(Route::XQ_PAYMENT_RESULT, StatusTheme::of(detail).explained(), shared(this));
}

void AddLinkBankWebNormalViewController::showPaymentResult(const ResponseTransactionDetail& detail) {
    const auto result = TransactionSucessView::shared();
    if (detail.statusTransaction() != StatusTransaction::PENDING)
        return result->addToParentView(*view(), shared(this), detail);
    const auto report = whileOpen([this](TransactionStatus status) {
        if (webData.isNotiTopupSuccess) closeAndReport({{Report::topupSuccess, status}}, false);
    });
    result->addToPendingParentView(*view(), shared(this), detail, std::nullopt, webData.isNotiTopupSuccess, report);
}

// --- Their buttons

bool AddLinkBankWebNormalViewController::homeLeavesKit() const {
    return serves(paymentXQ) || serves(paymentZJ) || LinkingViewController::homeLeavesKit();
}

void AddLinkBankWebNormalViewController::onPressSelectOrderPayment(UIView&) {
    ZPay::shared()->flow->exportRouter == RouteExport::HOME ? closeAndReport({{Report::linkBankSuccess, false}}, false)
                                                            : exitSDK();
}
