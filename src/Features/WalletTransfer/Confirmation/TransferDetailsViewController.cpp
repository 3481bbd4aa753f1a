#include "Features/WalletTransfer/Confirmation/TransferDetailsViewController.h"

#include "Balances.h"
#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Sources/SofCell.h"
#include "Features/WalletTransfer/Confirmation/TransferDetailsCell.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Stores/LastestTransferModel.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<TransferDetailsViewController> registered;

void TransferDetailsViewController::viewDidLoad() {
    PayingViewController::viewDidLoad();
    addNavigationBar(*headerView);
    setTitle(String::chuyen_tien());
    showBackButton(true);
    if (const auto input = inputAs<TransferDetailsData>()) details = *input;
    tblContent->setDelegate(shared(this));
    buttonSubmit->addToParent(*confirmTransferButtonView, String::chuyen_tien(),
                              weakly(this, [this] { performTransfer(); }));
    buttonSubmit->disableView();
    loadSources(true);
}

// --- Loading: the supported banks, the sources, the balance

void TransferDetailsViewController::loadSources(bool withBalance) {
    showLoading(true);
    if (Config::onlyTransferWallet()) return getAccountBalance();
    if (SupportedBanks::areCurrent()) return getLinkedBank(withBalance);
    viewModel.getSupportBankList(weakly(this, [this, withBalance](const auto&, const auto& error) {
        if (goesOnAfter(error)) getLinkedBank(withBalance);
    }));
}

void TransferDetailsViewController::getLinkedBank(bool withBalance) {
    viewModel.getSofByService("TRANSFER", amount(), weakly(this, [this, withBalance](const std::any& answer) {
                                  const auto* error = std::any_cast<AppError>(&answer);
                                  if (!goesOnAfter(error ? std::optional(*error) : std::nullopt)) return;
                                  if (const auto* banks = std::any_cast<QList<ListSof::BankData>>(&answer))
                                      listLinkedBank = *banks;
                                  if (withBalance) return getAccountBalance();
                                  showLoading(false);
                                  refresh();
                              }));
}

void TransferDetailsViewController::getAccountBalance() {
    balances().load(weakly(this, [this](const auto& answer, const auto& error) {
        showLoading(false);
        refresh();
        if (!answer && error) showModalBalanceUpdating();
    }));
}

bool TransferDetailsViewController::goesOnAfter(const std::optional<AppError>& error) {
    const bool ends = signalNoti != 0 || hasClosed() || isLeftToTheKit(error);
    if (ends) showLoading(false);
    return !ends;
}

void TransferDetailsViewController::refresh() {
    tblContent->reloadData();
    checkIfCanTransfer();
}

// --- Rows

double TransferDetailsViewController::heightForRowAt(UITableView&, IndexPath at) {
    if (at.row == Summary) return UITableView::automaticDimension;
    return Config::onlyTransferWallet() ? PaymentMethodsCell::height : SofCell::height;
}

std::shared_ptr<UITableViewCell> TransferDetailsViewController::cellForRowAt(UITableView& table, IndexPath at) {
    if (at.row == Source) return Config::onlyTransferWallet() ? methodsCell(table) : sofCell(table);
    const auto cell = table.dequeueReusableCell<TransferDetailsCell>();
    if (details) cell->setupData(*details);
    return cell;
}

std::shared_ptr<UITableViewCell> TransferDetailsViewController::sofCell(UITableView& table) {
    const auto cell = table.dequeueReusableCell<SofCell>();
    cell->delegate = shared(this);
    cell->selectedBankCallBack = weakly(this, [this](const auto& bank) { select(bank); });
    cell->onTopup = weakly(this, [this] { checkIfCanTransfer(); });
    cell->fee = fee();
    cell->setupData(listLinkedBank, amount(), true, Config::merchant() != MERCHANT::Pelto, TypeTransaction::TRANSFER);
    return cell;
}

// No sources are loaded for it: the wallet is its only choice.
std::shared_ptr<UITableViewCell> TransferDetailsViewController::methodsCell(UITableView& table) {
    const auto cell = table.dequeueReusableCell<PaymentMethodsCell>();
    cell->delegate = shared(this);
    cell->setupData({}, total(), heldBalance());
    return cell;
}

// --- What pays

void TransferDetailsViewController::select(const std::optional<ListSof::BankData>& bank) {
    selectedCard = bank;
    checkIfCanTransfer();
}

// An unknown balance leaves the button on: the press then says why it can't go on.
void TransferDetailsViewController::checkIfCanTransfer() {
    const bool canPay = selectedCard ? AmountLimits::of(selectedCard, TypeTransaction::TRANSFER).admit(amount())
                                     : heldBalance().value_or(total()) >= total();
    buttonSubmit->disableView(!details || !canPay);
}

void TransferDetailsViewController::onPressTopup(const TopupViewData& data) {
    WireframeService::open(Route::CASHIN, data, shared(this));
}

void TransferDetailsViewController::onCloseController(const Dictionary& data) {
    PayingViewController::onCloseController(data);
    if (value<TransactionStatus>(data, Report::topupSuccess))
        balances().need(whileOpen([this](const auto&, const auto&) { refresh(); }));
}

void TransferDetailsViewController::onLinkbankState(const Dictionary& data) {
    if (value<bool>(data, Report::popTopHomeTokenExprire)) return onCloseController(data);
    if (value<bool>(data, Report::linkBankSuccess) == true) loadSources(false);
    if (value<bool>(data, Report::popTopHome)) closeAndTell(data);
    if (value<bool>(data, Report::exitSDK)) exitSDK();
}

// --- Paying

void TransferDetailsViewController::performTransfer() {
    if (!details) return;
    const auto card = cardOf(selectedCard);
    const auto order = orderOf(*details, total());
    const bool isBelowMinimum = card && amount() < Config::minNapasLimit(); // also for a direct bank
    pay({
        .record = {"TRANSFER_MONEY", String::chuyen_tien(), amount()},
        .card = card,
        .mayStart =
            [this] {
                if (!isBalanceKnown([this] { loadSources(true); })) return false;
                saveRecipient();
                return true;
            },
        .askForCode = [=, this](auto reply) { viewModel.goTransfer(order, card, reply); },
        .note = isBelowMinimum ? std::optional(NapasNote{amount()}) : std::nullopt,
        .payWithFaceId = [=, this](auto reply) { viewModel.doTransferWithFaceId(*details, card, reply); },
        .fillOtpSheet =
            [this](HDBankOTPInputView& input) {
                input.type = HDBankOTPInputView::OTPType::Transfer;
                input.requestPaymentHD = anyOf(viewModel.requestWithBank);
            },
        .page =
            AddLinkBankWebData{.webviewTransactionType = WebviewTransactionType::topup, .title = String::chuyen_tien()},
    });
}

void TransferDetailsViewController::saveRecipient() const {
    const auto& contact = details->contact;
    saveLatestTransfer({contact, LastestTransferType::wallet},
                       [&](const auto& stored) { return stored.contact.phoneNumber == contact.phoneNumber; });
}
