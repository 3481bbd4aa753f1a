/*
 * Writes a transaction's details into the row's labels and passes a tap to `onTap`, if that is
 * set.
 */
#include "Features/Home/Wallet/HomeHistoryRow.h"

#include "Features/Bases/Views/PressFeedback.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "ZuvelaPay.h"

static const Registered<HomeHistoryRow> registered;

void HomeHistoryRow::awakeFromNib() { registerTapGesture(this, *content); }

void HomeHistoryRow::show(const ResponseTransactionDetail& transaction) {
    // A service without a known icon address leaves the picture as it was, so a row shown again
    // may keep its former icon.
    if (const auto url = ZPay::shared()->getServiceIconUrl(transaction.serviceCode)) loadUrl(*icon, *url);
    titleLabel->setText(transaction.title);
    dateLabel->setText(transaction.date);
    amountLabel->setText(transaction.amt);
    statusLabel->setText(transaction.cellStatusMessage());
    statusLabel->setTextColor(hex2UIColor(transaction.titleStatusColor()));
}

void HomeHistoryRow::onTapViewHandler(UIView&) {
    if (onTap) onTap();
}
