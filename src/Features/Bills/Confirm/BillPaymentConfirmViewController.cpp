/*
 * Confirms and pays either a bill or a top-up, told apart by the service code. Loading runs as a
 * chain in which each step starts the next from its callback: the bank list, the paying sources,
 * the bonus balance if there is such a wallet, then the main balance. The amounts are not stored
 * but worked out from the purchase, subBalance and the bonus switch, so a change to these has to
 * be followed by updateBalance() for the labels and checkIfCanPayment() for the button. A press
 * hands the choices to pay(), and the outcome comes back to catchResult().
 */
#include "Features/Bills/Confirm/BillPaymentConfirmViewController.h"

#include "Balances.h"
#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bills/Texts.h"
#include "Supports/Configuration/UtilitiesDashBoard.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<BillPaymentConfirmViewController> registered;

namespace {

// The pointer form of any_cast gives null for an empty value or another type, where the reference
// form would throw. T must be the exact type that was stored.
template <class T> std::optional<T> held(const std::any& value) {
    const auto* found = std::any_cast<T>(&value);
    return found ? std::optional(*found) : std::nullopt;
}

}

void BillPaymentConfirmViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    // Both reads come before setV2Nav(), because title() depends on isTopup(), which needs the
    // service code of the input.
    myBill = inputAs<ResponseMyBill>();
    topupProvider = inputAs<Topup>();
    setV2Nav();
    buttonSubmit->addToParent(*boxButtonNext, String::thanh_toan(), weakly(this, [this] { onPressNext(); }));
    // Off until checkIfCanPayment() first runs, so nothing can be paid before the purchase has
    // been checked against a balance and the limits.
    buttonSubmit->disableView();
    // Past this line a purchase that is not a top-up has a bill. purpose(), amountOrigin() and
    // showPurchase() rely on that when they dereference myBill.
    if (!myBill && !isTopup()) return showErrorAndFinish(String::du_lieu_khong_hop_le_vui_long_thu_lai_sau());

    showPurchase();
    setupSourceBank();
    updateBalance();
    checkSupportBanks(true);
    // Has to follow checkSupportBanks(), which turns the loading sign on.
    if (!isTopup()) showLoading(false); // a bill can be read while its sources load
}

// A turn later, when the screen is on its stack.
void BillPaymentConfirmViewController::showErrorAndFinish(const QString& message) {
    bodyView->setHidden(true);
    runOnUIThread(this, [=, this] { showAlertTypeSystem(message, weakly(this, [this] { onBackPress(); })); });
}

// --- What is paid

QString BillPaymentConfirmViewController::serviceCode() const {
    // The top-up's code goes first if both inputs are set.
    return getString(topupProvider ? topupProvider->service : myBill ? myBill->service : std::nullopt);
}

bool BillPaymentConfirmViewController::isTopup() const { return UtilitiesDashBoard::of(serviceCode()).isTopup; }

QString BillPaymentConfirmViewController::purpose() const {
    if (!isTopup()) return getString(myBill->periodMY) + ' ' + getString(myBill->billMY);
    // A line break in the text becomes a space, as the purpose is used on one line in the label
    // and in the payment record.
    return (serviceCode() == UtilitiesDashBoard::TOPUP_DATA ? String::nap_data_dien_thoai()
                                                            : String::nap_tien_dien_thoai())
        .replace('\n', ' ');
}

qint64 BillPaymentConfirmViewController::amountOrigin() const {
    if (!isTopup()) return myBill->total();
    // A top-up without a pack, or a pack without an amount, counts as 0.
    return topupProvider && topupProvider->selectedPack ? topupProvider->selectedPack->amount.value_or(0) : 0;
}

// Capped by the price: for a bill of 100,000, a bonus of 30,000 gives 30,000 and one of 150,000
// gives 100,000.
qint64 BillPaymentConfirmViewController::useSubBalance() const { return std::min(subBalance, amountOrigin()); }

// With the switch on, a bill of 100,000 and a bonus of 30,000 leave 70,000, and a bonus of 150,000
// leaves 0. With it off the whole 100,000 is left.
qint64 BillPaymentConfirmViewController::amountToPay() const {
    return std::max<qint64>(amountOrigin() - (isBonus() ? useSubBalance() : 0), 0);
}

QString BillPaymentConfirmViewController::title() const {
    return isTopup() ? String::xac_nhan_giao_dich() : String::thanh_toan_hoa_don();
}

void BillPaymentConfirmViewController::setV2Nav() {
    loadView<NavigationBarView>()->addToParentView(*navBox, NavigationBarView::transparent(title()), shared(this));
}

void BillPaymentConfirmViewController::showPurchase() {
    labelBillTotal->setText(money(amountOrigin()));
    labelMessageBellowTotal->setText(purpose());
    stackTopup->setHidden(!isTopup());
    viewProviderBill->setHidden(isTopup());
    viewBillTransactionDetail->setHidden(isTopup());
    if (isTopup()) {
        const auto topup = topupProvider.value_or(Topup());
        labelValueTopupPhone->setText(topup.selectedPhone);
        labelValueTopupCarrier->setText(topup.providerName);
        labelTitleTopupPrice->setText(serviceCode() == UtilitiesDashBoard::TOPUP_DATA ? String::goi_nap()
                                                                                      : String::menh_gia());
        labelValueTopupPrice->setText(topup.selectedPack ? topup.selectedPack->detailName() : std::nullopt);
        return;
    }
    labelProviderValue->setText(myBill->providerName);
    labelAmountValue->setText(money(amountOrigin()));
    labelExtraTitle->setText(String::dung() + ' ' + String::vi_thuong());
}

// All that follows from the two balances and the switch.
void BillPaymentConfirmViewController::updateBalance() {
    stackExtra->setHidden(subBalance == 0);
    labelExtraValue->setText(money(isBonus() ? useSubBalance() : 0));
    labelTotalValue->setText(money(amountToPay()));
    sofView->setSubBalance(false, subBalance, useSubBalance());
    // No list of sources is passed here, just the new amount; getSources() is what hands a list
    // over.
    sofView->updateData(std::nullopt, amountToPay());
    sofView->updateView();
}

// --- What pays

void BillPaymentConfirmViewController::setupSourceBank() {
    sofView->showInView(*viewSourceBankBox);
    sofView->delegate = shared(this);
    sofView->onTopup = whileOpen([this] { checkIfCanPayment(); });
    // The switch itself is the state that isBonus() reads, so there is nothing to store. Both
    // calls are needed, since flipping it changes the amount shown and the amount that the limits
    // are tested with.
    sofView->onSwitchBonus = whileOpen([this] {
        updateBalance();
        checkIfCanPayment();
    });
}

// The sources' names, pictures and limits come from the list of banks.
void BillPaymentConfirmViewController::checkSupportBanks(bool withBalance) {
    showLoading(true);
    if (SupportedBanks::areCurrent()) return getSources(withBalance);
    SupportedBanks::load(whileOpen([=, this](const auto& error) {
        // Only these two cases end the chain, and they must take the loading sign off. After
        // another error the sources are still asked for.
        if (signalNoti || isLeftToTheKit(error)) return showLoading(false);
        getSources(withBalance);
    }));
}

// On the first load subBalance is still 0, so the sources are asked for with the full price. The
// amount is worked out again when the answer arrives, as the switch may have moved meanwhile.
void BillPaymentConfirmViewController::getSources(bool withBalance) {
    viewModel->getSofByService(serviceCode(), amountToPay(), whileOpen([=, this](const std::any& answer) {
                                   sofView->updateData(held<QList<SofView::Source>>(answer), amountToPay());
                                   // getBalance() keeps the loading sign on and refreshes the
                                   // labels itself when it is done.
                                   if (withBalance) return getBalance();
                                   showLoading(false);
                                   updateBalance();
                               }));
}

// The bonus wallet's first, if the user has one.
void BillPaymentConfirmViewController::getBalance() {
    // Ignores its arguments, so a failed load also ends the loading sign and rechecks the button.
    const auto finish = whileOpen([this](const auto&, const auto&) {
        showLoading(false);
        updateBalance();
        checkIfCanPayment();
    });
    const auto goOn = whileOpen([this, finish](const auto& bonus, const auto&) {
        // A bonus balance that did not load counts as 0, which hides the bonus row. The main
        // balance is loaded from here so that finish sees both.
        subBalance = bonus.value_or(0);
        balances().load(finish);
    });
    showLoading(true);
    Balances::hasBonusWallet() ? balances().load(goOn, Balances::Bonus) : balances().load(finish);
}

void BillPaymentConfirmViewController::updateSelectedBank(const std::any& bank) {
    // A value that is not a source clears the choice, which hands the payment back to the wallet.
    selectedBank = held<SofView::Source>(bank);
    checkIfCanPayment();
}

void BillPaymentConfirmViewController::onLinkbankState(const Dictionary& data) {
    if (value<bool>(data, Report::popTopHomeTokenExprire).has_value())
        return BaseViewController::onCloseController(data);
    // This key must be true, while for the others it is enough to be present. The balances are not
    // loaded again, as a new bank changes only the sources.
    if (value<bool>(data, Report::linkBankSuccess) == true) checkSupportBanks(false);
    if (value<bool>(data, Report::popTopHome).has_value()) closeAndTell(data);
    if (value<bool>(data, Report::exitSDK).has_value()) exitSDK();
}

AmountLimits BillPaymentConfirmViewController::limits() const {
    constexpr auto type = TypeTransaction::PAYMENT;
    return selectedBank ? AmountLimits::of(*selectedBank, type) : AmountLimits::of(std::nullopt, type);
}

// An unknown balance leaves the button on: the press then says why it can't go on.
void BillPaymentConfirmViewController::checkIfCanPayment() {
    const auto amount = amountToPay();
    // A card is not tested against a balance. For 70,000 from the wallet, a balance of 50,000
    // turns the button off, and an unknown one is replaced by the 70,000 itself and passes.
    const bool isCovered = selectedBank || heldBalance().value_or(amount) >= amount;
    // A top-up service code may also come from a bill, so the code alone does not prove that there
    // is a pack to pay for.
    const bool hasPurchase = !isTopup() || topupProvider;
    buttonSubmit->disableView(!(hasPurchase && isCovered && limits().admit(amount)));
}

// --- The payment

bool BillPaymentConfirmViewController::isWithinMaximum() {
    const bool isWithin = amountToPay() <= limits().max;
    // Set both ways, so that a later try within the limit hides the warning again. An amount equal
    // to the maximum passes.
    labelVuotHanMuc->setHidden(isWithin);
    if (!isWithin) showAlertTypeSystem(String::so_tien_vuot_qua_han_muc_giao_dich());
    return isWithin;
}

void BillPaymentConfirmViewController::onPressNext() {
    // Card, switch and top-up are copied at the press, so the request, the code sheet and the
    // record agree even if the screen changes while the payment runs.
    const auto card = cardOf(selectedBank);
    const bool usesBonus = isBonus();
    auto topup = topupProvider;
    if (topup) topup->selectedCard = card;

    // One sender serves both ways to pay, with its first argument bound below. Without a top-up
    // the bill is set, because checkIfCanPayment() keeps the button off for a top-up service that
    // has no pack data.
    const auto send = [=, this](bool withFaceId, const PaymentReply& reply) {
        topup ? viewModel->payBillTopup(withFaceId, *topup, usesBonus, reply)
              : viewModel->payBill(withFaceId, *myBill, card, usesBonus, reply);
    };
    // The record carries the full price, while the note is given what is left after the bonus.
    // mayStart tests the balance first, so the limit is looked at only once the balance is known.
    pay({
        .record = {serviceCode(), purpose(), amountOrigin(), card ? QString() : String::vi_zuvela_pay()},
        .card = card,
        .mayStart = [this] { return isBalanceKnown([this] { getBalance(); }) && isWithinMaximum(); },
        .askForCode = std::bind_front(send, false),
        .note = noteFor(card, amountToPay(), {amountOrigin(), 280, {"billing_image_min_topup"}, String::thanh_toan()}),
        .payWithFaceId = std::bind_front(send, true),
        .fillOtpSheet =
            [=, this](HDBankOTPInputView& input) {
                input.type = topup ? HDBankOTPInputView::OTPType::TopupMobil : HDBankOTPInputView::OTPType::Billing;
                input.myBill = myBill;
                input.topupBill = topup;
                input.isBonus = usesBonus;
            },
        .page = AddLinkBankWebData{.webviewTransactionType = WebviewTransactionType::topup, .title = title()},
        .onOutcome = [this](const auto& outcome) { catchResult(outcome); },
        .offersFaceIdAtOnce = true,
    });
}

void BillPaymentConfirmViewController::catchResult(const PaymentOutcome& outcome) {
    // A wrong PIN ends here with its toast and opens no result screen.
    if (toastsWrongPin(outcome)) return;
    auto record = outcome.record;
    // An error with a trace number is not a refusal. Without details, a refusal shows its own
    // error code, and any other outcome shows -1.
    const bool isRefusal = outcome.error && !outcome.traceNumber;
    if (!outcome.detail) {
        record.resCode = isRefusal ? outcome.error->errorCode : "-1";
        if (!isRefusal && !myBill) record.serviceCode = ""; // only a refusal names a pack's service
    }
    showResult(record, myBill);
}
