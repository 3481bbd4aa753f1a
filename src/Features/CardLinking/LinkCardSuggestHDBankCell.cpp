/*
 * Shows the bank that ZPay finds for "HDB" and "HDBank" and reports a tap on the row to the
 * delegate.
 */
#include "Features/CardLinking/LinkCardSuggestHDBankCell.h"

#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "ZuvelaPay.h"

static const Registered<LinkCardSuggestHDBankCell> registered;

void LinkCardSuggestHDBankCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    registerTapGesture(*contentView());
}

void LinkCardSuggestHDBankCell::updateDirectBank() {
    const auto bank = ZPay::shared()->getSupportBank("HDB", "HDBank");
    // If the bank is not found, the labels and images stay as they were.
    if (!bank) return;
    lblBankName->setText(bank->bankShortName);
    loadUrl(*bankIconImage, bank->icon);
    loadUrl(*bgBank, getString(bank->bg));
}

void LinkCardSuggestHDBankCell::onTapViewHandler(UIView&) {
    if (const auto listener = delegate.lock()) listener->onPressSuggestHDBank();
}
