#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UILabel.h"

// What an account needs before it can be linked at a partner bank: the content of a sheet.
class IntroAddHDBankView : public BaseUIView {
public:
    static constexpr double heightHDBank = 470, heightBIDV = 350;

    void setUIByBankShortName(const QString& bankShortName);
    void didMoveToSuperview() override;

private:
    void setLinkActiveMore();

    Outlet<UILabel> labelAccountActive{this, "labelAccountActive"};
    Outlet<UILabel> labelPhone{this, "labelPhone"};
    Outlet<UILabel> labelMoney{this, "labelMoney"};
    Outlet<UIView> inrequistedView2{this, "inrequistedView2"};
};
