#pragma once

#include "Features/Home/Tabs/TabNavigationMenu.h"
#include "Features/Home/Tabs/WalletTabController.h"

// An earlier form of the tabs, with a menu of its own in place of the bar. No route opens it, and its menu is hidden.
class HomeZuvelaTabController : public WalletTabController {
public:
    std::shared_ptr<TabNavigationMenu> customTabBar;

    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
};
