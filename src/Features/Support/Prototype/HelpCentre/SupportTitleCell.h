#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UILabel.h"

class SupportTitleCell : public BaseTableViewCell {
public:
    void setData(const QString& title, double top, double spacer);

private:
    Outlet<NSLayoutConstraint> heighOfSpacer{this, "heighOfSpacer"};
    Outlet<NSLayoutConstraint> topOfTitle{this, "topOfTitle"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
};
