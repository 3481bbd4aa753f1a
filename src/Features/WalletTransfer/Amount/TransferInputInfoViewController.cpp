/*
 * Collects an amount and a note for one recipient, then opens the details screen with the fee
 * added. Three table rows hold the balance, the amount and the note; the cells hand what is typed
 * to this controller through callbacks, and transferPress reads it there. The balance is read
 * again from heldBalance() after a load and when onCloseController is called.
 */
#include "Features/WalletTransfer/Amount/TransferInputInfoViewController.h"

#include "Balances.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Amounts/TransferAmountCell.h"
#include "Features/Bases/Amounts/WalletBalanceCell.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/WalletTransfer/Amount/NoteMessageCell.h"
#include "Features/WalletTransfer/TransferDetailsData.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<TransferInputInfoViewController> registered;

static const QList<qint64> listAmount{100'000, 200'000, 300'000, 500'000, 1'000'000, 2'000'000};

void TransferInputInfoViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    if (const auto recipient = inputAs<ResponseGetContact>()) {
        contact = *recipient;
        recipientView->show(*recipient);
    }
    registerTapGesture(*backView);
    tblContent->setDelegate(shared(this));
    buttonSubmit->addToParent(*transferButtonView, String::chuyen_tien(), weakly(this, [this] { transferPress(); }));
    // Off until a typed amount passes the limits in the amount cell's callback.
    buttonSubmit->disableView();

    takeHeldBalance();
    loadBalance();
}

void TransferInputInfoViewController::loadBalance() {
    showLoading(true);
    // The answer itself isn't used: heldBalance() is read again, and if it has nothing, the figure
    // on screen stays.
    balances().load(weakly(this, [this](const auto&, const auto&) {
        showLoading(false);
        takeHeldBalance();
    }));
}

void TransferInputInfoViewController::onCloseController(const Dictionary& data) {
    BaseViewController::onCloseController(data);
    takeHeldBalance();
}

void TransferInputInfoViewController::takeHeldBalance() {
    if (!heldBalance()) return;
    balance = heldBalance();
    // Reloading just this row leaves the amount and note cells, and what was typed in them, alone.
    tblContent->reloadRow({Balance});
}

// --- Rows

double TransferInputInfoViewController::heightForRowAt(UITableView&, IndexPath at) {
    // Indexed by row, so the order must match the row constants, and a fourth row would need a
    // fourth entry.
    return std::array{WalletBalanceCell::height, TransferAmountCell::height, NoteMessageCell::height}[size_t(at.row)];
}

std::shared_ptr<UITableViewCell> TransferInputInfoViewController::cellForRowAt(UITableView& table, IndexPath at) {
    if (at.row == Amount) return amountCell(table);
    if (at.row == Balance) {
        const auto cell = table.dequeueReusableCell<WalletBalanceCell>();
        cell->setupData(balance);
        return cell;
    }
    const auto cell = table.dequeueReusableCell<NoteMessageCell>();
    cell->noteCallBack = weakly(this, [this](const QString& typed) { note = typed; });
    return cell;
}

std::shared_ptr<UITableViewCell> TransferInputInfoViewController::amountCell(UITableView& table) {
    const auto cell = table.dequeueReusableCell<TransferAmountCell>();
    cell->setupData(listAmount, TransferType::transfer);
    // The cell is captured as a plain pointer: the callback lives inside the cell, so a shared one
    // would make the cell keep itself alive.
    cell->amountCallBack = weakly(this, [this, cell = cell.get()](qint64 entered) {
        amount = entered;
        cell->updateLimit(amount, limits.min, limits.max);
        buttonSubmit->disableView(!limits.admit(amount));
    });
    return cell;
}

// --- The way on

void TransferInputInfoViewController::transferPress() {
    dismissKeyBoard();
    if (!balance) return showModalBalanceUpdating(whileOpen([this] { loadBalance(); }));
    // The button already follows the limits; this also stops a screen that was opened without a
    // recipient.
    if (!limits.admit(amount) || !contact) return;
    // A copy of the entry as it was when the fee was asked for, so later typing can't pair a new
    // amount with the old fee.
    const TransferDetailsData entered{.amount = amount, .content = note, .contact = *contact};
    const auto goOn = [this, entered](std::optional<qint64> fee, const std::optional<AppError>& error) {
        showLoading(false);
        // weakly covers a screen that no longer exists; one that has closed but is still held is
        // caught here.
        if (hasClosed() || isLeftToTheKit(error)) return;
        if (!fee) return showAlertTypeSystem(messageOf(error));
        auto details = entered;
        details.fee = *fee;
        WireframeService::open(Route::TRANSFER_DETAIL, details, shared(this));
    };
    showLoading(true);
    viewModel.getTransactionFee(amount, TypeTransaction::TRANSFER, weakly(this, goOn));
}
