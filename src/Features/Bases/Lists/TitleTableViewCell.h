#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

// The heading of a list's next rows.
class TitleTableViewCell : public BaseTableViewCell {
public:
    void setTitle(const QString& title) { labelTitle->setText(title); }

private:
    Outlet<UILabel> labelTitle{this, "labelTitle"};
};
