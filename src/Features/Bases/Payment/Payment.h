#pragma once

#include "Features/Bases/Payment/AddLinkBankWebData.h"
#include "Features/Bases/Payment/NapasNote.h"
#include "Features/Bases/Payment/PaymentOutcome.h"
#include "Features/Bases/Payment/PaymentSource.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Texts/String+Texts.h"

#include <QSet>

class HDBankOTPInputView;

// Every payment takes one road:
//
//     checks -> first request -> (note) -> Face ID or PIN -> (OTP sheet or bank's page) -> detail -> outcome
//
// A screen derives from PayingViewController and hands over what is its own at the press. The road sees to the loading
// cover, a second press, wrong PINs, pushed messages, the host's status and the offer of Face ID.
//
//     void OrderViewController::onPressPay() {
//         const auto card = cardOf(selectedCard);
//         pay({
//             .record = {"PAYMENT", String::thanh_toan(), total},
//             .card = card,
//             .mayStart = [this] { return isBalanceKnown([this] { getBalance(); }); },
//             .askForCode = [=, this](auto reply) { viewModel->payOrder(order, card, reply); },
//             .note = noteFor(card, total),
//             .payWithFaceId = [=, this](auto reply) { viewModel->payOrderWithFaceId(order, card, reply); },
//             .fillOtpSheet =
//                 [=](HDBankOTPInputView& input) {
//                     input.type = HDBankOTPInputView::OTPType::Payment;
//                     input.requestPaymentHD = order.bankRequest(*card);
//                 },
//             .page = AddLinkBankWebData{.webviewTransactionType = WebviewTransactionType::topup},
//         });
//     }
//
// The screen owns these closures, and they run only while it is open: they take a bare `this`, never `retained`. Source
// and amount go in by value, as they are at the press. PaymentRequests.h shows the view model's side. A rule for every
// payment, such as a question before a large amount, belongs into PaymentAttempt::start, which knows the `record`.
// Its `amount` includes the fee only in a bank transfer, and no discount or bonus has been taken off.
struct Payment {
    enum class Order {
        NewCode,    // after a failed Face ID everything starts over, and the PIN confirms a new code
        SameCode,   // after a failed Face ID the PIN confirms the code that is there
        FaceIdFirst // a code is asked for only when the PIN is needed
    };

    RecordTexts record;
    Order order = Order::NewCode;
    std::optional<PaymentCard> card; // none: the wallet pays

    // --- The steps, in their order. Only the two requests must be there.
    std::function<bool()> mayStart;               // the screen's checks, with their own notices; may run twice
    std::function<void(PaymentReply)> askForCode; // may run twice, each time with a fresh audit number
    std::optional<NapasNote> note;
    std::function<void(PaymentReply)> payWithFaceId;
    // For a payment from a card. Sets `type` and what that type confirms; `card` and `responsePaymentHDOtp` are filled
    // in already.
    std::function<void(HDBankOTPInputView&)> fillOtpSheet;
    // All but the answer. The page shows the result itself and reports to the screen's `onCloseController`: no outcome
    // follows. Without this, an answer with a page counts as accepted.
    std::optional<AddLinkBankWebData> page;
    std::function<void()> beforePage;
    std::function<void(const PaymentOutcome&)> onOutcome; // in place of showing its record as the result
    std::function<void()> onStay; // it has ended without an outcome, and the user may press again

    // --- Where screens differ
    bool everyFirstRefusalEnds = false; // also "100", "183", "910" and "912" are outcomes
    bool onlyCodesAskForOtp = false;    // by Face ID, a refusal with the bank's reference doesn't
    bool offersFaceIdAtOnce = false;    // with the accepted PIN, not at the outcome or before the page
    bool isHostsPayment = true;         // false for a top-up on the way to another payment
    QSet<PaymentStep> staysIfNotSent{PaymentStep::FaceId}; // at the others, no network is a failed outcome
};

// The note, if a card of the card switch pays less than that takes.
inline std::optional<NapasNote> noteFor(const std::optional<PaymentCard>& card, qint64 amount, const NapasNote& note) {
    const bool isDue = card && !card->isDirectBank() && amount < Config::minNapasLimit();
    return isDue ? std::optional(note) : std::nullopt;
}
inline std::optional<NapasNote> noteFor(const std::optional<PaymentCard>& card, qint64 amount) {
    return noteFor(card, amount, {amount});
}
