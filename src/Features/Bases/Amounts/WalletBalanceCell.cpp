/*
 * Sets up the icon and the spinner when the nib is loaded, then passes each balance on as money
 * text. The spinner is independent of the balance, so whoever starts it must also stop it.
 */
#include "Features/Bases/Amounts/WalletBalanceCell.h"

#include "Balances.h"
#include "Features/Bases/Sources/LinkedSources.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Theme/Asset.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<WalletBalanceCell> registered;

void WalletBalanceCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    showLoading(false);
    loadingView->setColor(ZPColor::loadingColor.color());
    icWallet->setImage(Asset::Functions::icWallet.image().asTemplate());
    icWallet->setTintColor(ZPColor::icon.color());
    setupData(heldBalance());
}

void WalletBalanceCell::setupData(std::optional<qint64> balance) {
    // A balance of 0 is still a value and shows as money; only an absent one passes no text on.
    balanceStackView->show(balance ? std::optional(money(*balance)) : std::nullopt);
}

void WalletBalanceCell::showLoading(bool show) { show ? loadingView->startAnimating() : loadingView->stopAnimating(); }
