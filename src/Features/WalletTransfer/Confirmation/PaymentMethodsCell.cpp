#include "Features/WalletTransfer/Confirmation/PaymentMethodsCell.h"

#include "Features/Bases/Sources/LinkedSources.h"
#include "Features/Bases/Sources/Rows/BankSelectCell.h"

static const Registered<PaymentMethodsCell> registered;

void PaymentMethodsCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    tblMethod->setDelegate(shared(this));
}

void PaymentMethodsCell::setupData(const QList<ListSof::BankData>& listBank, qint64 amount,
                                   std::optional<qint64> balance) {
    this->listBank = listBank;
    this->amount = amount;
    this->balance = balance;
    tblMethod->reloadData();
}

void PaymentMethodsCell::onPressTopup(const TopupViewData& data) {
    if (const auto screen = delegate.lock()) screen->onPressTopup(data);
}

qsizetype PaymentMethodsCell::numberOfRowsInSection(UITableView&, qsizetype) {
    return std::max<qsizetype>(listBank.size(), 1);
}

std::shared_ptr<SourceCell> PaymentMethodsCell::walletCell(UITableView& table) {
    auto theme = SourceCell::Theme::ofTenant();
    theme.iconWalletWidth = 32;
    const auto cell = table.dequeueReusableCell<WalletBalanceSelectCell>();
    cell->setupData(balance, amount, theme);
    cell->delegate = shared(this);
    return cell;
}

static std::shared_ptr<SourceCell> bankCell(UITableView& table, const ListSof::BankData& bank) {
    const auto cell = table.dequeueReusableCell<BankSelectCell>();
    cell->setupData(cardOf(bank), SourceCell::Theme::ofTenant());
    return cell;
}

std::shared_ptr<UITableViewCell> PaymentMethodsCell::cellForRowAt(UITableView& table, IndexPath at) {
    const auto cell = at.row == 0 ? walletCell(table) : bankCell(table, listBank[at.row]);
    cell->isSelectedMethod(at.row == selectedIndex);
    return cell;
}

void PaymentMethodsCell::didSelectRowAt(UITableView&, IndexPath at) {
    selectedIndex = at.row;
    tblMethod->reloadData();
    if (methodCallBack) methodCallBack(at.row == 0 ? std::nullopt : std::optional(listBank[at.row]));
}
