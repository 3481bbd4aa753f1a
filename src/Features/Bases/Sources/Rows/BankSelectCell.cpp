/*
 * Fills a row for a linked card, or for a bank still to be linked, and can turn a filled row into
 * an entry of the card list. Rows are reused, so each fill first resets the state and the logo and
 * then sets the texts. Callers mark the row as selected or disabled afterwards.
 */
#include "Features/Bases/Sources/Rows/BankSelectCell.h"

#include "Platform/UIKit/CALayer.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"
#include "Supports/Theme/ImageAssetsString.h"

static const Registered<BankSelectCell> registered;

static QString reason(const BankSelectCell::CardData& card, const std::optional<QString>& exceedLimit) {
    // The card's own message wins over an exceeded limit, and maintenance is the last resort. The
    // text is stored even for a usable card and shows only once setDisable(true) is called.
    const auto ofCard = card.statusErrMess();
    return !ofCard.isEmpty() ? ofCard : exceedLimit.value_or(String::bank_maintainance());
}

void BankSelectCell::setupData(const CardData& card, const Theme& theme, double leading,
                               const std::optional<QString>& exceedLimit, bool showDefaultBg) {
    startAfresh(theme, leading, reason(card, exceedLimit));
    imageBackgroundCard->setImage(Asset::Bank::bankDefaultBg.image());
    imageBackgroundCard->setHidden(!showDefaultBg);
    // Cleared first, or a reused row would show the former bank's logo until the new one has
    // loaded, or for good if the bank isn't found.
    imvBank->setImage(std::nullopt);
    lblBankName->setText(card.bankShortName);
    // The name from the supported bank replaces the card's own, which stays when there is no such
    // bank.
    if (const auto bank = card.supportBank()) showBank(*bank);
    lblCardNumber->setText("****" + card.last4Digits());
}

void BankSelectCell::setupDataForDirectLinkBank(const ResponseSupportBankList::BankData& bank, const Theme& theme,
                                                double leading) {
    startAfresh(theme, leading, String::bank_maintainance());
    imvBank->setImage(std::nullopt);
    showBank(bank);
    lblCardNumber->setText(String::lien_ket_ngay());
}

void BankSelectCell::showBank(const ResponseSupportBankList::BankData& bank) {
    lblBankName->setText(bank.bankShortName);
    loadUrl(*imvBank, bank.icon);
}

// The selection mark becomes an arrow that is always visible, and both borders go. Calling
// isSelectedMethod afterwards would bring back the border and could hide the arrow.
void BankSelectCell::setTypeManageCard(const QString& bgUrl) {
    imvSelected->setImage(UIImage::named(ImageAssetsString::v2_icon_right_template_24_24));
    imvSelected->setHidden(false);
    selectView->setBackgroundColor(UIColor::clear);
    selectView->layer().setBorderWidth(0);
    contentBankView->layer().setBorderWidth(0);
    if (!bgUrl.isEmpty()) {
        loadUrl(*imageBackgroundCard, bgUrl);
        imageBackgroundCard->setHidden(false);
    }
    // Dark on the plain row, light over a picture.
    imvSelected->setTintColor(hex2UIColor(bgUrl.isEmpty() ? "333333" : "D9DCDD"));
    for (const auto& label : {lblBankName.lock(), lblCardNumber.lock()})
        label->setTextColor(hex2UIColor(bgUrl.isEmpty() ? "333333" : "FFFFFF"));
}
