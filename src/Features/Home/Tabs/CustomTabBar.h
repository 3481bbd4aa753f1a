#pragma once

#include "Platform/UIKit/UITabBar.h"

// A tab bar with a round button that rises over its middle.
class CustomTabBar : public UITabBar {
public:
    std::function<void()> didTapMenu;

    void awakeFromNib() override;
    bool pointInside(const QPointF& point) const override;

private:
    Outlet<UIView> middleMenu{this, "middleMenu"};
};
