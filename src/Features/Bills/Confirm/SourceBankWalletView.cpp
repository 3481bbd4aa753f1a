/*
 * Fills a small view with the source that pays and the bonus that could be used, and passes taps
 * and switch changes on to its owner's callbacks. It keeps no amounts, so the owner has to call
 * setBalance() again after a change.
 */
#include "Features/Bills/Confirm/SourceBankWalletView.h"

#include "Balances.h"
#include "Features/Bases/Views/ThemedTexts.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Extensions/UISwitch+Size.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"
#include "ZuvelaPay.h"

static const Registered<SourceBankWalletView> registered;

void SourceBankWalletView::awakeFromNib() {
    applyThemedTexts(*this);
    setSize(*switchExtraMoney, 40, 20);
    // The callback is looked up at the tap, so the owner may set it later. An empty std::function
    // would throw if called, hence the test.
    changeSofLabel->registerTap(weakly(this, [this] {
        if (onTapChangeSofBank) onTapChangeSofBank();
    }));
    switchExtraMoney->addAction(UIControl::ValueChanged, weakly(this, [this] {
                                    if (onSwitchBonus) onSwitchBonus();
                                }));
}

void SourceBankWalletView::setBalance(const std::optional<PaymentCard>& selectedCard, const Amounts& amounts) {
    showSource(selectedCard);
    // Compares the price before the bonus is taken off; an amount equal to the limit shows no
    // warning.
    uiViewVuotHanMuc->setHidden(amounts.origin <= ZPay::shared()->maxTopupLimit);
    extraMoneyView->setHidden(amounts.subBalance == 0);
    labelSwitchUseExtra->setText(String::dung() + ' ' + money(amounts.useSubBalance) + ' ' + String::vi_thuong());
}

void SourceBankWalletView::showSource(const std::optional<PaymentCard>& card) {
    const auto bank = card ? card->supportBank() : std::nullopt;
    // The wallet and a card without a known bank share the default picture.
    if (bank)
        loadUrl(*logoBankImageView, bank->icon);
    else
        logoBankImageView->setImage(Asset::ZPayAsset::icZPayXqa.image());

    if (card) return sofLabel->setText((bank ? bank->bankShortName : QString()) + ": **** " + card->last4Digits());
    const auto balance = heldBalance();
    // An unknown balance leaves the number blank, so that it isn't taken for 0.
    sofLabel->setText(String::vi_zuvela_pay() + ": " + (balance ? delimiter(*balance) : QString()) +
                      ZPay::shared()->unit);
}
