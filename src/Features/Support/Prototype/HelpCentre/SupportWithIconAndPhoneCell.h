#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

class SupportWithIconAndPhoneCell : public BaseTableViewCell {
public:
    void setData(const QString& title, const QString& icon, const QString& withPhone);

private:
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UIImageView> imageIcon{this, "imageIcon"};
    Outlet<UILabel> labelPhone{this, "labelPhone"};
};
