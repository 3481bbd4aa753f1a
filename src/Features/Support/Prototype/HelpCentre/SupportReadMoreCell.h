#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

class SupportReadMoreCell : public BaseTableViewCell {
public:
    void setTitle(const QString& title) { labelTitle->setText(title); }

private:
    Outlet<UILabel> labelTitle{this, "labelTitle"};
};
