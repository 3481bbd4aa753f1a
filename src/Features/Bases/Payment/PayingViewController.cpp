/*
 * Runs a screen's payments through a PaymentAttempt, one at a time, and turns what comes back into
 * a result view, a toast or a report to the opener. pay wraps the screen's onOutcome, so that an
 * outcome first updates the PIN tries and gets its record, and only then reaches the screen or
 * showResult. The count of tries belongs to the screen: a new payment replaces the attempt but
 * goes on with the same count.
 */
#include "Features/Bases/Payment/PayingViewController.h"

#include "Balances.h"
#include "Cores/Networking/API/Responses/ResponsePasscodeError.h"
#include "Features/Bases/Payment/PaymentAttempt.h"
#include "Features/Bases/Results/ShareStorePage.h"
#include "Features/Bases/Results/TransactionSucessView.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Extensions/UIView+Subviews.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/StringError.h"
#include "Supports/Theme/ImageAssetsString.h"
#include "ZuvelaPay.h"

void PayingViewController::pay(Payment payment) {
    if (attempt && attempt->isBusy()) return;
    // A source text that the screen has set stays. This comes before the record is copied into the
    // closure below, which would otherwise miss the text.
    if (payment.record.source.isEmpty()) payment.record.source = sourceText(payment.card);
    // The closure takes the screen's own onOutcome out before it takes its place, and copies the
    // record, since the payment itself is moved into the attempt.
    payment.onOutcome = [this, paid = payment.record, own = std::move(payment.onOutcome)](PaymentOutcome outcome) {
        // Goes first because it rewrites the error's message, which recordOf and the screen are
        // then given.
        if (outcome.error) countTries(*outcome.error);
        outcome.record = recordOf(outcome, paid);
        own ? own(outcome) : showResult(outcome.record);
    };
    // The local pointer keeps the attempt alive until start returns, even if the member is
    // replaced meanwhile.
    const auto next = attempt = std::make_shared<PaymentAttempt>(*this, authorisation, std::move(payment));
    next->start();
}

bool PayingViewController::mayBePaid() const {
    // Goes from this screen up through those presented over it, and passes over the ones that
    // don't pay.
    for (const UIViewController* shown = this; shown; shown = shown->presentedViewController()) {
        const auto* paying = dynamic_cast<const PayingViewController*>(shown);
        if (paying && paying->attempt && paying->attempt->mayBePaid()) return true;
    }
    return false;
}

void PayingViewController::cancelPayment() {
    if (attempt) attempt->cancel();
}

bool PayingViewController::isBalanceKnown(Action loadAgain) {
    if (!heldBalance()) showModalBalanceUpdating(whileOpen(std::move(loadAgain)));
    return heldBalance().has_value();
}

void PayingViewController::onStepClose() {
    if (attempt) attempt->onSheetClose();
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

void PayingViewController::tellTopup(const ResponseTransactionDetail& record) {
    // One closure for all ends: a success or failure runs it at once, while a pending record hands
    // it to the pending view, to be run later.
    const auto tell = whileOpen([this](TransactionStatus status) { closeAndTell({{Report::topupSuccess, status}}); });
    switch (record.statusTransaction()) {
    case StatusTransaction::SUCCESS:
        // Before the opener is told, so that it finds the new balance.
        balances().takeLast(record.lastBalance);
        return tell(TransactionStatus::SUCCESS);
    case StatusTransaction::FAILED:
        return tell(TransactionStatus::FAIL);
    case StatusTransaction::PENDING:
        clearSubviews(*view());
        TransactionSucessView::shared()->addToPendingParentView(*view(), shared(this), record, {}, true, tell);
    }
}

// The message of a wrong PIN has a place for the tries that are left, which its data may tell.
void PayingViewController::countTries(AppError& error) {
    if (error.errorCode != "047") return;
    // Counted down even if the answer brings its own number, which only goes into the message.
    // After the first refusal retryLeft is 4; if the answer says 3, the user reads 3 and retryLeft
    // stays 4.
    --retryLeft;
    const auto answer = JsonUtils::parse<ResponsePasscodeError>(error.rawResponse);
    const auto left = answer && answer->resData ? answer->resData->canRetry : retryLeft;
    if (error.errMessage) error.errMessage->replace("$canRetry", QString::number(left));
}

bool PayingViewController::toastsWrongPin(const PaymentOutcome& outcome) {
    // With a trace number the refusal isn't treated as a mere wrong PIN, and the caller handles
    // the outcome itself.
    if (!outcome.error || outcome.error->errorCode != "047" || outcome.traceNumber) return false;
    const auto generic = MultiLangueString::text(StringError::code("400", StringError::TypeError::resCode));
    // countTries has already run: refusals one to four leave 4, 3, 2 and 1 and show a toast, the
    // fifth leaves 0 and shows none. The result is true in both cases, so the caller need not show
    // anything more.
    if (retryLeft > 0) showToast({ImageAssetsString::fail_64, outcome.error->errMessage.value_or(generic)});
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
    // Only an explicit false resumes the countdown; a missing entry closes as usual.
    if (value<bool>(data, Report::popTopHome) != false) return BaseViewController::onCloseController(data);
    TransactionSucessView::shared()->handleCountdownTimer(ZPay::shared()->flow->exportRouter != RouteExport::HOME);
}
