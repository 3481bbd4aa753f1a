/*
 * Shows the latest recipients as tiles in a collection inside a table row. setupData replaces the
 * list and reloads the tiles, and layoutSubviews picks the scroll direction from the height that
 * the row was given. Taps on a tile or on the beneficiary link go out through the callbacks, which
 * may be left unset.
 */
#include "Features/Bases/Recipients/LatestTransferCell.h"

#include "Features/Bases/Recipients/LatestTransferContactCell.h"

static const Registered<LatestTransferCell> registered;

static constexpr double margin = 16;
static constexpr double tileHeight = 95;

void LatestTransferCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    accountCollectionView->layout.sectionInset = {0, margin, 0, margin};
    accountCollectionView->setDelegate(shared(this));
    beneficiaryLabel->registerTap(weakly(this, [this] {
        if (beneficiary) beneficiary();
    }));
}

void LatestTransferCell::setupData(const QList<LastestTransferModel>& latestTransfers, bool showTransLate,
                                   bool showBeneficiary, bool showSepartor) {
    // The list has to be in place before the reload, because the collection reads its count and
    // tiles from it.
    this->latestTransfers = latestTransfers;
    accountCollectionView->reloadData();
    transLateLabel->setHidden(!showTransLate);
    beneficiaryLabel->setHidden(!showBeneficiary);
    separatorView->setHidden(!showSepartor);
}

void LatestTransferCell::layoutSubviews() {
    using enum UICollectionViewFlowLayout::Direction;
    // Two rows of tiles need 2 * 95 = 190. A row of the default height of 165 can't hold that, so
    // its tiles scroll sideways.
    const auto direction = accountCollectionView->frame().height() < 2 * tileHeight ? Horizontal : Vertical;
    // The exchange stores the new direction and gives back the old one. The reload happens only
    // when they differ, not on each layout pass.
    if (std::exchange(accountCollectionView->layout.scrollDirection, direction) != direction)
        accountCollectionView->reloadData();
}

std::shared_ptr<UICollectionViewCell> LatestTransferCell::cellForItemAt(UICollectionView& collection, qsizetype item) {
    const auto cell = collection.dequeueReusableCell<LatestTransferContactCell>();
    cell->setupData(latestTransfers[item]);
    return cell;
}

std::optional<QSizeF> LatestTransferCell::sizeForItemAt(UICollectionView&, qsizetype) {
    // A row 375 wide gives tiles of (375 - 32) / 4 = 85.75.
    return QSizeF((frame().width() - 2 * margin) / 4, tileHeight);
}

void LatestTransferCell::didSelectItemAt(UICollectionView&, qsizetype item) {
    if (contactSelected) contactSelected(item);
}
