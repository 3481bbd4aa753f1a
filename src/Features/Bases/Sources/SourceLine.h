#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Features/Bases/Sources/BalanceLine.h"
#include "Platform/UIKit/UIImageView.h"

// The source of funds that is chosen: its logo, its name, and why it can't pay.
class SourceLine : public UIStackView {
public:
    void showWallet(std::optional<qint64> balance); // none: not known yet
    void showBank(const ListSof::BankData& bank);   // with its last digits
    void showLinkedAccount(const ListSof::BankData& bank);
    void show(const UIImage& logo, const QString& name);
    // Dims the source; none brightens it again.
    void showObstacle(const std::optional<QString>& reason);

    void awakeFromNib() override;

private:
    void showLogo(const ListSof::BankData& bank);

    Outlet<BalanceLine> balanceStackView{this, "balanceStackView"};
    Outlet<UIImageView> bankIcon{this, "bankIcon"};
    Outlet<UIView> dimView{this, "dimView"};
    Outlet<UILabel> sofStatusLabel{this, "sofStatusLabel"};
};
