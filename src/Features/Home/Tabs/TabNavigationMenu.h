#pragma once

#include "Features/Home/Tabs/TabItem.h"
#include "Platform/UIKit/UITabBar.h"

// The menu of the earlier tabs. The scanner's item and the round button over it report without becoming active.
class TabNavigationMenu : public UIView {
public:
    void setItems(const QList<TabItem>& menuItems);
    void switchTab(size_t index); // and reports it, on a later turn
    size_t activeItem() const { return active; }

    std::function<void(size_t index)> itemTapped;

    void awakeFromNib() override;

private:
    void handleTap(size_t index);
    void report(size_t index);

    const std::shared_ptr<UITabBar> bar = std::make_shared<UITabBar>();
    size_t active = 0;

    Outlet<UIView> middleMenu{this, "middleMenu"};
};
