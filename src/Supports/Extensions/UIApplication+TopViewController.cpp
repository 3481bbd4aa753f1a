/*
 * Descends from the key window's root controller through navigation stacks, tabs and presented
 * controllers until it meets one with nothing above it.
 */
#include "Supports/Extensions/UIApplication+TopViewController.h"

#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Platform/UIKit/UITabBarController.h"
#include "Platform/UIKit/UIWindow.h"

UIViewController* getTopViewController() {
    const auto window = UIApplication::shared().keyWindow();
    return window ? getTopViewController(window->rootViewController().get()) : nullptr;
}

UIViewController* getTopViewController(UIViewController* base) {
    if (!base) return nullptr;
    if (const auto* navigation = dynamic_cast<UINavigationController*>(base))
        return getTopViewController(navigation->visibleViewController());
    // Tabs without a selected controller fall through to the checks below and can be the answer
    // themselves, whereas a navigation controller without a visible one gives null.
    if (const auto* tabs = dynamic_cast<UITabBarController*>(base); tabs && tabs->selectedViewController())
        return getTopViewController(tabs->selectedViewController());
    if (auto* presented = base->presentedViewController()) return getTopViewController(presented);
    return base;
}
