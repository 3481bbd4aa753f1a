/*
 * Declares a tile of fixed height whose amount and chosen look are set by separate calls, both
 * needed whenever it is reused.
 */
#pragma once

#include "Features/Bases/Views/BaseCollectionViewCell.h"
#include "Platform/UIKit/UILabel.h"

// An amount to choose with one tap.
class CertainAmountCell : public BaseCollectionViewCell {
public:
    static constexpr double height = 48;

    void setupData(qint64 amount);
    void isSelectedAmount(bool selected);

private:
    Outlet<UIView> contentAmountView{this, "contentAmountView"};
    Outlet<UILabel> lblAmount{this, "lblAmount"};
};
