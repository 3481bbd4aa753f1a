#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UILabel.h"

// The conditions for linking a card, as the content of a sheet. No screen shows it.
class IntroAddBankView : public BaseUIView {
public:
    static constexpr double height = 350;

    void didMoveToSuperview() override;

private:
    Outlet<UILabel> labelIntro{this, "labelIntro"};
    Outlet<UILabel> labelNapas{this, "labelNapas"};
    Outlet<UILabel> labelMoney{this, "labelMoney"};
};
