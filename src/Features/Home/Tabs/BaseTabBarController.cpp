/*
 * Sets up the tab bar and its stacks from one list of tabs, then steers them by the reports of
 * screens that close. The list is settled first, because the bar's items, their tags and the
 * stacks all take their order from it.
 */
#include "Features/Home/Tabs/BaseTabBarController.h"

#include "Features/Home/Tabs/CustomTabBar.h"
#include "Features/Home/Wallet/HomeWalletViewController.h"
#include "Platform/UIKit/CALayer.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<BaseTabBarController> registered;

void BaseTabBarController::viewDidLoad() {
    WalletTabController::viewDidLoad();
    // A new bar has to be in place before `layout` fills and colours it. Without the scanner the
    // later tabs move up: the cards go from index 3 to 2.
    if (Config::showQRFunction())
        addRoundButton();
    else
        tabs.removeOne(TabItem::qrScanner);
    layout();
    loadTabs(tabs);
}

void BaseTabBarController::addRoundButton() {
    const auto bar = loadView<CustomTabBar>();
    bar->didTapMenu = weakly(this, [this] {
        if (home()) openScanner(home()->scannerData());
    });
    setTabBar(bar);
}

void BaseTabBarController::layout() {
    std::vector<UITabBarItem> items;
    // The tag is the count of items so far, hence the tab's index, which `didSelect` passes to
    // `changeTab`.
    for (const auto tab : tabs) items.push_back({displayTitle(tab), icon(tab), qint64(items.size())});
    tabBar().setItems(items);
    tabBar().setColors(ZPColor::icon.color(), ZPColor::emptyInvoiceText.color());
    auto& layer = tabBar().layer();
    layer.setShadowColor({0.6f, 0.6f, 0.6f, 1});
    layer.setShadowOffset({0, 2});
    layer.setShadowRadius(4);
    layer.setShadowOpacity(0.4f);
}

// A key counts by its kind of value, whatever that says.
void BaseTabBarController::onCloseController(const Dictionary& data) {
    if (leaveIfAsked(data)) return;
    if (value<bool>(data, Report::popTopHomeTokenExprire)) return leave(data);
    const bool goesHome = value<bool>(data, Report::popTopHome).has_value(), topsUp = data.contains(Report::openCashIn);
    if (!isOpen() || !(goesHome || topsUp)) return;
    selectTab(homeIndex);
    if (!home()) return;
    // With both keys the top-up is passed on before the reload. `selectTab` itself reloads
    // nothing.
    if (topsUp) home()->onCloseController(data);
    if (goesHome) home()->reloadDataTab(data);
}
