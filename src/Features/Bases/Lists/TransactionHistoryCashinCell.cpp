/*
 * Fills a row from a transaction and reports a tap on it with that same transaction. The row keeps
 * its own copy, so a tap doesn't depend on the list's data still being there.
 */
#include "Features/Bases/Lists/TransactionHistoryCashinCell.h"

#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "ZuvelaPay.h"

static const Registered<TransactionHistoryCashinCell> registered;

void TransactionHistoryCashinCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    registerTapGesture(*this);
}

void TransactionHistoryCashinCell::injectCellData(const ResponseTransactionDetail& data) {
    this->data = data;
    imageIcon->setImage(std::nullopt); // that of the row which this cell was before
    // Without an address for this service the picture stays empty.
    if (const auto icon = ZPay::shared()->getServiceIconUrl(data.serviceCode)) loadUrl(*imageIcon, *icon);
    labelTitle->setText(data.title);
    labelTime->setText(data.date);
    labelMoney->setText(data.amt);
    labelSatus->setText(data.cellStatusMessage());
    labelSatus->setTextColor(hex2UIColor(data.titleStatusColor()));
}

// Does nothing before the first injectCellData, or once the delegate is gone.
void TransactionHistoryCashinCell::onPressCell() {
    if (const auto told = delegate.lock(); told && data) told->showHistoryDetail(*data);
}
