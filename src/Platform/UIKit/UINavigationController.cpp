#include "Platform/UIKit/UINavigationController.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/ScreenStack.h"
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
    for (const auto& old : shown)
        if (old != topView) old->removeFromSuperview();
    if (topView->superview() != root.get()) root->addSubview(topView);
    topView->fillSuperview();
    auto* window = root->window();
    if (!window) return;
    window->screens().changed();
    if (!direction) return;
    const double width = root->frame().width();
    topView->setFrame(QRectF(QPointF(direction > 0 ? width : -width / 3, 0), root->frame().size()));
    UIView::animate(duration, [&] {
        topView->fillSuperview();
        root->layoutIfNeeded();
    });
    window->screens().beginTransition(duration);
}
