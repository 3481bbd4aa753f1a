/*
 * Fills the row that offers the wallet and decides whether it can be selected or topped up. A
 * known balance below the amount swaps the selection mark for the top-up label, and a tap on that
 * label hands the missing sum to the delegate. The sum comes from the balance and amount that the
 * last fill with a known balance left behind.
 */
#include "Features/Bases/Sources/Rows/WalletBalanceSelectCell.h"

#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/TenantImages.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<WalletBalanceSelectCell> registered;

void WalletBalanceSelectCell::awakeFromNib() {
    SourceCell::awakeFromNib();
    setIcon(getIconWalletByPartner().name);
    labelTitle->setText(String::vi_zuvela_pay());
    lblTopupNow->setTextColor(ZPColor::icon.color());
    lblTopupNow->registerTap(weakly(this, [this] { topupPress(); }));
}

static QString balanceText(qint64 balance, bool isShort) {
    return (isShort ? String::so_du_khong_du() + ": " : String::paymentBalanceTitle()) + money(balance);
}

void WalletBalanceSelectCell::setupData(std::optional<qint64> balance, qint64 amount, const Theme& theme,
                                        double leading, const std::optional<QString>& exceedLimit) {
    // An unknown balance is not a short one, so the row then stays selectable and has no top-up
    // label.
    const bool isShort = balance && *balance < amount;
    startAfresh(theme, leading, exceedLimit.value_or(""));
    consWidthIconWallet->setConstant(theme.iconWalletWidth);
    balanceStackView->show(balance ? std::optional(balanceText(*balance, isShort)) : std::nullopt);
    lblTopupNow->setHidden(!isShort);
    selectView->setHidden(isShort);
    // The former numbers stay, which does no harm while the top-up label is hidden.
    if (!balance) return;
    this->balance = *balance;
    this->amount = amount;
}

void WalletBalanceSelectCell::setIcon(const QString& named) { iconWallet->setImage(UIImage::named(named)); }

void WalletBalanceSelectCell::setTitleFont(const QString& title, const std::optional<UIFont>& font) {
    labelTitle->setText(title);
    labelTitle->setFont(font);
}

// The way to top up works on a faded row too.
void WalletBalanceSelectCell::setDisable(bool disable) {
    SourceCell::setDisable(disable);
    // Has to follow the base call, so that this setting is the last one made.
    if (!lblTopupNow->isHidden()) setUserInteractionEnabled(true);
}

// With a balance of 30000 and an amount of 50000, the screen is asked for 20000. The sum can't be
// negative.
void WalletBalanceSelectCell::topupPress() {
    if (const auto screen = delegate.lock())
        screen->onPressTopup({.amount = std::max<qint64>(0, amount - balance), .isNotiTopupSuccess = true});
}
