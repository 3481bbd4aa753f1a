/*
 * Turns a tap on one of four views into a WalletActionButton by the view's place in buttons(). The
 * array and the enum must therefore change together.
 */
#include "Features/Home/Wallet/WalletActionsView.h"

#include "Features/Bases/Views/PressFeedback.h"
#include "Supports/Configuration/Config.h"

static const Registered<WalletActionsView> registered;

void WalletActionsView::awakeFromNib() {
    transferView->setHidden(!Config::showTransferFunction());
    paymentView->setHidden(!Config::showQRFunction());
    for (auto* button : buttons()) registerTapGesture(this, *button, false);
}

std::array<UIView*, 4> WalletActionsView::buttons() const {
    return {topupView.get(), transferView.get(), withdrawView.get(), paymentView.get()};
}

void WalletActionsView::enable() {
    for (auto* button : buttons()) button->setUserInteractionEnabled(true);
}

void WalletActionsView::onTapViewHandler(UIView& button) {
    const auto all = buttons();
    // withdrawView stands at index 2, which gives RutTien. A view outside the array would give 4,
    // which is no button.
    if (onPress) onPress(WalletActionButton(std::ranges::find(all, &button) - all.begin()));
}
