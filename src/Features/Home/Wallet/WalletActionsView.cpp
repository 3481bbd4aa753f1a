#include "Features/Home/Wallet/WalletActionsView.h"

#include "Supports/Configuration/Config.h"

static const Registered<WalletActionsView> registered;

void WalletActionsView::awakeFromNib() {
    transferView->setHidden(!Config::showTransferFunction());
    paymentView->setHidden(!Config::showQRFunction());
}
