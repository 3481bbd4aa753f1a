/*
 * Lets the user pick a source of funds from a table and reports the pick to the opener. The input
 * is read once on loading and turned into `cellData`, which both the drawing of the cells and the
 * handling of taps go by. A pick closes the sheet first and is sent afterwards. Linking a bank and
 * topping up also close the sheet first, but this controller goes along in the input of the next
 * screen and passes the outcome on from `onCloseController`.
 */
#include "Features/Bases/Sources/PaymentCardSelectorViewController.h"

#include "Features/Bases/Sources/AddBankCell.h"
#include "Features/Bases/Sources/AmountLimits.h"
#include "Features/Bases/Sources/BankSelectCell.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Sources/SubBalanceTableCell.h"
#include "Features/Bases/Views/TitleTableViewCell.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<PaymentCardSelectorViewController> registered;

static constexpr double margin = 16; // of the rows

void PaymentCardSelectorViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    // An input of any other type leaves the defaults: a wallet row and a row for a new bank, with
    // no banks between them.
    if (const auto* input = std::any_cast<Dictionary>(&inputData)) readInput(*input);
    addRows();
    // With points in the table, its rows bring their own titles, so the one above it would be too
    // much.
    titleView->setHidden(hasSubBalance);
    tableBody->setDelegate(shared(this));
    btnClose->addAction(UIControl::TouchUpInside, weakly(this, [this] { onBackPress(); }));
    dimBackground->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { dismissViewController(); })));
}

void PaymentCardSelectorViewController::readInput(const Dictionary& input) {
    // A missing key keeps what the member already holds. The two selections below have no such
    // fallback and become empty, which makes the wallet the chosen source.
    cards = value<QList<ListSof::BankData>>(input, "listBank").value_or(cards);
    selectedCard = value<ListSof::BankData>(input, "selectedCard");
    selectedSubBalance = value<Orvane::ResponseOrvaneExchange>(input, "selectedSubBalance");
    // Kept untyped, since the answer may not have come yet; `didSelectRowAt` checks its type
    // before it is used as a pick.
    orvane = input.value("orvane");
    needAmount = value<qint64>(input, "needAmount").value_or(needAmount);
    transactionType = value<TypeTransaction>(input, "transactionType").value_or(transactionType);
    isAddlinkBank = value<bool>(input, "showLinkBank").value_or(isAddlinkBank);
    showZPWallet = value<bool>(input, "showZPWallet").value_or(showZPWallet);
    hasSubBalance = value<bool>(input, "hasSubBalance").value_or(hasSubBalance);
}

void PaymentCardSelectorViewController::addRows() {
    using enum CellType;
    // This assigns while the lines below append, so it has to come first. With points, wallet, two
    // banks and the row for a new one, there are 3 + 1 + 2 + 1 = 7 rows.
    if (hasSubBalance) cellData = {{orvane_title}, {orvane_data}, {sof_title}};
    if (showZPWallet) cellData.push_back({zp_wallet});
    for (const auto& card : cards) cellData.push_back({bank, card});
    if (isAddlinkBank) cellData.push_back({add_bank});
}

// --- Rows

qsizetype PaymentCardSelectorViewController::numberOfRowsInSection(UITableView&, qsizetype) {
    return qsizetype(cellData.size());
}

static std::shared_ptr<UITableViewCell> titleCell(UITableView& table, const QString& title) {
    const auto cell = table.dequeueReusableCell<TitleTableViewCell>();
    cell->setTitle(title);
    return cell;
}

static std::shared_ptr<UITableViewCell> addBankCell(UITableView& table) {
    const auto cell = table.dequeueReusableCell<AddBankCell>();
    cell->setLeading(margin);
    cell->setTheme({ColorName::purpleColor1.color()});
    return cell;
}

std::shared_ptr<UITableViewCell> PaymentCardSelectorViewController::cellForRowAt(UITableView& table, IndexPath at) {
    const auto& row = cellData[size_t(at.row)];
    switch (row.type) {
    case CellType::orvane_title:
        return titleCell(table, MultiLangueString::text(StringVi::orvane_title));
    case CellType::orvane_data:
        return pointsCell(table);
    case CellType::sof_title:
        return titleCell(table, String::nguon_tien_giao_dich());
    case CellType::zp_wallet:
        return walletCell(table);
    case CellType::bank:
        return bankCell(table, row.bank);
    case CellType::add_bank:
        return addBankCell(table);
    }
    return nullptr;
}

std::shared_ptr<UITableViewCell> PaymentCardSelectorViewController::pointsCell(UITableView& table) {
    const auto cell = table.dequeueReusableCell<SubBalanceTableCell>();
    cell->updateView(orvane, needAmount);
    // A selected card outranks selected points, and the points row isn't marked before there is an
    // answer to show.
    cell->isSelectedMethod(orvane.has_value() && selectedSubBalance && !selectedCard);
    // The answer may come after the row was drawn. Storing it here makes the row selectable, and
    // reloading draws the marks anew; an empty answer clears the old one.
    cell->updateOrvaneAfterAsync = weakly(this, [this](const auto& quote) {
        orvane = quote ? std::any(*quote) : std::any();
        tableBody->reloadData();
    });
    return cell;
}

std::shared_ptr<UITableViewCell> PaymentCardSelectorViewController::walletCell(UITableView& table) {
    // The reason why an amount isn't admitted is spelled out for transfers and payments only, but
    // the row is disabled for each type whose limits are broken.
    const bool saysLimits = transactionType == TypeTransaction::TRANSFER || transactionType == TypeTransaction::PAYMENT;
    const auto limits = AmountLimits::of(std::nullopt, transactionType);
    const auto cell = table.dequeueReusableCell<WalletBalanceSelectCell>();
    cell->setupData(heldBalance(), needAmount, SourceCell::Theme::ofTenant(), margin,
                    saysLimits ? limits.objection(needAmount) : std::nullopt);
    cell->isSelectedMethod(!selectedCard && !selectedSubBalance);
    cell->setDisable(!limits.admit(needAmount));
    cell->delegate = shared(this);
    return cell;
}

std::shared_ptr<UITableViewCell> PaymentCardSelectorViewController::bankCell(UITableView& table,
                                                                             const ListSof::BankData& bank) {
    using enum TypeTransaction;
    // For these types the bank's own limits aren't looked up: the default ones apply, and no
    // objection is shown.
    const bool paysNothing = transactionType == RECHARGE || transactionType == DISCOUNT || transactionType == ALL;
    const auto limits = paysNothing ? AmountLimits() : AmountLimits::of(bank, transactionType);
    const auto cell = table.dequeueReusableCell<BankSelectCell>();
    cell->setupData(cardOf(bank), SourceCell::Theme::ofTenant(), margin,
                    paysNothing ? std::nullopt : limits.objection(needAmount));
    cell->isSelectedMethod(selectedCard && selectedCard->id == bank.id);
    // An inactive bank is disabled whatever the amount.
    cell->setDisable(!bank.active || !limits.admit(needAmount));
    return cell;
}

// --- The choice

void PaymentCardSelectorViewController::didSelectRowAt(UITableView&, IndexPath at) {
    const auto& row = cellData[size_t(at.row)];
    if (row.type == CellType::add_bank) openInstead(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}});
    if (row.type == CellType::orvane_data && orvane.type() == typeid(Orvane::ResponseOrvaneExchange)) choose(orvane);
    if (row.type == CellType::bank && row.bank.active) choose(row.bank);
    if (row.type == CellType::zp_wallet) chooseWallet();
}

// While the balance is unknown, a message says so and the sheet stays open. Holding 50 for a
// needed 80 does nothing, holding exactly 80 is enough. The wallet is sent as an empty card.
void PaymentCardSelectorViewController::chooseWallet() {
    const auto& held = ZPay::shared()->BALANCE;
    if (!held) return showModalBalanceUpdating();
    if (held->balance >= needAmount) choose({});
}

// `card` holds a bank, the answer about the points, or nothing for the wallet. The opener hears of
// it once the sheet is gone, so it can open something else at once.
void PaymentCardSelectorViewController::choose(const std::any& card) {
    dismissViewController(true, [this, card] { sendToDelegate({{"from", className()}, {"card", card}}); });
}

// Whatever the notification says, the sheet closes without a pick.
void PaymentCardSelectorViewController::handlerReceiveNotification(const QString&) { dismissViewController(); }

// --- Detours

void PaymentCardSelectorViewController::onPressTopup(const TopupViewData& data) {
    // Set on the shared object before the top-up screen opens, so that it already holds by then.
    ZPay::shared()->isMoreTopup = true;
    openInstead(Route::CASHIN, data);
}

// Waits until the sheet is dismissed before it opens the other screen. The strong `self` goes into
// that screen's input, by which the result can find its way back here although the sheet is no
// longer shown.
void PaymentCardSelectorViewController::openInstead(Route route, const std::any& data) {
    dismissViewController(true, [this, route, data] {
        const auto self = shared(this);
        WireframeService::open(route, ScreenInput{data, self, self});
    });
}

void PaymentCardSelectorViewController::onCloseController(const Dictionary& data) {
    // An expired token ends the matter here, before any other key is looked at. The keys after it
    // aren't alternatives: an answer that has several of them sets off each of their steps.
    if (value<bool>(data, "popTopHomeTokenExprire")) return;
    if (const auto status = value<TransactionStatus>(data, "topupSuccess"))
        runOnUIThread(this, [this, status] { topupEnded(*status); });
    if (value<bool>(data, "linkBankSuccess")) sendToDelegate(data);
    if (value<bool>(data, "popTopHome")) sendToDelegate(data);
    if (value<bool>(data, "exitSDK")) exitSDK();
}

// A failure sends the state without a "card" key, so it names no new pick. After a success the
// card is empty, which proposes the wallet that was just topped up. With any other status a card
// selected before stays the pick, and without one it is the wallet again.
void PaymentCardSelectorViewController::topupEnded(TransactionStatus status) {
    if (status == TransactionStatus::FAIL) return sendToDelegate({{"topupState", status}});
    const bool keepsCard = status != TransactionStatus::SUCCESS && selectedCard;
    sendToDelegate(
        {{"from", className()}, {"card", keepsCard ? std::any(*selectedCard) : std::any()}, {"topupState", status}});
}
