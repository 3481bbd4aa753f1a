#pragma once

#include "Platform/UIKit/UIViewController.h"

// A stack of screens, of which the top one shows. The kit draws its own bars.
class UINavigationController : public UIViewController {
public:
    UINavigationController() = default;
    explicit UINavigationController(const std::shared_ptr<UIViewController>& root) { addChild(root); }

    // The stack changes at once, also when it is animated.
    void pushViewController(const std::shared_ptr<UIViewController>& controller, bool animated = true);
    std::shared_ptr<UIViewController> popViewController(bool animated = true); // never the root
    UIViewController* topViewController() const { return visibleChild(); }
    UIViewController* visibleViewController() const;

    QString nibName() const override { return {}; }
    void viewDidLoad() override { showTop(0); }

protected:
    UIViewController* visibleChild() const override { return children().empty() ? nullptr : children().back().get(); }

private:
    void showTop(int direction); // 1: comes from the right, -1: from the left, 0: is there
};
