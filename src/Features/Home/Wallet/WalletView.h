#pragma once

#include "Features/Home/Wallet/WalletChildView.h"

// The head of the wallet home: the user, the bell, and one balance or two. It has no margins and no background of its
// own, and is as high as its content.
class WalletView : public UIView {
public:
    // 1: a single balance. 2: the main and the bonus wallet side by side. The others leave the arrangement as it is.
    enum class WALLETTYPE { wallet_type_1, wallet_type_2, wallet_type_3, wallet_type_4 };

    void initView(const QString& name, bool showWarningIcon, WALLETTYPE walletType);
    void setUsername(const QString& name);

    // For the single balance. The owner drives the two boxes directly.
    void setBalance(std::optional<qint64> balance);
    void setShowWarningIcon(bool show);
    void showLoading(bool show) { balanceTop->showLoading(show); }
    void showError();

    std::function<void(bool isRightBox)> onHandleUpdateBalance; // at every tap on an eye
    std::function<void()> onHandleTapAvatar;
    std::function<void()> onHandleTapNotify;

    Outlet<MaskedBalance> balanceTop{this, "balanceTop"};
    Outlet<WalletChildView> leftWalletBox{this, "leftWalletBox"};
    Outlet<WalletChildView> rightWalletBox{this, "rightWalletBox"};

    void awakeFromNib() override;
    void onTapViewHandler(UIView& view);

private:
    bool hasSingleBalance() const { return walletType == WALLETTYPE::wallet_type_1; }
    std::function<void()> askOwner(bool isRightBox);

    WALLETTYPE walletType = WALLETTYPE::wallet_type_1;

    Outlet<UILabel> welcomeLabel{this, "welcomeLabel"};
    Outlet<UILabel> nameLabel{this, "nameLabel"};
    Outlet<UILabel> profileName{this, "profileName"};
    Outlet<UIView> avatarView{this, "avatarView"};
    Outlet<UIView> notifyView{this, "notifyView"};
    Outlet<UIView> balanceTopStack{this, "balanceTopStack"};
    Outlet<UIImageView> iconWalletTop{this, "iconWalletTop"};
    Outlet<UIView> stack2{this, "stack2"};
};
