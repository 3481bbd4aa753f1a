#pragma once

#include "Features/Bases/Sources/BalanceLine.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIActivityIndicatorView.h"
#include "Platform/UIKit/UIImageView.h"

// The wallet's balance above an amount to enter. At first it is the one that the session holds.
class WalletBalanceCell : public BaseTableViewCell {
public:
    static constexpr double height = 80;

    void setupData(std::optional<qint64> balance); // none: not known yet
    void showLoading(bool show);

    void awakeFromNib() override;

private:
    Outlet<BalanceLine> balanceStackView{this, "balanceStackView"};
    Outlet<UIImageView> icWallet{this, "icWallet"};
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
};
