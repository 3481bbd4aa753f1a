#pragma once

#include "Platform/UIKit/UITabBar.h"
#include "Platform/UIKit/UIViewController.h"

// Several screens over a bar, whose items stand for them in their order. Only the selected one shows and appears; the
// others are loaded when they are first selected.
class UITabBarController : public UIViewController {
public:
    const std::vector<std::shared_ptr<UIViewController>>& viewControllers() const { return children(); }
    void setViewControllers(const std::vector<std::shared_ptr<UIViewController>>& controllers); // selects the first
    UIViewController* selectedViewController() const { return visibleChild(); }
    size_t selectedIndex() const { return selected; }
    void setSelectedIndex(size_t index); // without `shouldSelect` and `didSelect`

    UITabBar& tabBar();
    void setTabBar(const std::shared_ptr<UITabBar>& tabBar);
    void setTabBarHidden(bool hidden);
    // The bar makes way for a screen that `hidesBottomBarWhenPushed`. A tab's stack calls this when it has changed.
    void updateTabBar();

    QString nibName() const override { return {}; }
    void viewDidLoad() override;

protected:
    // For the user's tap on an item, also on the selected one.
    virtual bool shouldSelect(size_t /* index */) { return true; }
    virtual void didSelect(const UITabBarItem&) {}

    UIViewController* visibleChild() const override;

private:
    void showSelected();

    const std::shared_ptr<UIView> content = std::make_shared<UIView>();
    std::shared_ptr<UITabBar> bar;
    size_t selected = 0;
    bool isBarHidden = false;
};
