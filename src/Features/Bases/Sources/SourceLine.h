#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Features/Bases/Sources/BalanceLine.h"
#include "Features/Bases/Sources/SourceChoice.h"
#include "Platform/UIKit/UIImageView.h"

// The source of funds that is chosen: its logo, its name, and why it can't pay.
class SourceLine : public UIStackView {
public:
    void show(const SourceChoice& choice);
    void showWallet(std::optional<qint64> balance); // none: not known yet

    void awakeFromNib() override;

private:
    void show(const std::optional<UIImage>& logo, const QString& name);
    void showBank(const ListSof::BankData& bank, bool withDigits);
    void showPoints(const PointsPrice::Quote& quote);

    Outlet<BalanceLine> balanceStackView{this, "balanceStackView"};
    Outlet<UIImageView> bankIcon{this, "bankIcon"};
    Outlet<UIView> dimView{this, "dimView"};
    Outlet<UILabel> sofStatusLabel{this, "sofStatusLabel"};
};
