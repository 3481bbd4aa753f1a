/*
 * Builds the sheet's rows once from its input and keeps each as a pair of closures, one that makes
 * the cell and one that runs on a tap. Reloading the table therefore calls the cell closures
 * again, and they read the balance and the points as they are at that moment. A tap ends in
 * choose, which closes and reports, or in a detour, whose result returns through
 * onCloseController. What differs between the sheets, such as whether they stay open meanwhile, is
 * left to the virtual hooks.
 */
#include "Features/Bases/Sources/Pickers/SourcePicker.h"

#include "Balances.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Lists/TitleTableViewCell.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Sources/Rows/AddBankCell.h"
#include "Features/Bases/Sources/Rows/BankSelectCell.h"
#include "Features/Bases/Sources/SofCellDelegate.h"
#include "Supports/Extensions/MainThread.h"
#include "ZuvelaPay.h"

void SourcePicker::viewDidLoad() {
    BaseViewController::viewDidLoad();
    // Before the rows are added, as these read it. An input that is missing or of another type
    // gives the defaults: the wallet and the link row, without banks.
    input = inputAs<SourcePickerInput>().value_or(SourcePickerInput());
    addFirstRows();
    addSourceRows();
    tableBody->setDelegate(shared(this));
    btnClose->addAction(UIControl::TouchUpInside, weakly(this, [this] { onBackPress(); }));
    dimBackground->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { dismissViewController(); })));
}

// --- Rows

void SourcePicker::addTitleRow(const QString& title) {
    // Without an onSelect, so a tap on a title does nothing.
    cellData.append({[this, title] {
        const auto cell = tableBody->dequeueReusableCell<TitleTableViewCell>();
        cell->setTitle(title);
        return cell;
    }});
}

void SourcePicker::addSourceRows() {
    if (input.showZPWallet) cellData.append({[this] { return walletCell(); }, [this] { chooseWallet(); }});
    for (const auto& card : input.listBank)
        cellData.append({[this, card] { return bankCell(card); },
                         [this, card] {
                             // An inactive bank keeps its row, greyed out by bankCell, but can't
                             // be chosen.
                             if (card.active) choose(card);
                         }});
    const auto linkBank = [this] { openDetour(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}}); };
    if (input.showLinkBank) cellData.append({[this] { return addBankCell(*tableBody); }, linkBank});
}

std::shared_ptr<UITableViewCell> addBankCell(UITableView& table) {
    const auto cell = table.dequeueReusableCell<AddBankCell>();
    cell->setLeading(sourceRowMargin);
    cell->setTheme({ColorName::purpleColor1.color()});
    return cell;
}

std::shared_ptr<UITableViewCell> SourcePicker::walletCell() {
    const auto type = input.transactionType;
    // The text about a limit is given for these two types only, while the limit itself disables
    // the row for every type.
    const bool saysLimits = type == TypeTransaction::TRANSFER || type == TypeTransaction::PAYMENT;
    const auto limits = AmountLimits::of(std::nullopt, type);
    const auto cell = tableBody->dequeueReusableCell<WalletBalanceSelectCell>();
    // The fee counts towards what the wallet must hold, but not towards the limits, which are
    // asked about needAmount alone.
    cell->setupData(heldBalance(), input.needAmount + input.fee, SourceCell::Theme::ofTenant(), sourceRowMargin,
                    saysLimits ? limits.objection(input.needAmount) : std::nullopt);
    cell->isSelectedMethod(!input.selectedCard && !input.selectedSubBalance);
    cell->setDisable(!limits.admit(input.needAmount));
    cell->delegate = shared(this);
    return cell;
}

std::shared_ptr<UITableViewCell> SourcePicker::bankCell(const ListSof::BankData& bank) {
    using enum TypeTransaction;
    const auto type = input.transactionType;
    // For these types the bank's own limits aren't looked up and no objection is passed, so a
    // disabled row gives the card's message or the one about maintenance.
    const bool paysNothing = type == RECHARGE || type == DISCOUNT || type == ALL;
    const auto limits = paysNothing ? AmountLimits() : AmountLimits::of(bank, type);
    const auto cell = tableBody->dequeueReusableCell<BankSelectCell>();
    cell->setupData(cardOf(bank), SourceCell::Theme::ofTenant(), sourceRowMargin,
                    paysNothing ? std::nullopt : limits.objection(input.needAmount));
    cell->isSelectedMethod(input.selectedCard && input.selectedCard->id == bank.id);
    // Must follow setupData, which enables the row and stores the text that is shown here when it
    // is disabled.
    cell->setDisable(!bank.active || !limits.admit(input.needAmount));
    return cell;
}

// --- The choice

void SourcePicker::didSelectRowAt(UITableView&, IndexPath at) {
    if (const auto& onSelect = cellData[at.row].onSelect) onSelect();
}

void SourcePicker::chooseWallet() {
    const auto balance = heldBalance();
    // An unknown balance is not taken for zero: the user is told, and the balance is loaded again
    // from there.
    if (!balance) return showModalBalanceUpdating(whileOpen([this] { loadBalance(); }));
    // For 100.000 with a fee of 2.000, a balance of 102.000 closes with the wallet, while at
    // 101.000 the tap does nothing.
    if (*balance >= input.needAmount + input.fee) choose({});
}

void SourcePicker::loadBalance() {
    showLoading(true);
    // The cover goes after a failure too, and the reload makes walletCell read the held balance
    // again.
    balances().load(whileOpen([this](const auto&, const auto&) {
        showLoading(false);
        tableBody->reloadData();
    }));
}

void SourcePicker::choose(const std::any& card) { closeAndTell({{"from", className()}, {"card", card}}, true); }

// --- Detours

void SourcePicker::onPressTopup(const TopupViewData& data) {
    ZPay::shared()->flow->isMoreTopup = true;
    openDetour(Route::CASHIN, data);
}

void SourcePicker::onCloseController(const Dictionary& data) {
    // This report goes straight to the opener and ends the handling. The checks below don't
    // exclude each other, so one report can set off several of them.
    if (value<bool>(data, Report::popTopHomeTokenExprire)) return sendToDelegate(data);
    if (const auto status = value<TransactionStatus>(data, Report::topupSuccess))
        runOnUIThread(this, [this, status] { topupEnded(*status); });
    if (value<bool>(data, Report::linkBankSuccess)) relay(data);
    if (value<bool>(data, Report::popTopHome)) relay(data);
    if (value<bool>(data, Report::exitSDK)) exitSDK();
}

SourcePicker::Dictionary SourcePicker::topupReport(TransactionStatus status) const {
    // After any status but success the card chosen at the opening goes back, so the opener keeps
    // its choice.
    const auto card = status == TransactionStatus::SUCCESS ? std::any() : anyOf(input.selectedCard);
    return {{"from", className()}, {"card", card}, {Report::topupState, status}};
}
