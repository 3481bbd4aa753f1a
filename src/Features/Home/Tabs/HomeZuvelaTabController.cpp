/*
 * Hides the standard bar and lets a menu pinned to the bottom edge drive the tabs. A tap comes
 * back through `itemTapped`, which opens the scanner or changes the tab.
 */
#include "Features/Home/Tabs/HomeZuvelaTabController.h"

#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIDevice+ModelName.h"

static const Registered<HomeZuvelaTabController> registered;

void HomeZuvelaTabController::viewDidLoad() {
    WalletTabController::viewDidLoad();
    setTabBarHidden(true);
    customTabBar = loadView<TabNavigationMenu>();
    customTabBar->setHidden(true);
    customTabBar->setItems(allTabItems);
    customTabBar->itemTapped =
        weakly(this, [this](size_t index) { index == scannerIndex ? openScanner({}) : changeTab(index); });
    view()->addSubview(customTabBar);
    customTabBar->setStyle("position", "absolute");
    for (const char* edge : {"left", "right", "bottom"}) customTabBar->setStyle(edge, 0);
    // Only the end of the name counts: "iPhone 8" gives 70, "iPhone 8 Plus" gives 96.
    customTabBar->setHeight(UIDevice::modelName().endsWith("iPhone 8") ? 70 : 96);
    loadTabs(allTabItems);
}

void HomeZuvelaTabController::onCloseController(const Dictionary& data) {
    // Goes through the menu, so its highlight follows and `changeTab` reloads the home if another
    // tab was selected.
    if (!leaveIfAsked(data) && value<bool>(data, Report::popTopHome) && customTabBar)
        customTabBar->switchTab(homeIndex);
}
