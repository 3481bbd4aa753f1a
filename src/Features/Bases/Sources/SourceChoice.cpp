/*
 * Keeps the one source that is chosen and tells the screen of every change. A choice comes from
 * the owner through choose, from proposeBank when the wallet can't pay, or from the picker's
 * report through onCloseController; the last two go through pick, which also calls onPick. The
 * amount and the transaction type have to be set before setSources, loadPoints and obstacle, which
 * work with them. A finished top-up refreshes the balances first and only then has the choice
 * shown again.
 */
#include "Features/Bases/Sources/SourceChoice.h"

#include "Balances.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Topup/TopupToast.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using enum TypeTransaction;

void SourceChoice::setSources(const QList<Source>& sources) {
    listBank = linkedSources(sources, needAmount, transactionType);
}

void SourceChoice::loadPoints() {
    // A new object for each load, so a price for an earlier amount isn't offered for this one.
    points = std::make_shared<PointsPrice>();
    points->load(needAmount);
}

// --- The choice

void SourceChoice::choose(const std::any& source) {
    // A cast to another type gives null, so at most one of the two is set, and anything that is
    // neither a bank nor a quote means the wallet.
    const auto* bank = std::any_cast<Source>(&source);
    const auto* quote = std::any_cast<PointsPrice::Quote>(&source);
    selectedCard = bank ? std::optional(*bank) : std::nullopt;
    selectedSubBalance = quote ? std::optional(*quote) : std::nullopt;
    if (const auto screen = delegate.lock()) screen->updateSelectedBank(bank || quote ? source : std::any());
}

void SourceChoice::pick(const std::any& source) {
    // Chosen first, because listeners of onPick read the new choice.
    choose(source);
    if (onPick) onPick();
}

void SourceChoice::proposeBank() {
    if (!isWalletChosen()) return;
    if (const auto bank = walletStandIn(listBank, needAmount, transactionType, fee)) pick(*bank);
}

std::optional<QString> SourceChoice::obstacle() const {
    const auto balance = heldBalance();
    if (selectedCard && !selectedCard->isVailable()) return selectedCard->statusErrMess();
    // Points, and a wallet whose balance is unknown, have no obstacle. Past this line there is a
    // card or a balance, which the dereference below relies on.
    if (!selectedCard && !(isWalletChosen() && balance)) return std::nullopt;
    const auto objection = AmountLimits::of(selectedCard, transactionType).objection(needAmount);
    if (transactionType == PAYMENT) return objection;
    if (needAmount == 0) return std::nullopt; // the user has yet to type it
    // The fee counts too: a balance of 100000 can't pay 99000 with a fee of 2000. An objection
    // from the limits goes before this one.
    const bool isShort = !selectedCard && *balance < needAmount + fee;
    return isShort && !objection ? String::so_du_khong_du() : objection;
}

// --- Another source

bool SourceChoice::mayChange() const {
    if (transactionType == WITHDRAW && listBank.isEmpty()) return false;
    return !isWalletChosen() || heldBalance();
}

bool SourceChoice::hasPicker() const {
    return !listBank.isEmpty() || transactionType == TRANSFER || transactionType == PAYMENT;
}

SourcePickerInput SourceChoice::pickerInput() {
    // Points that failed to load get another try each time the picker opens.
    if (points && points->hasFailed()) loadPoints();
    SourcePickerInput input = *this;
    // Changes only the copy for the picker; the choice keeps its own flags.
    if (ZPay::shared()->flow->exportRouter == RouteExport::ZP_TOPUP) input.showZPWallet = input.showLinkBank = false;
    return input;
}

void SourceChoice::onCloseController(const Dictionary& data) {
    const auto keep = shared(this); // the screen may take its views down over what it hears
    // This flag ends the handling: nothing else in the report is looked at.
    if (passOn(data, Report::popTopHomeTokenExprire)) return;
    if (value<QString>(data, "from") == "PaymentCardSelectorViewController") {
        pick(data.value("card"));
        if (onChange) onChange();
    }
    if (const auto status = value<TransactionStatus>(data, Report::topupState)) topupEnded(*status);
    // These aren't exclusive, so the screen gets the report once for each flag in it.
    for (const char* flag : {Report::linkBankSuccess, Report::popTopHome, Report::exitSDK}) passOn(data, flag);
}

void SourceChoice::topupEnded(TransactionStatus status) {
    showTopupToast(status);
    if (status == TransactionStatus::FAIL) return;
    balances().need(weakly(this, [this, status](const auto&, const auto&) {
        // The money is in the wallet now, so a chosen card gives way to it. A pending top-up
        // leaves the card.
        if (status == TransactionStatus::SUCCESS && selectedCard) pick({});
        if (onChange) onChange();
        if (onTopup) onTopup();
    }));
}

// Whether the report holds that flag, true or false. The screen then gets the whole report.
bool SourceChoice::passOn(const Dictionary& data, const char* flag) const {
    if (!value<bool>(data, flag)) return false;
    if (const auto screen = delegate.lock()) screen->onLinkbankState(data);
    return true;
}
