/*
 * Turns the chosen source into a payment and shows how it ended. pay() drives the steps through
 * the callbacks given here, and the outcome comes back to catchXQAResult(). In each request points
 * come first, then a bank, and the wallet pays when neither is chosen.
 */
#include "Features/QR/QRConfirmOrderViewController.h"

#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Payment/OrderPayment.h"
#include "Features/Bases/Results/TransactionSucessView.h"
#include "Features/QR/Texts.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Texts/StringError.h"

using MultiLangueString::text;

void QRConfirmOrderViewController::onPressNext() {
    // The callbacks capture these copies, so a source chosen later doesn't change a payment that
    // is under way.
    const auto source = selectedCard;
    const auto points = selectedSubBalance;
    const auto card = cardOf(source);
    // Built anew whenever a step needs it, and empty for the wallet and for points.
    const auto bankRequest = [=, this] {
        return source ? std::optional(QRViewModel::bankRequest(qrParseResponse, *source)) : std::nullopt;
    };
    pay({
        .record = {"MERCHANT_VNPAY", String::payByScanningQR(), qrParseResponse.transactionAmountValue()},
        .card = card,
        .mayStart = [this] { return isBalanceKnown([this] { getBalance(); }) && isWithinLimit(); },
        .askForCode =
            [=, this](auto reply) {
                if (points) return viewModel->qrPayWithOrvane(qrParseResponse, *points, false, reply);
                // bankRequest() is dereferenced only where source is set, which is when it has a
                // value.
                source ? viewModel->qrPayWithBank(*bankRequest(), reply)
                       : viewModel->qrPay({QRViewModel::orderOf(qrParseResponse)}, reply);
            },
        .note = noteFor(card, qrParseResponse.total()),
        .payWithFaceId =
            [=, this](auto reply) {
                // The same call as for the code, with true in place of false to pay by Face ID.
                if (points) return viewModel->qrPayWithOrvane(qrParseResponse, *points, true, reply);
                viewModel->doQRPayWithFaceId(bankRequest(), qrParseResponse, reply);
            },
        .fillOtpSheet =
            [=](HDBankOTPInputView& input) {
                input.type = HDBankOTPInputView::OTPType::Payment;
                input.requestPaymentHD = anyOf(bankRequest());
            },
        .page = AddLinkBankWebData{.webviewTransactionType = WebviewTransactionType::topup,
                                   .title = String::xac_nhan_thanh_toan()},
        .onOutcome = [this](const auto& outcome) { catchXQAResult(outcome); },
        .staysIfNotSent = points ? QSet<PaymentStep>() : QSet{PaymentStep::FaceId},
    });
}

bool QRConfirmOrderViewController::isWithinLimit() {
    // An amount equal to the maximum passes. The maximum comes from limits(), so it can change
    // with the chosen bank.
    const bool isWithin = qrParseResponse.transactionAmountValue() <= limits().max;
    if (!isWithin) showAlertTypeSystem(String::so_tien_vuot_qua_han_muc_giao_dich());
    return isWithin;
}

// --- The outcome

static void explain(ResponseTransactionDetail& record, const AppError& error) {
    record.resCode = error.errorCode;
    // A pending record gets the code but no error text, because it hasn't failed. For the others,
    // the general text for 400 steps in when the error brings no message.
    if (record.statusTransaction() != StatusTransaction::PENDING)
        record.errMessage = error.errMessage.value_or(text(StringError::code("400", StringError::TypeError::resCode)));
}

void QRConfirmOrderViewController::catchXQAResult(const PaymentOutcome& outcome) {
    // When this returns true the toast is the whole answer, and no result is shown.
    if (toastsWrongPin(outcome)) return;
    auto record = outcome.record;
    // A detail outranks the error, which is written into the record only when there is no detail.
    if (!outcome.detail && outcome.error) explain(record, *outcome.error);
    showResult(record);
    if (outcome.detail && outcome.detail->statusTransaction() != StatusTransaction::PENDING)
        TransactionSucessView::shared()->configIfQR(*outcome.detail);
}
