/*
 * Reports to the same kind of delegate as the bar with a theme, but never calls its
 * onRightButtonPress. The owner assigns the delegate directly.
 */
#pragma once

#include "Features/Bases/Navigation/NavigationBarDelegate.h"
#include "Platform/UIKit/UIButton.h"

// A plain bar: the way back and a title.
class TransactionHistoryNavigationBarView : public UIView {
public:
    std::weak_ptr<NavigationBarDelegate> delegate;

    // Clears the title, so setTitle has to come after it.
    void initView() { setTitle(""); }
    void setTitle(const QString& title) { labelTitle->setText(title); }

    void awakeFromNib() override;

private:
    void onBackPress();

    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UIButton> buttonBack{this, "buttonBack"};
};
