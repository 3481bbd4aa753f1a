#include "Platform/UIKit/UINavigationController.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UITabBarController.h"
#include "Platform/UIKit/UIWindow.h"

static constexpr double duration = 0.3;

void UINavigationController::pushViewController(const std::shared_ptr<UIViewController>& controller, bool animated) {
    if (!controller || controller->parent()) return;
    addChild(controller);
    if (isViewLoaded()) showTop(animated ? 1 : 0);
}

std::shared_ptr<UIViewController> UINavigationController::popViewController(bool animated) {
    if (children().size() < 2) return nullptr;
    const auto popped = children().back();
    removeChild(popped.get());
    DispatchQueue::main().async([popped] {}); // lives at least until the end of the turn
    if (isViewLoaded()) showTop(animated ? -1 : 0);
    return popped;
}

UIViewController* UINavigationController::visibleViewController() const {
    auto* presented = presentedViewController();
    return presented ? presented : topViewController();
}

void UINavigationController::showTop(int direction) {
    const auto root = view();
    const auto shown = root->subviews();
    auto* top = topViewController();
    if (!top) return;
    const auto topView = top->view();
    if (top != topViewController()) return; // its viewDidLoad has moved on
    auto* window = root->window();
    const auto picture = direction && window ? window->screens().leavingPicture(shown) : nullptr;
    if (auto* tabs = tabBarController()) tabs->updateTabBar();
    for (const auto& old : shown)
        if (old != topView) old->removeFromSuperview();
    if (topView->superview() != root.get()) root->addSubview(topView);
    topView->fillSuperview();
    if (!window) return;
    window->screens().changed();
    if (!direction) return;

    root->layoutIfNeeded();
    // The upper screen moves by the whole width, the one under it by a third.
    const auto size = root->frame().size();
    const QRectF right({size.width(), 0}, size), left({-size.width() / 3, 0}, size);
    topView->setFrame(direction > 0 ? right : left);
    if (picture) root->insertSubview(picture, direction > 0 ? 0 : 1);
    UIView::animate(
        duration,
        [&] {
            topView->fillSuperview();
            if (picture) picture->setFrame(direction > 0 ? left : right);
            root->layoutIfNeeded();
        },
        [picture](bool) {
            if (picture) picture->removeFromSuperview();
        });
    window->screens().beginTransition(duration);
}
