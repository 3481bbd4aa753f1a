/*
 * Shows the chosen source of funds in a row and lets the user change it. Both fills store their
 * input in the shared SourceChoice, may choose a bank, and then redraw through updateView; reports
 * from the picker come back by way of the choice and its onChange. When the amount differs from
 * the one the sources were last asked for, changeSource loads them again before it opens the
 * picker.
 */
#include "Features/Bases/Sources/SofCell.h"

#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

static const Registered<SofCell> registered;

void SofCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    labelChangePaymentType->registerTap(weakly(this, [this] { changeSource(); }));
    choice->onChange = weakly(this, [this] { updateView(); });
    // Runs after the choice is made, so selectedCard is already the new one. It is empty for the
    // points as well as for the wallet.
    choice->onPick = weakly(this, [this] {
        if (selectedBankCallBack) selectedBankCallBack(choice->selectedCard);
    });
}

// --- What is known

void SofCell::setupData(const QList<Source>& banks, qint64 needAmount, bool showZPWallet, bool showLinkBank,
                        TypeTransaction cellType) {
    store(banks, needAmount, showZPWallet, showLinkBank, cellType);
    // This is choose and not pick, so the delegate hears of the bank but selectedBankCallBack
    // doesn't. The first one is the best because setSources has sorted the list.
    if (!showZPWallet && !choice->listBank.isEmpty()) choice->choose(choice->listBank.first());
    updateView();
}

void SofCell::setupSingleData(const QList<Source>& banks, const QString& bankId, qint64 needAmount, bool showZPWallet,
                              bool showLinkBank, TypeTransaction cellType) {
    store(banks, needAmount, showZPWallet, showLinkBank, cellType);
    const auto bank = std::ranges::find(banks, bankId, &Source::bankId);
    // Without a source of that bank, the choice stays as it was.
    if (bank != banks.end()) choice->choose(*bank);
    updateView();
}

void SofCell::store(const QList<Source>& banks, qint64 amount, bool showZPWallet, bool showLinkBank,
                    TypeTransaction type) {
    // The amount and the type have to be set before setSources, which sorts the banks by them.
    choice->needAmount = oldNeedAmount = amount;
    choice->transactionType = type;
    choice->showZPWallet = showZPWallet;
    choice->showLinkBank = showLinkBank;
    choice->setSources(banks);
}

void SofCell::updateAmount(qint64 amount) {
    // oldNeedAmount keeps its value on purpose of the comparison in changeSource: filled with 100
    // and updated to 200, the cell asks for the sources anew at the next change.
    choice->needAmount = amount;
    if (choice->selectedCard) sourceLine->show(*choice);
}

void SofCell::updateView() {
    // Comes first, since it may replace the choice that the next two lines show.
    choice->proposeBank();
    labelChangePaymentType->setHidden(!choice->mayChange());
    sourceLine->show(*choice);
}

// --- Another source

void SofCell::changeSource() {
    const auto amount = choice->needAmount;
    if (!choice->hasPicker()) {
        if (selectedBankCallBack) selectedBankCallBack(std::nullopt);
        return;
    }
    if (choice->listBank.isEmpty() || amount == oldNeedAmount) return showPaymentTypeSelector();
    oldNeedAmount = amount;
    if (showLoading) showLoading(true);
    // Every type other than a top-up asks for the sources of a CASHOUT.
    BaseViewModel().getSofByService(choice->transactionType == TypeTransaction::TOPUP ? "CASHIN" : "CASHOUT", amount,
                                    weakly(this, [this](const std::any& answer) { sourcesLoaded(answer); }));
}

void SofCell::sourcesLoaded(const std::any& answer) {
    // Before any return, so that the loading ends even if the cell has left its screen.
    if (showLoading) showLoading(false);
    if (!viewController()) return;
    if (const auto* banks = std::any_cast<QList<Source>>(&answer)) {
        choice->setSources(*banks);
        return showPaymentTypeSelector();
    }
    // An answer that is neither a list nor an AppError leaves this null and gets the message for
    // no error.
    const auto* error = std::any_cast<AppError>(&answer);
    if (!showErrorSof || (error && isLeftToTheKit(*error))) return;
    showErrorSof(messageOf(error ? std::optional(*error) : std::nullopt));
}

void SofCell::showPaymentTypeSelector() {
    WireframeService::openModal(ModalServiceType::selectorBankCard{choice->pickerInput(), shared(this)});
}
