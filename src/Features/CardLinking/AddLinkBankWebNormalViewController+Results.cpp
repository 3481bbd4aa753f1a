#include "Features/Bases/Results/StatusTheme.h"
#include "Features/CardLinking/AddLinkBankWebNormalViewController.h"
#include "Supports/Router/WireframeService.h"
#include "ZuvelaPay.h"

using enum WebviewTransactionType;

void AddLinkBankWebNormalViewController::showOutcome(const ResponseTransactionDetail& detail) {
    if (serves(linkBank)) return showLinkResult(detail);
    serves(paymentXQ) ? showTicketResult(detail) : showResult(detail);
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

// --- Their buttons

bool AddLinkBankWebNormalViewController::homeLeavesKit() const {
    return serves(paymentXQ) || serves(paymentZJ) || LinkingViewController::homeLeavesKit();
}

void AddLinkBankWebNormalViewController::onPressSelectOrderPayment(UIView&) {
    ZPay::shared()->flow->exportRouter == RouteExport::HOME ? closeAndReport({{Report::linkBankSuccess, false}}, false)
                                                            : exitSDK();
}
