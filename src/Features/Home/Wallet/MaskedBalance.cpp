/*
 * Shows either an amount or a mask, depending on the highlight of the eye icon, which is the only
 * record of whether the balance is revealed. No amount is kept, so opening the eye needs the owner
 * to call setBalance again.
 */
#include "Features/Home/Wallet/MaskedBalance.h"

#include "Features/Bases/Views/PressFeedback.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ColorName.h"
#include "ZuvelaPay.h"

static const Registered<MaskedBalance> registered;

void MaskedBalance::awakeFromNib() {
    registerTapGesture(this, *eyeView);
    setBalance(std::nullopt);
}

void MaskedBalance::setBalance(std::optional<qint64> balance) {
    balanceLabel->setText((balance && isRevealed() ? currency(*balance) : "***") + ZPay::shared()->unit);
    balanceLabel->setTextColor(ColorName::appNormalTextColor.color());
}

void MaskedBalance::showError() {
    showWarningIcon(true);
    balanceLabel->setText(String::updatingTitle());
    balanceLabel->setTextColor(ColorName::redError.color());
}

void MaskedBalance::onTapViewHandler(UIView&) {
    showWarningIcon(false);
    // Flipped before the owner is asked, so that an answer given at once meets the new state. When
    // the eye closes, the mask is put back last.
    iconShowWallet->setHighlighted(!isRevealed());
    if (onHandleUpdateBalance) onHandleUpdateBalance();
    if (!isRevealed()) setBalance(std::nullopt);
}
