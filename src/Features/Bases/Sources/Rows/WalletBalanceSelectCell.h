#pragma once

#include "Features/Bases/Sources/BalanceLine.h"
#include "Features/Bases/Sources/Rows/SourceCell.h"
#include "Features/Bases/Topup/TopupViewData.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Supports/Controls/TapableLabel.h"

class WalletBalanceSelectCellDelegate {
public:
    virtual ~WalletBalanceSelectCellDelegate() = default;
    virtual void onPressTopup(const TopupViewData& data) = 0; // with what is missing
};

// The wallet as a source of funds, with a way to top it up when its balance is short of the amount.
class WalletBalanceSelectCell : public SourceCell {
public:
    std::weak_ptr<WalletBalanceSelectCellDelegate> delegate;

    // No balance: it isn't known yet.
    void setupData(std::optional<qint64> balance, qint64 amount, const Theme& theme, double leading = 0,
                   const std::optional<QString>& exceedLimit = std::nullopt);
    void setIcon(const QString& named);
    void setTitleFont(const QString& title, const std::optional<UIFont>& font);
    void setDisable(bool disable) override;

    void awakeFromNib() override;

private:
    void topupPress();

    qint64 balance = 0; // the last one known
    qint64 amount = 0;

    Outlet<NSLayoutConstraint> consWidthIconWallet{this, "consWidthIconWallet"};
    Outlet<UIImageView> iconWallet{this, "iconWallet"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<BalanceLine> balanceStackView{this, "balanceStackView"};
    Outlet<TapableLabel> lblTopupNow{this, "lblTopupNow"};
};
