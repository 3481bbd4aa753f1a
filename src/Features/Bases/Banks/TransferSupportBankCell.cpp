/*
 * Fills a bank tile and, if asked to, dims and blocks it when the bank is inactive. The remembered
 * state also keeps the tap animation from running on such a tile.
 */
#include "Features/Bases/Banks/TransferSupportBankCell.h"

#include "Features/Bases/Views/PressFeedback.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"

static const Registered<TransferSupportBankCell> registered;

void TransferSupportBankCell::setData(const ResponseSupportBankList::BankData& bank, bool checkActive) {
    // Keeps a reused tile from showing another bank's logo during loading.
    iconBank->setImage(std::nullopt);
    loadUrl(*iconBank, bank.icon);
    bankName->setText(bank.bankShortName);
    if (!checkActive) return;
    isActive = bank.isActive();
    setUserInteractionEnabled(isActive);
    container->setAlpha(isActive ? 1 : 0.3f);
}

void TransferSupportBankCell::doTapAnimation() {
    if (isActive) showPressFeedback(*this, [this] { return !isActive; });
}
