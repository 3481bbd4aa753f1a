/*
 * Fills one row of the bank search results and passes a tap on it to the delegate. setData stores
 * the bank and draws it, the recognizer made in awakeFromNib reads the stored copy, and
 * prepareForReuse drops it, so a tap before the next setData does nothing.
 */
#include "Features/CardLinking/AddLinkCardFoundSearchBankCell.h"

#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<AddLinkCardFoundSearchBankCell> registered;

void AddLinkCardFoundSearchBankCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    contentView()->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, [this] {
        const auto listener = delegate.lock();
        // A copy: the listener may have this row reused.
        if (const auto bank = cellData; bank && listener) listener->onPressFoundBankAddBank(*bank);
    })));
}

void AddLinkCardFoundSearchBankCell::setData(const ResponseSupportBankList::BankData& bank, bool showUnderline) {
    cellData = bank;
    viewUnderline->setHidden(!showUnderline);
    setEnable(bank.isActive());
    labelBankName->setText(MultiLangueString::either<std::optional<QString>>(bank.bankName, bank.bankNameEn));
    loadUrl(*imageBank, bank.icon);
}

// Sets each property for both states, because a reused row may still be dimmed from the bank it
// showed before.
void AddLinkCardFoundSearchBankCell::setEnable(bool isEnable) {
    // Without touches on the cell, the recognizer on its content view gets none either.
    setUserInteractionEnabled(isEnable);
    contentView()->setAlpha(isEnable ? 1 : 0.5);
    labelMaintance->setHidden(isEnable);
    labelMaintance->setText(isEnable ? QString() : String::bank_maintainance());
}

void AddLinkCardFoundSearchBankCell::prepareForReuse() {
    cellData.reset();
    labelBankName->setText("");
    imageBank->setImage(std::nullopt);
}
