/*
 * Describes one payment to pay() as a set of callbacks and turns its outcome into the result
 * screen. The callbacks choose between card and wallet, and share the source that was selected at
 * the press. The outcome comes back to catchXQAResult(), which uses the transaction's detail if
 * there is one and otherwise builds a status from the trace number and the error.
 */
#include "Features/Ticket/Texts.h"
#include "Features/Ticket/XQATicketPaymentViewController.h"

#include "Balances.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Payment/OrderPayment.h"
#include "Features/Bases/Results/StatusTheme.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Texts/StringError.h"

void XQATicketPaymentViewController::onPressSubmit() {
    // Copied at the press, so the callbacks keep this source even if selectedCard changes while
    // the payment runs.
    const auto source = selectedCard;
    const auto card = cardOf(source);
    pay({
        .record = {"PAYMENT", String::thanh_toan(), booking.amount},
        .card = card,
        .mayStart =
            [=, this] {
                // The checks run from left to right and stop at the first that fails. total() is
                // worked out when the check runs, not at the press, so it includes a fee that
                // arrived in between.
                return checkPaymentLimits(*this, total(), source) && isBalanceKnown([this] { getBalance(); }) && fee &&
                       timeToPay->isOpen();
            },
        .askForCode =
            [=, this](auto reply) {
                source ? viewModel->doRequestXQAPaymentHDBank(booking.bankRequest(*source), reply)
                       : viewModel->doRequestXQAPaymentEwallet(booking.walletRequest(), reply);
            },
        .note = noteFor(card, total(), {.needAmount = total(), .height = 280}),
        .payWithFaceId = [=, this](auto reply) { viewModel->doXQPayWithFaceId(booking, source, reply); },
        .fillOtpSheet =
            [=, this](HDBankOTPInputView& input) {
                input.type = HDBankOTPInputView::OTPType::Payment;
                // Meant for a card payment only, as it reads the card from source. It builds a new
                // request, with another audit number than the one that askForCode sends.
                input.requestPaymentHD = booking.bankRequest(*source);
            },
        .page = AddLinkBankWebData{.webviewTransactionType = WebviewTransactionType::paymentXQ},
        .onOutcome = [this](const auto& outcome) { catchXQAResult(outcome); },
    });
}

// --- The outcome

static StatusTheme statusWithoutDetail(const PaymentOutcome& outcome, const Booking& booking) {
    ShowData data{.title = String::thanh_toan(),
                  .money = booking.amount,
                  .id = outcome.traceNumber.value_or(noTraceNumber),
                  .details = {{.name = String::ma_dat_cho(), .type = "DATA", .value = booking.bookingId, .order = "0"},
                              {.name = String::ma_don_hang(), .type = "DATA", .value = booking.orderId, .order = "1"}}};
    // A trace number without a detail leaves the outcome open, so the status is pending even if
    // there is an error as well. Without the number it is a failure.
    if (outcome.traceNumber) return StatusTheme::pending(data).explained();
    if (!outcome.error) return StatusTheme::fail(data).explained();
    // Used when the error brings no message of its own.
    const auto general = MultiLangueString::text(StringError::code("400", StringError::TypeError::resCode));
    data.message = outcome.error->errMessage.value_or(general);
    return StatusTheme::fail(data);
}

void XQATicketPaymentViewController::catchXQAResult(const PaymentOutcome& outcome) {
    // Stopped first, or the countdown could still reach expire() while the result opens.
    timeToPay->stop();
    buttonSubmit->disableView(); // the status takes a moment to cover it
    const auto& detail = outcome.detail;
    auto result = detail ? StatusTheme::of(*detail).explained() : statusWithoutDetail(outcome, booking);
    // Reading detail here relies on statusWithoutDetail() making only pending and failed statuses,
    // so that SUCCESS implies a detail.
    if (result.status == StatusTransaction::SUCCESS) balances().takeLast(detail->lastBalance);
    result.data.time = getNowFormat();
    result.data.fee = fee.value_or(0);
    result.data.bank = selectedCard;
    WireframeService::open(Route::XQ_PAYMENT_RESULT, result, shared(this));
}
