#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Supports/Theme/ColorName.h"

// The row that leads to linking a new bank.
class AddBankCell : public BaseTableViewCell {
public:
    static constexpr double height = 84;

    struct Theme {
        UIColor color = ColorName::baseSelectedCellColor.color(); // of the icon
    };

    void setTheme(const Theme& theme) { imageIcon->setTintColor(theme.color); }
    void setLeading(double leading) { containCellView->setStyle("marginHorizontal", leading); }
    void disableView(bool disable) { containCellView->setAlpha(disable ? 0.5f : 1); } // no list does

    void awakeFromNib() override;

private:
    Outlet<UIView> containCellView{this, "containCellView"};
    Outlet<UIImageView> imageIcon{this, "imageIcon"};
};
