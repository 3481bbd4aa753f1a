#pragma once

#include "Features/Home/Wallet/MaskedBalance.h"

// One of the two boxes at the head of the wallet home: a wallet's icon, its name and its balance.
class WalletChildView : public MaskedBalance {
public:
    void initView(const UIImage& icWallet, const QString& title);
    void setWalletIconColor(const UIColor& color) { iconWallet->setTintColor(color); }

private:
    Outlet<UIImageView> iconWallet{this, "iconWallet"};
    Outlet<UILabel> titleLabel{this, "titleLabel"};
};
