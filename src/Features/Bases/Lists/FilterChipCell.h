#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Platform/UIKit/UICollectionViewCell.h"

// One of the filters in a strip over a list. It is as wide whether it is selected or not.
class FilterChipCell : public UICollectionViewCell {
public:
    void configWithTitle(const QString& title, double extraWidth = 0);
    void isSelectedCell(bool isSelected);

    std::function<void()> handleSelectedCell;

    void awakeFromNib() override;

private:
    std::shared_ptr<CustomButtonView> filterButton;

    Outlet<UIView> filterView{this, "filterView"};
};
