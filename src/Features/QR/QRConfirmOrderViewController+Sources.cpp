/*
 * Loads the ways to pay and keeps the pay button in step with the chosen one. The loads form a
 * chain, from the balance to the supported banks to the merchant's sources, under one loading sign
 * that the step ending the chain takes down. A choice comes back through updateSelectedBank(),
 * which redraws the amounts and checks the button again. A newly linked bank enters the chain at
 * its last step.
 */
#include "Features/QR/QRConfirmOrderViewController.h"

#include "Balances.h"
#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Supports/Extensions/String+Number.h"

using Sources = QList<ListSof::BankData>;

void QRConfirmOrderViewController::showSources() {
    sofView->delegate = shared(this);
    sofView->onTopup = weakly(this, [this] { checkIfCanPayment(heldBalance()); });
    sofView->showInView(*sofBox);
    // Drawn without sources first, so the view has the total before the first answer.
    sofView->updateData(std::nullopt, qrParseResponse.total());
    sofView->updateView();
    getBalance();
}

// --- The loads

void QRConfirmOrderViewController::getBalance() {
    showLoading(true);
    balances().load(whileOpen([this](const auto& balance, const auto&) {
        if (signalNoti) return showLoading(false);
        // Runs before the chain goes on or ends, so the button is also updated when the balance is
        // missing. In that case the chain stops here.
        checkIfCanPayment(balance);
        if (balance) return checkSupportBanks();
        sofView->updateView();
        showLoading(false);
    }));
}

void QRConfirmOrderViewController::checkSupportBanks() {
    if (SupportedBanks::areCurrent()) return getListBankSofPayment();
    viewModel->getSupportBankList(whileOpen([this](const auto&, const std::optional<AppError>& error) {
        // Other errors don't end the chain: the sources are still asked for when the list of banks
        // couldn't be loaded.
        signalNoti || isLeftToTheKit(error) ? showLoading(false) : getListBankSofPayment();
    }));
}

// Another issuer is one merchant to the back end.
static QString merchantIdOf(const QRViewModel::Code& code) {
    if (code.issuer != rawValue(IssuerType::ZUVELAPAY)) return getString(code.issuer);
    return code.merchantAccountInfo ? getString(code.merchantAccountInfo->merchantID) : QString();
}

static bool offersPoints(const Sources& sources) {
    const auto points = std::ranges::find(sources, QStringLiteral("ORVANE"), &ListSof::BankData::id);
    return points != sources.end() && points->active;
}

void QRConfirmOrderViewController::getListBankSofPayment() {
    const auto total = qrParseResponse.total();
    // An answer of another type leaves the list as it was, but the view is still redrawn and the
    // loading sign still goes.
    const auto loaded = [=, this](const std::any& answer) {
        if (const auto* sources = std::any_cast<Sources>(&answer)) {
            sofView->updateData(*sources, total, offersPoints(*sources));
            if (offersPoints(*sources)) sofView->fetchOrvane();
        }
        sofView->updateView();
        showLoading(false);
    };
    viewModel->getSofByMerchant(merchantIdOf(qrParseResponse), total, whileOpen(loaded));
}

// --- The choice

template <class T> static std::optional<T> heldBy(const std::any& source) {
    // Given a pointer, any_cast returns null for another type instead of throwing, so a mismatch
    // or an empty source gives nullopt.
    const auto* held = std::any_cast<T>(&source);
    return held ? std::optional(*held) : std::nullopt;
}

void QRConfirmOrderViewController::updateSelectedBank(const std::any& bank) {
    // The source holds one type at a time, so at most one of these two is set and a new choice
    // clears the other.
    selectedCard = heldBy<ListSof::BankData>(bank);
    selectedSubBalance = heldBy<QRViewModel::Quote>(bank);
    showAmounts();
    checkIfCanPayment(heldBalance());
}

// An unknown balance leaves the button on: the press then says why it can't go on.
void QRConfirmOrderViewController::checkIfCanPayment(std::optional<qint64> balance) {
    const auto total = qrParseResponse.total();
    // With 50000 in the wallet and a total of 60000 the button goes off. A bank isn't measured
    // against that balance but must still admit the total, and points skip both checks.
    const bool isCovered = selectedCard || !balance || total <= *balance;
    const bool canPay = selectedSubBalance || (isCovered && limits().admit(total));
    buttonSubmit->disableView(!canPay);
}

void QRConfirmOrderViewController::onLinkbankState(const Dictionary& data) {
    // There is no return here, so the keys below are still looked at. For those it is their
    // presence that counts, even with the value false, and the first one found wins.
    if (value<bool>(data, Report::linkBankSuccess) == true) getListBankSofPayment();
    if (value<bool>(data, Report::popTopHome).has_value()) return closeAndTell(data);
    if (value<bool>(data, Report::exitSDK).has_value()) return exitSDK();
    if (value<bool>(data, Report::popTopHomeTokenExprire).has_value()) onCloseController(data);
}
