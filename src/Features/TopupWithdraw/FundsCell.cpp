/*
 * Fills a table inside a cell with one row for each entry of a list and keeps track of the chosen
 * row. setupData stores the list and reloads the table, which then asks cellForRowAt for its rows.
 * A tap goes through didSelectRowAt to the owner's callback or, on the adding row, to the weakly
 * held delegate.
 */
#include "Features/TopupWithdraw/FundsCell.h"

#include "Features/Bases/Sources/Rows/AddBankCell.h"
#include "Features/Bases/Sources/Rows/BankSelectCell.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<FundsCell> registered;

void FundsCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    tblFund->rowHeight = BankSelectCell::height;
    tblFund->setDelegate(shared(this));
}

void FundsCell::setupData(const QList<std::optional<PaymentCard>>& list, FundsType type) {
    fundType = type;
    listBank = list;
    lblTitle->setText(MultiLangueString::text(rawValue(type)));
    tblFund->reloadData();
}

std::shared_ptr<UITableViewCell> FundsCell::cellForRowAt(UITableView& table, IndexPath at) {
    // The adding row is known by its position: of four entries in a top-up, row 3 is it, while in
    // a withdrawal row 3 is an ordinary card.
    if (isAddBank(at)) return table.dequeueReusableCell<AddBankCell>();
    const auto& card = listBank[at.row];
    if (!card) return nullptr;
    const auto cell = table.dequeueReusableCell<BankSelectCell>();
    const auto color = ZPColor::xqSelectedCell.color();
    cell->setupData(*card, {.borderSelectedColor = color, .radioSelectedColor = color});
    cell->isSelectedMethod(at.row == selectedIndex);
    return cell;
}

void FundsCell::didSelectRowAt(UITableView& table, IndexPath at) {
    if (isAddBank(at)) {
        if (const auto owner = delegate.lock()) owner->showLinkBank();
        return;
    }
    // A copy, so the card outlives a callback that hands this cell a new list.
    const auto card = listBank[at.row];
    if (!card) return;
    if (selectedBankCallBack) selectedBankCallBack(*card);
    selectedIndex = at.row;
    table.reloadData();
}
