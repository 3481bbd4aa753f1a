#pragma once

#include "Platform/UIKit/UIView.h"

// Top up, transfer, withdraw and pay, side by side in the view's tint, as far as the tenant has them.
class WalletActionsView : public UIView {
public:
    Outlet<UIView> topupView{this, "topupView"};
    Outlet<UIView> transferView{this, "transferView"};
    Outlet<UIView> withdrawView{this, "withdrawView"};
    Outlet<UIView> paymentView{this, "paymentView"};

    std::array<UIView*, 4> actions() const {
        return {topupView.get(), transferView.get(), withdrawView.get(), paymentView.get()};
    }

    void awakeFromNib() override;
};
