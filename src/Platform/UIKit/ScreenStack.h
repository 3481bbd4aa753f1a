#pragma once

#include "Platform/UIKit/UIViewController.h"

// The controllers of one window: its root and what is presented above it. Knows which ones show, tells them when that
// changes, and lets one transition end before the next presentation begins.
class ScreenStack {
public:
    explicit ScreenStack(UIWindow& window) : window(window) {}
    ~ScreenStack();

    UIViewController* top() const { return chain().empty() ? nullptr : chain().back(); }
    void setRoot(const std::shared_ptr<UIViewController>& controller);
    const std::shared_ptr<UIViewController>& root() const { return rootController; }

    void present(UIViewController* presenter, const std::shared_ptr<UIViewController>& controller, bool animated,
                 UIViewController::Completion completion);
    // At once, also what is still on its way in.
    void closeAbove(UIViewController& controller) { close(controller.outermost()->presented, false, nullptr); }
    void dismiss(UIViewController* controller, bool animated, UIViewController::Completion completion);

    // Appear and disappear calls follow at the end of the turn.
    void changed();
    // Keeps presentations waiting while something moves; `done` runs at its end.
    void beginTransition(double seconds, std::function<void()> done = nullptr);
    bool isInTransition() const { return transitions > 0; }
    bool isMoving() const;                             // in a transition that takes time
    void afterTransitions(std::function<void()> work); // at once when nothing moves
    // What these screens look like, for their way out: they are gone at once themselves. None when nobody sees it.
    std::shared_ptr<UIView> leavingPicture(const std::vector<std::shared_ptr<UIView>>& views) const;

private:
    std::vector<UIViewController*> chain() const; // the root first, then what is presented above
    size_t firstVisible(const std::vector<UIViewController*>& chain) const;
    void close(const std::shared_ptr<UIViewController>& target, bool animated, UIViewController::Completion completion);
    void arrange();
    void tellControllers();
    void endTransition(const std::function<void()>& done);
    void moveIn(UIViewController& controller, double seconds);
    void moveOut(const std::vector<std::shared_ptr<UIViewController>>& closed, double seconds);

    UIWindow& window;
    std::shared_ptr<UIViewController> rootController;
    std::vector<std::weak_ptr<UIViewController>> showing;
    std::vector<std::weak_ptr<UIViewController>> appearing; // told so when the transition has ended
    std::vector<std::function<void()>> waiting;
    int transitions = 0;
    qint64 restsAt = 0; // on the main queue's clock
    bool isChanged = false;
    std::shared_ptr<bool> alive = std::make_shared<bool>(true);
};
