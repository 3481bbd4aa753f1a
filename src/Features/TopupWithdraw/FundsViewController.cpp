/*
 * Runs the amount entry that two payment screens share, from a typed figure to the confirmation
 * sheet. A subclass calls showAmountEntry, which shows the held balance at once and loads a fresh
 * one; typing goes through setAmount, which switches the button. A press asks for the fee, and its
 * answer opens the sheet and fills order, from which the subclasses pay.
 */
#include "Features/TopupWithdraw/FundsViewController.h"

#include "Balances.h"
#include "Cores/Networking/KitWideError.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/String+Texts.h"

static const QList<qint64> listAmount{100'000, 200'000, 300'000, 500'000, 1'000'000, 2'000'000};

void FundsViewController::showHeader(const QString& title) {
    addNavigationBar(*headerView);
    setTitle(title);
    showBackButton(true);
}

// --- The amount

void FundsViewController::showAmountEntry(qint64 firstAmount) {
    buttonSubmit->addToParent(*buttonView, isWithdrawal() ? String::rut_tien() : String::nap_tien(),
                              weakly(this, [this] { askForFee(); }));
    amountCell->amountCallBack = weakly(this, [this](qint64 typed) { setAmount(typed); });
    // Set before showBalance, which hands this amount to the cell and judges it.
    amount = firstAmount;
    showBalance(heldBalance());
    loadBalance();
}

void FundsViewController::loadBalance() {
    showLoading(true);
    balances().load(whileOpen([this](const auto& answer, const auto&) {
        showLoading(false);
        // A failed load leaves the balance shown before in place.
        if (answer) showBalance(answer);
    }));
}

void FundsViewController::showBalance(std::optional<qint64> newBalance) {
    balance = newBalance;
    balanceCell->setupData(balance);
    amountCell->setupData(listAmount, isWithdrawal() ? TransferType::withdraw : TransferType::topup, amount,
                          balance.value_or(limits.max));
    setAmount(amount);
}

// An unknown balance leaves the button on: the press then says why it can't go on.
void FundsViewController::setAmount(qint64 newAmount) {
    amount = newAmount;
    amountCell->updateLimit(amount, limits.min, limits.max);
    // A withdrawal of 300,000 against a balance of 200,000 isn't covered; with no balance the
    // amount is compared with itself and passes. A top-up skips the test.
    const bool isCovered = !isWithdrawal() || amount <= balance.value_or(amount);
    buttonSubmit->disableView(!limits.admit(amount) || !isCovered);
}

// --- The fee and the sheet

void FundsViewController::askForFee() {
    dismissKeyBoard(); // the keys would still come through the cover and the sheet
    if (!balance) return showModalBalanceUpdating(whileOpen([this] { loadBalance(); }));
    // The amount is copied along with the request, so the sheet pairs the fee with the figure it
    // was asked for.
    const auto answered = [this, asked = amount](std::optional<qint64> fee, const std::optional<AppError>& error) {
        showLoading(false);
        if (fee) return showSheet({.amount = asked, .fee = *fee, .transactionType = type});
        if (error && !isLeftToTheKit(error)) showAlertTypeSystem(getString(error->errMessage));
    };
    showLoading(true);
    model->getTransactionFee(amount, type, whileOpen(answered));
}

void FundsViewController::showSheet(const ConfirmTransactionData& data) {
    // An earlier sheet has to go first, since the member remembers just the newest one.
    removeSheet();
    order = data;
    sheet = ConfirmTransactionView::shared();
    sheet.lock()->addToParentView(*view(), shared(this), data);
}

void FundsViewController::removeSheet() {
    if (const auto shown = sheet.lock()) shown->removeFromSuperview();
}
