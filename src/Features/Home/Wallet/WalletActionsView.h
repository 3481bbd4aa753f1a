#pragma once

#include "Platform/UIKit/UIView.h"

enum class WalletActionButton { NapTien, ChuyenTien, RutTien, ThanhToan };

// Top up, transfer, withdraw and pay, side by side in the view's tint, as far as the tenant has them. They take no taps
// until they are enabled.
class WalletActionsView : public UIView {
public:
    void enable();

    std::function<void(WalletActionButton)> onPress;

    void awakeFromNib() override;
    void onTapViewHandler(UIView& button);

private:
    std::array<UIView*, 4> buttons() const; // in the order of `WalletActionButton`

    Outlet<UIView> topupView{this, "topupView"};
    Outlet<UIView> transferView{this, "transferView"};
    Outlet<UIView> withdrawView{this, "withdrawView"};
    Outlet<UIView> paymentView{this, "paymentView"};
};
