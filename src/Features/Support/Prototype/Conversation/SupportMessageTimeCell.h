#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

class SupportMessageTimeCell : public BaseTableViewCell {
public:
    void setText(const QString& text) { labelTime->setText(text); }

private:
    Outlet<UILabel> labelTime{this, "labelTime"};
};
