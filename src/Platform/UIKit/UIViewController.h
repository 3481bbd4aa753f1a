#pragma once

#include "Platform/UIKit/UIView.h"

class ScreenStack;
class UINavigationController;
class UITabBarController;

enum class UIModalPresentationStyle { FullScreen, OverCurrentContext };
enum class UIModalTransitionStyle { CoverVertical, CrossDissolve };

// A screen. Its root view is loaded from the layout file of its class at the push or presentation.
class UIViewController : public NSObject, public OutletOwner {
public:
    using Completion = std::function<void()>;

    UIViewController() = default;
    ~UIViewController() override;

    const std::shared_ptr<UIView>& view(); // loads it
    bool isViewLoaded() const { return bool(rootView); }
    virtual QString nibName() const { return className(); }

    // All links to the presenter or the stack stand before this runs.
    virtual void viewDidLoad() {}
    // Follow from what is visible when the turn ends, before the next turn of the main queue.
    virtual void viewWillAppear() {}
    virtual void viewWillDisappear() {}
    virtual void viewDidAppear() {} // when the transition has ended
    // It was presented and is gone, also along with another one. Comes before the completion of the dismissal.
    virtual void viewDidDismiss() {}
    virtual void viewWillLayoutSubviews() {}
    virtual void viewDidLayoutSubviews() {}

    // In a window, whether it shows or not, and neither it nor one below it has been asked to close.
    bool isOpen() const;
    bool hasClosed() const { return isViewLoaded() && !isOpen(); }

    UIViewController* parent() const { return parentController; }
    const std::vector<std::shared_ptr<UIViewController>>& children() const { return childControllers; }
    UINavigationController* navigationController() const;
    UITabBarController* tabBarController() const;

    // Does nothing when there is a presented controller already, or no window. While a transition runs it waits. Of
    // several that wait, each comes over the one before.
    void present(const std::shared_ptr<UIViewController>& controller, bool animated = true,
                 Completion completion = nullptr);
    // Closes what this controller presents and all above it; or, when it presents nothing, what it is presented in.
    // While that is on its way in, it waits, and then closes that and nothing else. The completion always runs.
    void dismiss(bool animated = true, Completion completion = nullptr);
    UIViewController* presentedViewController() const; // also what an ancestor presents
    UIViewController* presentingViewController() const;

    UIModalPresentationStyle modalPresentationStyle = UIModalPresentationStyle::FullScreen;
    UIModalTransitionStyle modalTransitionStyle = UIModalTransitionStyle::CoverVertical;
    bool hidesBottomBarWhenPushed = false;

protected:
    void addChild(const std::shared_ptr<UIViewController>& controller);
    void removeChild(UIViewController* controller);
    // The child that shows, for a container.
    virtual UIViewController* visibleChild() const { return nullptr; }
    virtual std::shared_ptr<UIView> makeView() { return std::make_shared<UIView>(); }

private:
    friend class ScreenStack;
    const UIViewController* outermost() const;
    UIViewController* outermost() { return const_cast<UIViewController*>(std::as_const(*this).outermost()); }

    std::shared_ptr<UIView> rootView;
    UIViewController* parentController = nullptr;
    std::vector<std::shared_ptr<UIViewController>> childControllers;
    std::shared_ptr<UIViewController> presented;
    UIViewController* presenter = nullptr;
    ScreenStack* stack = nullptr; // set while this is the window's root or presented
    bool isBeingPresented = false;
    bool isBeingDismissed = false; // as soon as it has come in
};
