/*
 * Sets a box's icon and title; its balance is handled by MaskedBalance.
 */
#include "Features/Home/Wallet/WalletChildView.h"

static const Registered<WalletChildView> registered;

void WalletChildView::initView(const UIImage& icWallet, const QString& title) {
    iconWallet->setImage(icWallet);
    titleLabel->setText(title);
}
