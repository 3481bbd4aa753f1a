#include "Features/Bases/Payment/PaymentAttempt.h"

#include "Balances.h"
#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Router/WireframeService.h"
#include "ZuvelaPay.h"

using enum PaymentStep;

// A step for a later turn. It is dropped if the attempt is over by then, a pushed message has come or the screen has
// closed; the host's status then stays as it is.
template <class Step> auto PaymentAttempt::later(Step step) {
    return weakly(this, [this, step](const auto&... values) {
        const auto keep = shared(&screen);
        if (screen.signalNoti || !screen.isOpen()) end();
        if (!isOver) step(values...);
    });
}

// --- Up to the confirming request

void PaymentAttempt::start() {
    screen.dismissKeyBoard(); // the keys would still come through the cover
    if (doesHostWait()) flow->beginPayment();
    if (payment.mayStart && !payment.mayStart()) return stay();
    waitFor(Wait::Sheet);
    screen.checkHasPasscode(later([this](bool hasPin) {
        if (!hasPin) return stay();
        if (payment.order == Payment::Order::FaceIdFirst && authorisation.isByFaceId()) return authorise();
        askForCode();
    }));
}

void PaymentAttempt::askForCode() { payment.askForCode(replyTo(First)); }

void PaymentAttempt::authorise(const QString& pinMessage) {
    waitFor(authorisation.isByFaceId() ? Wait::FaceId : Wait::Sheet);
    authorisation.ask(pinMessage, {.onPin = later([this](const QString& proof) { confirmWithPin(proof); }),
                                   .onFaceId = later([this] { confirmWithFaceId(); }),
                                   .onStartOver = later([this] { afterFailedFaceId(); }),
                                   .onForgotPin = later([this] { stay(); })});
}

void PaymentAttempt::afterFailedFaceId() {
    switch (payment.order) {
    case Payment::Order::NewCode:
        return start();
    case Payment::Order::SameCode:
        return authorise();
    case Payment::Order::FaceIdFirst:
        return askForCode();
    }
}

void PaymentAttempt::confirmWithPin(const QString& proof) {
    setInDoubt(true);
    pinProof = proof;
    BaseViewModel().confirmTransactionPasscode(authCode, proof, replyTo(Pin));
}

void PaymentAttempt::confirmWithFaceId() {
    setInDoubt(true);
    payment.payWithFaceId(replyTo(FaceId));
}

// --- What follows each kind of answer

// Covers the screen before the request leaves: without a network the reply comes before the sending call returns.
PaymentReply PaymentAttempt::replyTo(PaymentStep step) {
    waitFor(Wait::Answer);
    return retained(&screen, later([this, step](const PaymentAnswer& answer) { answered(step, answer); }));
}

void PaymentAttempt::answered(PaymentStep step, const PaymentAnswer& answer) {
    std::visit([&](const auto& kind) { follow(step, kind); }, answer);
}

void PaymentAttempt::follow(PaymentStep step, const NotSent&) {
    payment.staysIfNotSent.contains(step) ? stay() : finish({step});
}

void PaymentAttempt::follow(PaymentStep, const AuthCode& answer) {
    authCode = answer.code;
    if (!payment.note) return authorise();
    waitFor(Wait::Sheet);
    screen.showModalNotedNapas(*payment.note, later([this] { authorise(); }));
}

void PaymentAttempt::follow(PaymentStep step, const BankPage& answer) {
    if (!payment.page) return follow(step, Accepted{answer.page.traceNumber});
    confirmed(step);
    offerFaceId();
    waitFor(Wait::Page);
    if (payment.beforePage) payment.beforePage();
    auto page = *payment.page;
    page.data = answer.page;
    WireframeService::open(Route::LINK_WEB_BANK, page, shared(this));
}

void PaymentAttempt::follow(PaymentStep step, const Recorded& answer) {
    const auto& refusal = answer.refusal;
    if (isOtpDue(step, answer)) {
        openOtpSheet(answer);
        confirmed(step);
    } else if (refusal && (refusal->errorCode == "910" || answer.transactionId.isEmpty())) {
        follow(step, Refused{*refusal});
    } else {
        follow(step, Accepted{answer.traceNumber});
    }
}

void PaymentAttempt::follow(PaymentStep step, const Accepted& answer) {
    confirmed(step);
    const auto number = answer.traceNumber;
    if (number.isEmpty()) return finish({.step = step, .traceNumber = noTraceNumber});
    waitFor(Wait::Answer);
    const auto lookedUp = [this, number](const auto& detail, const std::optional<AppError>& error) {
        finish({Detail, detail, error, error ? transactionNamedBy(*error).value_or(number) : number});
    };
    BaseViewModel().transactionDetails({number}, retained(&screen, later(lookedUp)));
}

void PaymentAttempt::follow(PaymentStep step, const Refused& answer) {
    const auto& error = answer.error;
    if (isLeftToTheKit(error) && (step == First || step == FaceId)) return stay();

    // A first request moves no money, whatever its refusal names.
    const auto traceNumber = step == First ? std::nullopt : transactionNamedBy(error);
    const PaymentOutcome outcome{.step = step, .error = error, .traceNumber = traceNumber};
    if (step != Pin && (step != First || payment.everyFirstRefusalEnds)) return finish(outcome);
    setInDoubt(false);
    waitFor(Wait::Nothing);
    const auto stays = later([this] { stay(); });
    const auto asksAgain = [&] {
        authorisation.insistOnPin();
        step == Pin ? authorise(getString(error.errMessage)) : stay();
    };
    screen.catchPasscodeError(error, [&] { finish(outcome); }, asksAgain, stays, stays);
}

void PaymentAttempt::follow(PaymentStep step, const Unknown& answer) {
    finish({.step = step, .error = answer.error, .traceNumber = step == Otp ? traceNumber : noTraceNumber});
}

// The bank's reference shows that a code was sent: in an accepted payment, by Face ID also in a refused one. The card
// switch gives one too, and sends nothing. Otherwise a refusal says it by its own code.
bool PaymentAttempt::isOtpDue(PaymentStep step, const Recorded& answer) const {
    if (!payment.card) return false;
    const auto& refusal = answer.refusal;
    const bool isDirect = payment.card->isDirectBank();
    const bool referenceCounts = !refusal || (step == FaceId && !payment.onlyCodesAskForOtp);
    if (isDirect && referenceCounts && !answer.rrn.isEmpty()) return true;
    const bool isAskedFor = refusal && (refusal->errorCode == "100" || refusal->errorCode == "910");
    return isAskedFor && (isDirect || !answer.transactionId.isEmpty());
}

void PaymentAttempt::openOtpSheet(const Recorded& due) {
    traceNumber = due.traceNumber;
    const auto input = loadView<HDBankOTPInputView>();
    input->card = payment.card;
    input->responsePaymentHDOtp = due;
    payment.fillOtpSheet(*input);
    input->onPaymentAnswer = later([this](const PaymentAnswer& answer) { answered(Otp, answer); });
    input->onNextPress = later([this] { stay(); });
    input->onPaymentRefused =
        later([this](const AppError& refusal) { setInDoubt(transactionNamedBy(refusal).has_value()); });
    waitFor(Wait::Sheet);
    screen.openStep(input->modalData());
}

// Face ID is switched on with the PIN that the back end has just accepted.
void PaymentAttempt::confirmed(PaymentStep step) {
    if (step != Pin) return;
    owesFaceIdOffer = true;
    if (payment.offersFaceIdAtOnce) offerFaceId();
}

void PaymentAttempt::offerFaceId() {
    if (std::exchange(owesFaceIdOffer, false)) screen.activeBiometricAfterPayment(pinProof);
}

// --- What the screen tells

bool PaymentAttempt::isBusy() const { return wait != Wait::Nothing && wait != Wait::Page; }

void PaymentAttempt::onSheetClose() {
    if (wait == Wait::Sheet) later([this] { stay(); })();
}

// Anything but Back comes after the page's own result, which has written the host's status.
void PaymentAttempt::onCloseController(const Dictionary& data) {
    const auto keep = shared(&screen);
    if (data.isEmpty()) {
        later([this] { stay(); })();
    } else {
        if (data.contains(Report::reTopup)) isInDoubt = false; // the user is back to pay anew
        end();
    }
    screen.onCloseController(data);
}

// --- Its ends

void PaymentAttempt::cancel() {
    if (!mayBePaid()) end();
}

void PaymentAttempt::finish(PaymentOutcome outcome) {
    if (outcome.traceNumber == QString()) outcome.traceNumber = noTraceNumber;
    setInDoubt(outcome.traceNumber.has_value());
    offerFaceId();
    end();
    payment.onOutcome(outcome);
}

void PaymentAttempt::stay() {
    setInDoubt(false);
    end();
    if (payment.onStay) payment.onStay();
}

void PaymentAttempt::end() {
    isOver = true;
    pinProof.clear();
    waitFor(Wait::Nothing);
}

// --- The screen and the host meanwhile

// The screen is locked as well as covered, since its other answers may take the cover away.
void PaymentAttempt::waitFor(Wait what) {
    const auto former = std::exchange(wait, what);
    if (former == Wait::Answer || what == Wait::Answer) screen.showLoading(what == Wait::Answer);
    if (former != what)
        screen.lockUI(what == Wait::Answer || what == Wait::FaceId || (what == Wait::Sheet && isInDoubt));
}

bool PaymentAttempt::doesHostWait() const {
    using enum RouteExport;
    return payment.isHostsPayment && (QList{ZP_TOPUP, ZJ_PAYMENT, QR_PAYMENT}.contains(flow->exportRouter) ||
                                      screen.role() == BaseViewController::Role::TicketPayment);
}

// Should the flow end now, a host that hears "nothing done" would charge again.
void PaymentAttempt::setInDoubt(bool inDoubt) {
    if (std::exchange(isInDoubt, inDoubt) == inDoubt) return;
    flow->balances->expire();
    if (!doesHostWait()) return;
    flow->report(inDoubt ? TransactionStatus::INPROGRESS : TransactionStatus::NEW);
}
