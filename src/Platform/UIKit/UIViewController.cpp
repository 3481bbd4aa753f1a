/*
 * Loads a screen's view when it is first asked for and links controllers in two ways: parents own
 * their children, and presenters own what they present. Presentation belongs to the outermost
 * parent, so a child asks there for the `stack`, which carries out presenting and dismissing.
 */
#include "Platform/UIKit/UIViewController.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Platform/UIKit/UITabBarController.h"
#include "Platform/UIKit/UIWindow.h"

static const Registered<UIViewController> registered;

UIViewController::~UIViewController() {
    // The links back are raw pointers, and the view, children or presented controller may outlive
    // this one.
    if (rootView) rootView->controller = nullptr;
    for (const auto& child : childControllers) child->parentController = nullptr;
    if (presented) presented->presenter = nullptr;
}

const std::shared_ptr<UIView>& UIViewController::view() {
    if (!rootView) {
        // Set before loading, so that a call of `view()` from the loader or from `viewDidLoad`
        // returns this view and does not load again.
        rootView = makeView();
        LayoutFile::load(nibName(), *rootView, *this, UIWindow::mainBounds().size());
        rootView->controller = this;
        viewDidLoad();
    }
    return rootView;
}

const UIViewController* UIViewController::outermost() const {
    const auto* controller = this;
    while (controller->parentController) controller = controller->parentController;
    return controller;
}

bool UIViewController::isOpen() const {
    // A controller closes along with one that it was presented over: if A presents B and B
    // presents C, dismissing B makes C count as closed too.
    for (const auto* controller = outermost(); controller; controller = controller->presenter)
        if (controller->isBeingDismissed) return false;
    return outermost()->stack;
}

// Starts at the parent, so a container never finds itself, and the nearest one wins.
template <class Container> static Container* enclosing(const UIViewController* controller) {
    for (auto* parent = controller->parent(); parent; parent = parent->parent())
        if (auto* container = dynamic_cast<Container*>(parent)) return container;
    return nullptr;
}

UINavigationController* UIViewController::navigationController() const {
    return enclosing<UINavigationController>(this);
}
UITabBarController* UIViewController::tabBarController() const { return enclosing<UITabBarController>(this); }

void UIViewController::addChild(const std::shared_ptr<UIViewController>& controller) {
    controller->parentController = this;
    childControllers.push_back(controller);
}

void UIViewController::removeChild(UIViewController* controller) {
    // Comes before the erasing, which may destroy the controller.
    controller->parentController = nullptr;
    std::erase_if(childControllers, [&](const auto& child) { return child.get() == controller; });
}

UIViewController* UIViewController::presentedViewController() const { return outermost()->presented.get(); }
UIViewController* UIViewController::presentingViewController() const { return outermost()->presenter; }

void UIViewController::present(const std::shared_ptr<UIViewController>& controller, bool animated,
                               Completion completion) {
    // Without a stack or a controller nothing happens, and the completion does not run.
    if (auto* stack = outermost()->stack; stack && controller)
        stack->present(this, controller, animated, std::move(completion));
}

void UIViewController::dismiss(bool animated, Completion completion) {
    if (auto* stack = outermost()->stack)
        stack->dismiss(this, animated, std::move(completion));
    else if (completion)
        DispatchQueue::main().async(std::move(completion));
}
