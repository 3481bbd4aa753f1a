/*
 * Draws a bar with a round button over it and reports taps through `itemTapped`. An ordinary item
 * first becomes active and is then reported; the middle one is reported at once and leaves the
 * selection alone.
 */
#include "Features/Home/Tabs/TabNavigationMenu.h"

#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Color.h"

static const Registered<TabNavigationMenu> registered;

// The enum's value, 2, serves as the index, which holds as long as the items are set in the enum's
// order.
static constexpr auto middle = size_t(TabItem::qrScanner);

void TabNavigationMenu::awakeFromNib() {
    // At the bottom of the subviews, so that the round button stays above it.
    insertSubview(bar, 0);
    bar->setColors(hex2UIColor("3F306D"), hex2UIColor("B8B6BE"));
    bar->onTap = weakly(this, [this](size_t index) { handleTap(index); });
    auto& layer = middleMenu->layer();
    layer.setShadowColor(UIColor::black);
    layer.setShadowOpacity(0.6f);
    layer.setShadowOffset({0, 0});
    layer.setShadowRadius(4);
    middleMenu->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { handleTap(middle); })));
}

void TabNavigationMenu::setItems(const QList<TabItem>& menuItems) {
    std::vector<UITabBarItem> items;
    for (const auto tab : menuItems) items.push_back({displayTitle(tab), icon(tab)});
    bar->setItems(items);
}

void TabNavigationMenu::handleTap(size_t index) { index == middle ? report(index) : switchTab(index); }

void TabNavigationMenu::switchTab(size_t index) {
    active = index;
    bar->setSelectedIndex(index);
    // The state is set before the report, so a listener that reads `activeItem` finds the new
    // index.
    runOnUIThread(this, [this, index] { report(index); });
}

void TabNavigationMenu::report(size_t index) {
    if (itemTapped) itemTapped(index);
}
