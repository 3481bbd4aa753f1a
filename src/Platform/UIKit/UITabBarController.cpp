/*
 * Shows the view of one child in `content`, with the tab bar over its lower edge. `selected`
 * indexes both the children and the bar's items. Changes of either end in `showSelected`, which
 * does nothing until the view is loaded, when `viewDidLoad` calls it again.
 */
#include "Platform/UIKit/UITabBarController.h"

#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UIWindow.h"

void UITabBarController::viewDidLoad() {
    view()->setBackgroundColor(UIColor::white);
    view()->insertSubview(content, 0);
    if (!bar) setTabBar(std::make_shared<UITabBar>());
    showSelected();
}

UIViewController* UITabBarController::visibleChild() const {
    return selected < children().size() ? children()[selected].get() : nullptr;
}

void UITabBarController::setViewControllers(const std::vector<std::shared_ptr<UIViewController>>& controllers) {
    while (!children().empty()) removeChild(children().back().get());
    for (const auto& controller : controllers) addChild(controller);
    selected = 0;
    showSelected();
}

void UITabBarController::setSelectedIndex(size_t index) {
    // Ignores an index without a child, and the one already selected.
    if (index < children().size() && std::exchange(selected, index) != index) showSelected();
}

void UITabBarController::showSelected() {
    if (!isViewLoaded()) return;
    while (!content->subviews().empty()) content->subviews().back()->removeFromSuperview();
    bar->setSelectedIndex(selected);
    updateTabBar();
    if (auto* child = visibleChild()) {
        content->addSubview(child->view());
        child->view()->fillSuperview();
    }
    if (auto* window = view()->window()) window->screens().changed();
}

// --- The bar

UITabBar& UITabBarController::tabBar() {
    // Loading the view creates the bar if there is none yet.
    view();
    return *bar;
}

void UITabBarController::setTabBar(const std::shared_ptr<UITabBar>& tabBar) {
    // Comes first because loading may run `viewDidLoad`, which sets a default bar. That one is
    // then replaced here.
    const auto root = view();
    if (bar) bar->removeFromSuperview();
    bar = tabBar;
    root->addSubview(bar);
    bar->setStyle("position", "absolute");
    for (const char* edge : {"left", "right", "bottom"}) bar->setStyle(edge, 0);
    bar->setSelectedIndex(selected);
    bar->onTap = weakly(this, [this](size_t index) {
        if (!shouldSelect(index)) return;
        setSelectedIndex(index);
        // Also reached when the selection stays the same.
        didSelect(bar->items()[index]);
    });
    updateTabBar();
}

void UITabBarController::setTabBarHidden(bool hidden) {
    isBarHidden = hidden;
    updateTabBar();
}

void UITabBarController::updateTabBar() {
    if (!bar) return;
    const auto* tab = visibleChild();
    const auto hidesBar = [](const auto& screen) { return screen->hidesBottomBarWhenPushed; };
    // One such screen anywhere among the tab's children is enough, not just the last.
    bar->setHidden(isBarHidden || (tab && std::ranges::any_of(tab->children(), hidesBar)));
    // The content ends 60 points higher while the bar shows, so the bar covers none of it.
    content->fillSuperview({.bottom = bar->isHidden() ? 0 : UITabBar::height});
    view()->layoutIfNeeded();
}
