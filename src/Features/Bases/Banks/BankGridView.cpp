/*
 * Lays banks out as tiles and hands a tapped one to the closure from setBanks(). Whether that
 * closure is set also decides if tiles reflect the active state of their banks.
 */
#include "Features/Bases/Banks/BankGridView.h"

#include "Features/Bases/Banks/TransferSupportBankCell.h"

static const Registered<BankGridView> registered;

void BankGridView::awakeFromNib() {
    layout.minimumLineSpacing = layout.minimumInteritemSpacing = 0;
    // Without scrolling, the owner has to make the grid high enough for all its rows.
    isScrollEnabled = false;
    setDelegate(shared(this));
}

void BankGridView::setBanks(const QList<Bank>& banks, Selection bankSelected) {
    this->banks = banks;
    this->bankSelected = std::move(bankSelected);
    reloadData();
}

std::shared_ptr<UICollectionViewCell> BankGridView::cellForItemAt(UICollectionView&, qsizetype item) {
    const auto tile = dequeueReusableCell<TransferSupportBankCell>();
    tile->setData(banks[item], bool(bankSelected));
    if (!bankSelected) tile->setUserInteractionEnabled(false);
    // Must follow setData(), which has just switched touches off for an inactive bank.
    if (bankSelected && offersInactive) tile->setUserInteractionEnabled(true);
    return tile;
}

std::optional<QSizeF> BankGridView::sizeForItemAt(UICollectionView&, qsizetype) {
    return QSizeF(frame().width() / 4, TransferSupportBankCell::height);
}

void BankGridView::didSelectItemAt(UICollectionView&, qsizetype item) {
    if (const auto tile = std::static_pointer_cast<TransferSupportBankCell>(cellForItem(item))) tile->doTapAnimation();
    // Closure and bank are both copied, as the handler may call setBanks() and replace the
    // members.
    if (const auto tell = bankSelected) tell(Bank(banks[item]));
}
