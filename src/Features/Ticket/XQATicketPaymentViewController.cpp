/*
 * Runs the screen that pays for a booking: it checks the opener's input, shows the sums, decides
 * whether the submit button is on, and handles the ways in which the screen ends. The decision
 * rests on booking, fee, selectedCard and timeToPay, which canPay() weighs afresh at each update
 * of the button. The input is read first, then the views are set up, and loading starts on a later
 * turn. When the time is up, expire() shows a notice, and closing that leads to onBackPress().
 */
#include "Features/Ticket/XQATicketPaymentViewController.h"

#include "Balances.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/TimeString.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<XQATicketPaymentViewController> registered;

namespace {

using Dictionary = ZPay::Dictionary;

// The booking, or what the opener is told instead.
std::variant<Booking, Dictionary> readBooking(const std::any& input) {
    // The report has two entries: the general mark, and a key for the bad field. An amount above
    // the limit gives "paymentAmount" with "Exceed".
    const auto invalid = [](const char* key, const QString& detail) {
        return Dictionary{{Report::isDataInvalid, true}, {key, detail}};
    };
    // The pointer form of any_cast gives null for an empty input or another type, where the other
    // form would throw.
    const auto* order = std::any_cast<Dictionary>(&input);
    if (!order) return invalid(Report::paymentInputData, "InputData required");
    const auto amount = value<qint64>(*order, "amount");
    const auto orderId = getString(value<QString>(*order, "orderId"));
    const auto bookingId = getString(value<QString>(*order, "bookingId"));
    if (!amount) return invalid("paymentAmount", "nil");
    if (orderId.isEmpty()) return invalid("paymentOrderid", "Orderid");
    if (bookingId.isEmpty()) return invalid("paymentBookingId", "BookingId");
    // Together with the next test this leaves 0 to the maximum, both included.
    if (*amount > Config::maxPaymentLimit()) return invalid("paymentAmount", "Exceed");
    if (*amount < 0) return invalid("paymentAmount", String::amountTitle() + ' ' + QString::number(*amount));
    // Filled by position. orderId and bookingId are both QString, so a swap, or a new order of
    // Booking's fields, would still compile. merchantId stays empty until takeTenant().
    return Booking{*amount, orderId, bookingId};
}

}

void XQATicketPaymentViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    const auto read = readBooking(inputData);
    // Unusable input ends here, before a view is set up or a request goes out.
    if (const auto* report = std::get_if<Dictionary>(&read)) return closeAndTell(*report, true);
    booking = std::get<Booking>(read);
    setupView();
    updateViewData();
    // Only from the next turn on does the screen hear that there is no network.
    const auto load = [this] {
        checkUserProfile();
        validateTenant();
    };
    runOnUIThread(this, whileOpen(load));
}

// --- What it shows

void XQATicketPaymentViewController::setupView() {
    loadView<NavigationBarView>()->addToParentView(*naviBox, NavigationBarView::transparent(String::thanh_toan()),
                                                   shared(this));
    sofView->showInView(*sofBox);
    sofView->delegate = shared(this);
    sofView->onTopup = weakly(this, [this] { checkIfCanPayment(); });
    buttonSubmit->addToParent(*buttonSubmitView, String::thanh_toan(), weakly(this, [this] { onPressSubmit(); }));
}

void XQATicketPaymentViewController::updateViewData() {
    labelPaymentAmount->setText(money(booking.amount));
    // Three cases: "--" while the fee is unknown, the word for free at exactly 0, and otherwise
    // the sum.
    labelPaymentFee->setText(!fee ? "--" : *fee == 0 ? String::mien_phi() : money(*fee));
    // An unknown fee counts as 0: an amount of 100,000 shows a total of 100,000, and 102,000 once
    // a fee of 2,000 has arrived.
    labelPaymentTotal->setText(money(total()));
    labelPaymentSumTotal->setText(money(total()));
    sofView->updateData(std::nullopt, total());
    updateSources();
}

void XQATicketPaymentViewController::updateSources() {
    sofView->updateView();
    checkIfCanPayment();
}

void XQATicketPaymentViewController::offerLinking() {
    const auto& profile = ZPay::shared()->userProfile;
    // A profile that is not loaded counts as one without a bank, so linking is offered then too.
    // canPay() takes the opposite view and lets a missing profile pass.
    sofView->showLinkBank(!profile || !profile->linkBank);
    checkIfCanPayment();
}

void XQATicketPaymentViewController::checkIfCanPayment() { buttonSubmit->disableView(!canPay()); }

// An unknown balance leaves the button on: the press then says why it can't go on.
bool XQATicketPaymentViewController::canPay() const {
    const auto balance = heldBalance();
    // A known balance without a fee keeps the button off, be the fee still on its way or failed.
    if (!timeToPay->isOpen() || (balance && !fee)) return false;
    if (!AmountLimits::of(selectedCard, TypeTransaction::PAYMENT).admit(total())) return false;
    // For a card, the wallet's balance and the linked bank don't matter. With 50,000 in the
    // wallet, a total of 51,000 turns the button off for the wallet, but not for a card whose
    // limits admit it.
    if (selectedCard) return true;
    const auto& profile = ZPay::shared()->userProfile;
    return (!balance || total() <= *balance) && (!profile || profile->linkBank);
}

void XQATicketPaymentViewController::showTimeLeft(qint64 seconds) {
    labelTimeCountdown->setText(timeString(seconds, true));
    // Both the countdown and a tenant without an end time come through here, so 0 is the one
    // trigger of the expiry.
    if (seconds == 0) expire();
}

// While money may be moving, the time comes back here: until there is a result, or nothing was paid.
void XQATicketPaymentViewController::expire() {
    // Comes before the early return, so that the button is brought up to date even while a payment
    // is under way.
    checkIfCanPayment();
    if (mayBePaid()) return;

    // Stopped before the notice, so that the countdown can't raise a second one.
    timeToPay->stop();
    cancelPayment();
    showLoading(false);
    const auto showModalExpired = whileOpen([this] {
        showLastNotice(ModalType::tokenInvalid, String::expired_payment_title(), String::expired_payment_content());
    });
    // A screen on top is dismissed first, and the notice is passed along as what follows.
    presentedViewController() ? dismiss(false, showModalExpired) : showModalExpired();
}

// --- What the source of funds reports

void XQATicketPaymentViewController::updateSelectedBank(const std::any& bank) {
    const auto* linked = std::any_cast<ListSof::BankData>(&bank);
    // Whatever is not a BankData, an empty std::any included, selects the wallet.
    selectedCard = linked ? std::optional(*linked) : std::nullopt;
    if (selectedCard) checkIfCanPayment();
}

void XQATicketPaymentViewController::onLinkbankState(const Dictionary& data) {
    // The key's presence counts, not its value, so false works like true. The test comes before
    // hasClosed(), so this report is passed on even from a closed screen.
    if (value<bool>(data, Report::popTopHomeTokenExprire).has_value()) {
        timeToPay->stop();
        return sendToDelegate(data);
    }
    if (hasClosed()) return; // a report comes once for each of its keys
    if (value<bool>(data, Report::linkBankSuccess) == true) {
        // A newly linked bank changes the sources, not the fee, so only the list is fetched again.
        getListBankSofPayment([this] {
            showLoading(false);
            updateSources();
        });
        offerLinking();
    }
    // A success report gets here too, so one that also holds this key still closes the screen.
    if (value<bool>(data, Report::popTopHome).has_value()) return closeAndTell(data);
    if (value<bool>(data, Report::exitSDK).has_value()) exitSDK();
}

// --- Its ends

void XQATicketPaymentViewController::onBackPress() {
    // The flow starts over only if no money may be moving. The SDK is left in both cases.
    if (!mayBePaid()) ZPay::shared()->flow->startOver();
    exitSDK();
}

void XQATicketPaymentViewController::onModalClose() {
    BaseViewController::onModalClose();
    if (modalFrom == ModalType::tokenInvalid) onBackPress(); // the notice that the time is up
}

// There is no result view here: {"popTopHome": false} comes from a pending status, and closes this screen too.
void XQATicketPaymentViewController::onCloseController(const Dictionary& data) {
    if (value<bool>(data, Report::popTopHomeTokenExprire).has_value()) timeToPay->stop();
    BaseViewController::onCloseController(data);
}

void XQATicketPaymentViewController::handlerTokenExpire() {
    // Ends the countdown first, so that its notice can't come on top of what the base class does
    // about the token.
    timeToPay->stop();
    BaseViewController::handlerTokenExpire();
}
