#pragma once

#include "Platform/UIKit/UIViewController.h"

// Several screens, one of which shows.
class UITabBarController : public UIViewController {
public:
    const std::vector<std::shared_ptr<UIViewController>>& viewControllers() const { return children(); }
    UIViewController* selectedViewController() const { return visibleChild(); }

protected:
    UIViewController* visibleChild() const override { return children().empty() ? nullptr : children().front().get(); }
};
