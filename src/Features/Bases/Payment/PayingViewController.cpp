#include "Features/Bases/Payment/PayingViewController.h"

#include "Features/Bases/Payment/PaymentAttempt.h"
#include "Features/Bases/Results/ShareStorePage.h"
#include "Features/Bases/Results/TransactionSucessView.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIView+Subviews.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/StringError.h"
#include "Supports/Theme/ImageAssetsString.h"
#include "ZuvelaPay.h"

void PayingViewController::pay(Payment payment) {
    if (attempt && attempt->isBusy()) return;
    const auto next = attempt = std::make_shared<PaymentAttempt>(*this, std::move(payment));
    next->start();
}

bool PayingViewController::mayBePaid() const { return attempt && attempt->mayBePaid(); }

void PayingViewController::cancelPayment() {
    if (attempt) attempt->cancel();
}

bool PayingViewController::isBalanceKnown() {
    if (!ZPay::shared()->BALANCE) showModalBalanceUpdating();
    return ZPay::shared()->BALANCE.has_value();
}

void PayingViewController::onModalClose() {
    if (attempt) attempt->onModalClose();
    BaseViewController::onModalClose();
}

void PayingViewController::handlerError400() {
    if (!mayBePaid()) BaseViewController::handlerError400();
}

// --- The result

void PayingViewController::showResult(const ResponseTransactionDetail& record,
                                      const std::optional<ResponseMyBill>& bill) {
    clearSubviews(*view());
    const auto result = TransactionSucessView::shared();
    if (record.statusTransaction() == StatusTransaction::PENDING)
        result->addToPendingParentView(*view(), shared(this), record, bill);
    else
        result->addToParentView(*view(), shared(this), record, bill);
}

bool PayingViewController::toastsWrongPin(const PaymentOutcome& outcome) {
    if (!outcome.error || outcome.error->errorCode != "047" || outcome.traceNumber) return false;
    if (retryLeft < 1) return true;
    const auto generic = MultiLangueString::text(StringError::code("400", StringError::TypeError::resCode));
    auto message = outcome.error->errMessage.value_or(generic);
    showToast({ImageAssetsString::fail_64, message.replace("$canRetry", QString::number(retryLeft--))});
    return true;
}

bool PayingViewController::homeLeavesKit() const {
    return ZPay::shared()->flow->exportRouter == RouteExport::QR_PAYMENT;
}

void PayingViewController::goHome() { homeLeavesKit() ? exitSDK() : popToHome(); }

void PayingViewController::onPressShare(TransactionSucessView&) { shareStorePage(*this); }

void PayingViewController::onPressSupport(TransactionSucessView&, const ResponseTransactionDetail& data) {
    WireframeService::open(Route::CREATE_SUPPORT_TICKET, data, shared(this));
}

void PayingViewController::onCloseController(const Dictionary& data) {
    if (value<bool>(data, "popTopHome") != false) return BaseViewController::onCloseController(data);
    TransactionSucessView::shared()->handleCountdownTimer(ZPay::shared()->flow->exportRouter != RouteExport::HOME);
}
