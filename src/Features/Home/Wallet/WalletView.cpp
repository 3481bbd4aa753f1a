/*
 * Arranges the head for one balance or two and passes taps on to the owner. walletType is the
 * shared state: initView stores it, and the calls for the single balance do nothing unless it is
 * wallet_type_1. Taps on an eye travel from the MaskedBalance through askOwner to
 * onHandleUpdateBalance, with a flag for the right box.
 */
#include "Features/Home/Wallet/WalletView.h"

#include "Features/Bases/Views/PressFeedback.h"
#include "Features/Bases/Views/ThemedTexts.h"
#include "Features/Home/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/String+Words.h"
#include "Supports/Extensions/UIView+Appearance.h"
#include "Supports/Theme/ColorName.h"
#include "Supports/Theme/TenantImages.h"

static const Registered<WalletView> registered;

void WalletView::awakeFromNib() {
    applyThemedTexts(*this);
    iconWalletTop->setImage(getIconWalletByPartner().image());
    leftWalletBox->initView(getIconWalletByPartner().image(), String::mainWalletTitle());
    rightWalletBox->initView(Asset::ZPayAsset::iconWalletExtra.image(), String::bonusWalletTitle());
    rightWalletBox->setWalletIconColor(ColorName::iconSubWalletColor.color());
    for (auto* box : {leftWalletBox.get(), rightWalletBox.get()})
        setFaintShadow(*box, UIColor::black.withAlphaComponent(0.7f), 1);

    // The single balance and the left box both report false, so the owner has to tell them apart
    // by the arrangement it chose.
    balanceTop->onHandleUpdateBalance = askOwner(false);
    leftWalletBox->onHandleUpdateBalance = askOwner(false);
    rightWalletBox->onHandleUpdateBalance = askOwner(true);
    registerTapGesture(this, *avatarView);
    registerTapGesture(this, *notifyView);
}

std::function<void()> WalletView::askOwner(bool isRightBox) {
    // onHandleUpdateBalance is looked up at the tap, not here, so the owner may set or replace it
    // after awakeFromNib.
    return weakly(this, [this, isRightBox] {
        if (onHandleUpdateBalance) onHandleUpdateBalance(isRightBox);
    });
}

void WalletView::initView(const QString& name, bool showWarningIcon, WALLETTYPE walletType) {
    this->walletType = walletType;
    const bool tenantHasBell = Config::merchant() == MERCHANT::ZuvelaPay || Config::merchant() == MERCHANT::ZJoy;
    notifyView->setHidden(!tenantHasBell || !Config::isNotiInteractionEnabled());
    // Relies on the order of the enum: only types 1 and 2 pass. Types 3 and 4 are stored all the
    // same, so setBalance, setShowWarningIcon and showError ignore calls from then on.
    if (walletType <= WALLETTYPE::wallet_type_2) {
        balanceTopStack->setHidden(!hasSingleBalance());
        welcomeLabel->setHidden(hasSingleBalance());
        stack2->setHidden(hasSingleBalance());
    }
    setUsername(name);
    balanceTop->showWarningIcon(showWarningIcon);
    // Masks an amount left from an earlier call, until the owner brings a new one.
    balanceTop->setBalance(std::nullopt);
}

void WalletView::setUsername(const QString& name) {
    nameLabel->setText(name);
    profileName->setText(getAcronyms(name));
}

void WalletView::setBalance(std::optional<qint64> balance) {
    if (hasSingleBalance()) balanceTop->setBalance(balance);
}

void WalletView::setShowWarningIcon(bool show) {
    if (hasSingleBalance()) balanceTop->showWarningIcon(show);
}

void WalletView::showError() {
    if (hasSingleBalance()) balanceTop->showError();
}

void WalletView::onTapViewHandler(UIView& view) {
    // Whatever is not the avatar counts as the bell, so a third view with a tap gesture would need
    // a case of its own.
    if (const auto action = &view == avatarView.get() ? onHandleTapAvatar : onHandleTapNotify) action();
}
