#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

// The heading of a group of banks or cards, with a band above it where another group comes first.
class LinkedBankSectionCell : public BaseTableViewCell {
public:
    void setData(const QString& title, bool separator = false);

private:
    Outlet<UIView> emptySpaceView{this, "emptySpaceView"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
};
