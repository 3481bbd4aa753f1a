#include "Features/Bases/Sources/SofCell.h"

#include "Balances.h"
#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Sources/Pickers/PaymentCardSelectorViewController.h"
#include "Features/Bases/Topup/TopupToast.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<SofCell> registered;

void SofCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    labelChangePaymentType->registerTap(weakly(this, [this] { changeSource(); }));
}

// --- What is known

void SofCell::setupData(const QList<Source>& banks, qint64 needAmount, bool showZPWallet, bool showLinkBank,
                        TypeTransaction cellType) {
    store(banks, needAmount, showZPWallet, showLinkBank, cellType);
    if (showZPWallet) return updateViewWithWallet();
    if (!listBank.isEmpty()) proposeAccount(listBank.first());
}

void SofCell::setupSingleData(const QList<Source>& banks, const QString& bankId, qint64 needAmount, bool showZPWallet,
                              bool showLinkBank, TypeTransaction cellType) {
    store(banks, needAmount, showZPWallet, showLinkBank, cellType);
    const auto bank = std::ranges::find(banks, bankId, &Source::bankId);
    if (bank != banks.end()) proposeAccount(*bank);
}

void SofCell::store(const QList<Source>& banks, qint64 amount, bool showZPWallet, bool showLinkBank,
                    TypeTransaction type) {
    needAmount = oldNeedAmount = amount;
    cellType = type;
    this->showZPWallet = showZPWallet;
    this->showLinkBank = showLinkBank;
    sortBank(banks);
}

void SofCell::sortBank(const QList<Source>& banks) {
    listBank = linkedSources(banks, needAmount, cellType);
    updateChangeLink();
}

void SofCell::updateAmount(qint64 amount) {
    needAmount = amount;
    if (selectedBank) checkSelectedBank();
}

// --- The source that is chosen, and how it looks

void SofCell::proposeAccount(const Source& bank) {
    selectedBank = bank;
    sourceLine->showLinkedAccount(bank);
    checkSelectedBank();
    updateChangeLink();
    if (const auto screen = delegate.lock()) screen->updateSelectedBank(bank);
}

void SofCell::updateViewWithWallet() {
    if (const auto bank = selectedBank ? std::nullopt : walletStandIn(listBank, needAmount, cellType, fee)) {
        choose(bank);
        checkSelectedBank();
    }
    updateChangeLink();
    if (selectedBank) return sourceLine->showBank(*selectedBank);
    sourceLine->showWallet(heldBalance());
    checkWallet();
}

void SofCell::checkWallet() {
    const auto balance = heldBalance();
    if (!balance) return sourceLine->showObstacle(std::nullopt);
    const auto objection = limitObjection(std::nullopt);
    const bool isShort = *balance < needAmount + fee;
    sourceLine->showObstacle(!objection && isShort ? String::so_du_khong_du() : objection);
}

void SofCell::choose(const std::optional<Source>& bank) {
    selectedBank = bank;
    if (const auto screen = delegate.lock()) screen->updateSelectedBank(anyOf(bank));
    if (selectedBankCallBack) selectedBankCallBack(bank);
}

void SofCell::checkSelectedBank() {
    if (!selectedBank->isVailable()) return sourceLine->showObstacle(selectedBank->statusErrMess());
    sourceLine->showObstacle(limitObjection(selectedBank));
}

// The amount is 0 until the user has typed one.
std::optional<QString> SofCell::limitObjection(const std::optional<Source>& bank) const {
    return needAmount == 0 ? std::nullopt : AmountLimits::of(bank, cellType).objection(needAmount);
}

void SofCell::updateChangeLink() {
    const bool awaitsBalance = showZPWallet && !selectedBank && !heldBalance();
    labelChangePaymentType->setHidden(awaitsBalance || (cellType == TypeTransaction::WITHDRAW && listBank.isEmpty()));
}

// --- Another source

void SofCell::changeSource() {
    if (listBank.isEmpty() && cellType != TypeTransaction::TRANSFER) {
        if (selectedBankCallBack) selectedBankCallBack(std::nullopt);
        return;
    }
    if (listBank.isEmpty() || needAmount == oldNeedAmount) return showPaymentTypeSelector();
    oldNeedAmount = needAmount;
    if (showLoading) showLoading(true);
    BaseViewModel().getSofByService(cellType == TypeTransaction::TOPUP ? "CASHIN" : "CASHOUT", needAmount,
                                    weakly(this, [this](const std::any& answer) { sourcesLoaded(answer); }));
}

void SofCell::sourcesLoaded(const std::any& answer) {
    if (showLoading) showLoading(false);
    if (!viewController()) return;
    if (const auto* banks = std::any_cast<QList<Source>>(&answer)) {
        sortBank(*banks);
        return showPaymentTypeSelector();
    }
    const auto* error = std::any_cast<AppError>(&answer);
    if (!showErrorSof || (error && isLeftToTheKit(*error))) return;
    showErrorSof(messageOf(error ? std::optional(*error) : std::nullopt));
}

void SofCell::showPaymentTypeSelector() {
    const bool isHostsTopup = ZPay::shared()->flow->exportRouter == RouteExport::ZP_TOPUP;
    const SourcePickerInput input{.listBank = listBank,
                                  .transactionType = cellType,
                                  .needAmount = needAmount,
                                  .fee = fee,
                                  .showZPWallet = showZPWallet && !isHostsTopup,
                                  .showLinkBank = showLinkBank && !isHostsTopup,
                                  .selectedCard = selectedBank};
    WireframeService::openModal(ModalServiceType::selectorBankCard{input, shared(this)});
}

void SofCell::onCloseController(const Dictionary& data) {
    const auto keep = shared(this); // the owner may take its table down over what it hears
    if (passOn(data, Report::popTopHomeTokenExprire, delegate)) return;
    if (value<QString>(data, "from") == ::className<PaymentCardSelectorViewController>()) picked(data.value("card"));
    passOn(data, Report::linkBankSuccess, delegate);
    if (const auto status = value<TransactionStatus>(data, Report::topupState)) topupEnded(*status);
    passOn(data, Report::popTopHome, delegate);
    passOn(data, Report::exitSDK, delegate);
}

void SofCell::picked(const std::any& card) {
    sourceLine->showObstacle(std::nullopt);
    if (card.type() == typeid(Orvane::ResponseOrvaneExchange)) return;
    const auto* bank = std::any_cast<Source>(&card);
    choose(bank ? std::optional(*bank) : std::nullopt);
    bank && !showZPWallet ? sourceLine->showLinkedAccount(*bank) : updateViewWithWallet();
}

void SofCell::topupEnded(TransactionStatus status) {
    showTopupToast(status, *this);
    if (status == TransactionStatus::FAIL) return;
    balances().need(weakly(this, [this, status](const auto&, const auto&) {
        if (status == TransactionStatus::SUCCESS && selectedBank) choose(std::nullopt);
        updateViewWithWallet();
        if (onTopup) onTopup();
    }));
}
