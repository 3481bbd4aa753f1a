/*
 * Shows a bank transfer handed in as TransferIBFTData, compares the wallet with its total and pays
 * it. viewDidLoad stores the transfer in transferData, which total() and the payment read, and
 * then asks for the balance. The reply, a finished top-up and a newly linked bank lead to
 * updateBalance, which chooses between paying and topping up. doTranfer gives pay() the check
 * before the start and the ways to confirm.
 */
#include "Features/BankTransfer/ConfirmTransferIBFTViewController.h"

#include "Balances.h"
#include "Features/BankTransfer/TransferBankBar.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Topup/TopupToast.h"
#include "Features/Bases/Topup/TopupViewData.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Stores/LastestTransferModel.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<ConfirmTransferIBFTViewController> registered;

void ConfirmTransferIBFTViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addTransferBankBar(*this, *naviBox, InfoButton::Hidden);
    labelChangePaymentType->registerTap(weakly(this, [this] { openTopup(); }));
    transferButton->addToParent(*transferView, String::chuyen_tien(), weakly(this, [this] { doTranfer(); }));
    // Stays off until the first balance reply reaches updateBalance. Without a TransferIBFTData as
    // input that request is not made, so the button remains off.
    transferButton->disableView();

    const auto transfer = inputAs<TransferIBFTData>();
    if (!transfer) return;
    // Must be set before showTransfer and getBalance, because total() counts as 0 while it is
    // empty.
    transferData = *transfer;
    showTransfer(*transfer);
    getBalance();
}

void ConfirmTransferIBFTViewController::showTransfer(const TransferIBFTData& transfer) {
    loadUrl(*bankIcon, transfer.bankInfo.icon);
    bankNameLabel->setText(transfer.bankInfo.bankShortName);
    accountHolderLabel1->setText(transfer.cardHolder);
    accountHolderLabel2->setText(transfer.cardHolder);
    accountNumberLabel1->setText(transfer.cardNumber);
    accountNumberLabel2->setText(transfer.cardNumber);
    amountLabel->setText(money(transfer.amount));
    feeLabel->setText(transfer.fee == 0 ? String::mien_phi() : money(transfer.fee));
    // An absent note and an empty one are treated alike: the label gets two line breaks instead of
    // text.
    noteLabel->setText(transfer.note.value_or("").isEmpty() ? "\n\n" : transfer.note);
    totalLabel->setText(money(total()));
}

// --- The wallet

void ConfirmTransferIBFTViewController::getBalance() {
    showLoading(true);
    // The reply's own values are ignored. updateBalance reads heldBalance(), so a failed load
    // passes through the same path as a good one.
    balances().load(whileOpen([this](const auto&, const auto&) {
        showLoading(false);
        updateBalance();
    }));
}

// An unknown balance leaves the button on: the press then says why it can't go on.
void ConfirmTransferIBFTViewController::updateBalance() {
    const auto balance = heldBalance();
    // With 50,000 held, an amount of 49,000 and a fee of 1,500 make 50,500, so the wallet is
    // short. Exactly 50,500 would be enough.
    const bool isShort = balance && *balance < total();
    paymentMethodBox->showWallet(balance);
    transferButton->disableView(isShort);
    // Without a balance there is nothing to compare, so the selection mark and the top-up label
    // keep their last state.
    if (!balance) return;
    selectedView->setHidden(isShort);
    labelChangePaymentType->setHidden(!isShort);
}

void ConfirmTransferIBFTViewController::openTopup() {
    const auto balance = heldBalance();
    if (!balance) return;
    // For 50,000 held against a total of 50,500 this asks for 500. The floor at 0 covers a balance
    // that has grown past the total since the label was shown.
    const TopupViewData missing{.amount = std::max<qint64>(total() - *balance, 0), .isNotiTopupSuccess = true};
    WireframeService::open(Route::CASHIN, missing, shared(this));
}

// The order of the checks matters. exitSDK counts as soon as it holds a bool, even false.
// popTopHome closes this screen only when true, and that test must precede the `contains` test,
// which would pass a true value to the base as well.
void ConfirmTransferIBFTViewController::onCloseController(const Dictionary& data) {
    if (value<bool>(data, Report::exitSDK).has_value()) return exitSDK();
    if (value<bool>(data, Report::popTopHome) == true) return closeAndTell(data);
    if (data.contains(Report::popTopHomeTokenExprire) || data.contains(Report::popTopHome))
        return PayingViewController::onCloseController(data);
    if (value<bool>(data, Report::linkBankSuccess) == true) return getBalance();
    if (const auto status = value<TransactionStatus>(data, Report::topupSuccess)) followTopup(*status);
    // Also reached when the report holds none of the known keys, so the wallet line is brought up
    // to date after a plain return too.
    updateBalance();
}

void ConfirmTransferIBFTViewController::followTopup(TransactionStatus status) {
    showTopupToast(status);
    // Any status but FAIL, so also one that is not yet final, asks for the balance again.
    // updateBalance then runs a second time when the answer comes.
    if (status != TransactionStatus::FAIL)
        balances().need(whileOpen([this](const auto&, const auto&) { updateBalance(); }));
}

// --- The payment

static void saveAsLatest(const TransferIBFTData& transfer) {
    saveLatestTransfer({{.ibft = transfer}, LastestTransferType::bank}, [&](const LastestTransferModel& stored) {
        // An earlier transfer matches by holder and bank code. The card number is not compared, so
        // two accounts of one holder at one bank count as the same entry.
        const auto& earlier = stored.contact.ibft;
        return earlier && earlier->cardHolder == transfer.cardHolder && earlier->bankCode == transfer.bankCode;
    });
}

void ConfirmTransferIBFTViewController::doTranfer() {
    if (!transferData) return;
    // The callbacks below capture this copy by value, so they keep their own transfer however long
    // the payment takes.
    const auto transfer = *transferData;
    pay({
        .record = {"TRANSFER_IBFT", String::chuyen_tien(), total()},
        .mayStart =
            [=, this] {
                // With an unknown balance the payment doesn't start and nothing is saved as
                // latest; getBalance is passed along as the way to load it.
                if (!isBalanceKnown([this] { getBalance(); })) return false;
                saveAsLatest(transfer);
                return true;
            },
        .askForCode = [=, this](auto reply) { viewModel->doRequestIBFTTransferWithPIN(transfer, {}, reply); },
        .payWithFaceId = [=, this](auto reply) { viewModel->doTransferWithFaceId(transfer, {}, reply); },
        .page = AddLinkBankWebData{.webviewTransactionType = WebviewTransactionType::topup,
                                   .title = String::transfer_bank_menu_title()},
    });
}
