/*
 * Registers `WalletChildView`, and fills its icon and its label in one call.
 */
#include "Features/Bases/Views/WalletChildView.h"

static const Registered<WalletChildView> registered;

void WalletChildView::initView(const UIImage& icWallet, const QString& title) {
    iconWallet->setImage(icWallet);
    titleLabel->setText(title);
}
