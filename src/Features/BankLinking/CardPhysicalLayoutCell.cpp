/*
 * Draws the card from two sources: the fetched details give holder, date and state, the linked
 * card gives the number and a fallback for the name.
 */
#include "Features/BankLinking/CardPhysicalLayoutCell.h"

#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "ZuvelaPay.h"

static const Registered<CardPhysicalLayoutCell> registered;

void CardPhysicalLayoutCell::injectData(const ResponseCardIDDetail& detail,
                                        const BaseAPIResponse::ResponseLinkBank::CardData& card) {
    // For a bank that isn't found, the name and both images stay as they were.
    if (const auto bank = ZPay::shared()->getSupportBank(getString(detail.bankId), getString(detail.bankShortName))) {
        labelBankName->setText(bank->bankShortName);
        loadUrl(*imageBankIconCircle, bank->icon);
        imageOvalCardDetail->setHidden(!bank->bgDetail);
        if (bank->bgDetail) loadUrl(*imageOvalCardDetail, *bank->bgDetail);
    }
    labelCardName->setText(detail.bankAccountName.value_or(card.cardName));
    // Works on a copy: "1234xxxx5678" becomes "1234****5678".
    labelCardNumber->setText(QString(card.cardNumber).replace('x', '*'));
    labelDate->setText(getString(detail.datePuslish));
    createDateLabel->setHidden(labelDate->text().isEmpty());
    // Only the exact text "false" dims the card; the error box also needs a message.
    const bool isDisabled = detail.enable == "false";
    dimBackground->setHidden(!isDisabled);
    msgGTTT->setText(getString(detail.message));
    errorView->setHidden(!isDisabled || msgGTTT->text().isEmpty());
}
