/*
 * Shows a chain of presented controllers in one window and tells them when they come and go.
 * `present` and `close` change the links between controllers, start a transition and then call
 * `changed`, which arranges the views at once and reports to the controllers at the end of the
 * turn. A transition is a count and a timer, apart from the animation itself; while one runs,
 * covered screens stay in the window and new presentations wait. `endTransition` tidies up,
 * reports what has appeared, runs the completion and then the waiting work in order.
 */
#include "Platform/UIKit/ScreenStack.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/BlankImage.h"
#include "Platform/UIKit/UIWindow.h"

#include <QPainter>

static constexpr double duration = 0.3;

namespace {

class LeavingPicture : public UIView {
public:
    explicit LeavingPicture(QImage picture) : picture(std::move(picture)) { setUserInteractionEnabled(false); }
    void draw(QPainter& painter, const QRectF&) override { painter.drawImage(0, 0, picture); }

private:
    QImage picture;
};

}

// Timers and end-of-turn work hold a copy of `alive` and look at it before they touch the stack.
ScreenStack::~ScreenStack() {
    *alive = false;
    // What is presented may hold its presenter in a closure, and neither would ever go.
    for (auto next = rootController; next; next = std::exchange(next->presented, nullptr)) {
        next->stack = nullptr;
        next->presenter = nullptr;
    }
}

void ScreenStack::setRoot(const std::shared_ptr<UIViewController>& controller) {
    if (rootController) {
        dismiss(rootController.get(), false, nullptr);
        rootController->stack = nullptr;
        rootController->view()->removeFromSuperview();
    }
    rootController = controller;
    if (rootController) rootController->stack = this;
    changed();
}

std::vector<UIViewController*> ScreenStack::chain() const {
    std::vector<UIViewController*> controllers;
    for (auto* controller = rootController.get(); controller; controller = controller->presented.get())
        controllers.push_back(controller);
    return controllers;
}

// What lies under a screen that covers all neither shows nor hears of it.
size_t ScreenStack::firstVisible(const std::vector<UIViewController*>& chain) const {
    // For a root, a full screen and two overlays, the count goes from 4 down to 2 and the result
    // is 1, the full screen. The root's own style isn't looked at.
    size_t first = chain.size();
    while (first > 1 && chain[first - 1]->modalPresentationStyle == UIModalPresentationStyle::OverCurrentContext)
        --first;
    return first ? first - 1 : 0;
}

void ScreenStack::present(UIViewController* presenter, const std::shared_ptr<UIViewController>& controller,
                          bool animated, UIViewController::Completion completion) {
    if (isInTransition()) {
        // A presenter that was free when asked may have presented something by the time this runs;
        // the new screen then goes on top of that instead of being turned down.
        const bool isFree = !presenter->presentedViewController();
        waiting.push_back([keep = shared(presenter), isFree, controller, animated, completion] {
            auto* top = keep.get();
            while (isFree && top->presentedViewController()) top = top->presentedViewController();
            top->present(controller, animated, completion);
        });
        return;
    }
    auto* below = presenter->outermost();
    // A controller presents one other at most, and one that is in a stack or has a parent can't be
    // presented. The completion doesn't run then.
    if (below->presented || controller->stack || controller->parent()) return;
    below->presented = controller;
    controller->presenter = below;
    controller->stack = this;
    controller->isBeingPresented = true;
    // Has to come before `changed`: outside a transition `arrange` would take out the screen below
    // before the new one covers it. `moveIn` comes last because it needs the view in the window.
    beginTransition(animated ? duration : 0, [controller, completion = std::move(completion)] {
        controller->isBeingPresented = false;
        if (completion) completion();
    });
    changed();
    if (animated) moveIn(*controller, duration);
}

void ScreenStack::dismiss(UIViewController* controller, bool animated, UIViewController::Completion completion) {
    auto* outermost = controller->outermost();
    // If the root presents A and A presents B, dismissing the root closes A and B, dismissing A
    // closes B, and dismissing B closes B itself. A root that presents nothing has no target.
    const auto target = outermost->presented   ? outermost->presented
                        : outermost->presenter ? outermost->presenter->presented
                                               : nullptr;
    if (!target || !target->isBeingPresented) return close(target, animated, std::move(completion));
    // It is still coming in, so it closes after the transition and takes no input until then.
    target->isBeingDismissed = true;
    target->view()->setUserInteractionEnabled(false);
    waiting.push_back([=, this] { close(target, animated, completion); });
}

void ScreenStack::close(const std::shared_ptr<UIViewController>& target, bool animated,
                        UIViewController::Completion completion) {
    // A second dismissal of the same screen ends here too, as the first has cleared `presenter`.
    if (!target || !target->presenter) {
        if (completion) DispatchQueue::main().async(std::move(completion));
        return;
    }
    std::vector<std::shared_ptr<UIViewController>> closed;
    // Held here because cutting `presented` may drop the last owner, and `moveOut` has to paint
    // the views before they are removed.
    for (auto next = target; next; next = next->presented) closed.push_back(next);
    target->presenter->presented = nullptr;
    if (animated) moveOut(closed, duration);
    for (const auto& gone : closed) {
        gone->stack = nullptr;
        gone->presenter = nullptr;
        gone->presented = nullptr;
        if (std::exchange(gone->isBeingDismissed, false)) gone->view()->setUserInteractionEnabled(true);
        if (gone->isViewLoaded()) gone->view()->removeFromSuperview();
    }
    // The closure keeps the closed controllers alive until they have heard `viewDidDismiss`.
    beginTransition(animated ? duration : 0, [closed, completion = std::move(completion)] {
        for (const auto& gone : closed) gone->viewDidDismiss();
        if (completion) completion();
    });
    changed();
}

void ScreenStack::moveIn(UIViewController& controller, double seconds) {
    const auto view = controller.view();
    if (view->superview() != &window) return; // its viewDidLoad has left again
    const auto bounds = window.bounds();
    const bool dissolves = controller.modalTransitionStyle == UIModalTransitionStyle::CrossDissolve;
    if (dissolves)
        view->setAlpha(0);
    else
        view->setFrame(bounds.translated(0, bounds.height()));
    window.layoutIfNeeded(); // what is in it doesn't move
    UIView::animate(seconds, [&] {
        view->setAlpha(1);
        view->fillSuperview();
        window.layoutIfNeeded();
    });
}

// The picture stands in for the closed views, so that they can leave the window at once while it
// moves. Without a widget there is none, and the screens go without an animation.
std::shared_ptr<UIView> ScreenStack::leavingPicture(const std::vector<std::shared_ptr<UIView>>& views) const {
    if (!window.hasWidget()) return nullptr;
    const auto scale = window.scale();
    auto image = blankImage((window.frame().size() * scale).toSize(), scale);
    QPainter painter(&image);
    for (const auto& view : views) view->render(painter);
    painter.end();
    const auto picture = std::make_shared<LeavingPicture>(image);
    picture->setFrame(window.bounds());
    return picture;
}

void ScreenStack::moveOut(const std::vector<std::shared_ptr<UIViewController>>& closed, double seconds) {
    std::vector<std::shared_ptr<UIView>> views;
    for (const auto& controller : closed)
        if (controller->isViewLoaded()) views.push_back(controller->view());
    const auto picture = leavingPicture(views);
    if (!picture) return;
    window.addSubview(picture);
    // The lowest of the closed screens decides for the whole pile.
    const bool dissolves = closed.front()->modalTransitionStyle == UIModalTransitionStyle::CrossDissolve;
    UIView::animate(
        seconds,
        [&] {
            if (dissolves)
                picture->setAlpha(0);
            else
                picture->setFrame(window.bounds().translated(0, window.bounds().height()));
        },
        [picture](bool) { picture->removeFromSuperview(); });
}

void ScreenStack::beginTransition(double seconds, std::function<void()> done) {
    ++transitions;
    restsAt = std::max(restsAt, DispatchQueue::main().now() + qRound64(seconds * 1e9));
    DispatchQueue::main().asyncAfter(seconds, [this, alive = alive, done = std::move(done)] {
        if (*alive)
            endTransition(done);
        else if (done)
            done();
    });
}

// Also false once the time is up but the timer hasn't fired yet.
bool ScreenStack::isMoving() const { return isInTransition() && DispatchQueue::main().now() < restsAt; }

void ScreenStack::afterTransitions(std::function<void()> work) {
    isInTransition() ? waiting.push_back(std::move(work)) : work();
}

void ScreenStack::endTransition(const std::function<void()>& done) {
    const auto keep = shared(&window); // what runs here may find that the host's window has gone, and take another
    if (--transitions == 0) {
        arrange();
        for (const auto& weak : std::exchange(appearing, {}))
            if (const auto controller = weak.lock()) controller->viewDidAppear();
    }
    if (done) done();
    while (!isInTransition() && !waiting.empty()) {
        // Taken off the list before it runs: it may start a transition, which stops the loop and
        // leaves the rest for the end of that one.
        const auto next = waiting.front();
        waiting.erase(waiting.begin());
        next();
    }
}

void ScreenStack::changed() {
    arrange();
    window.screensChanged();
    // Several changes in one turn are reported once. The flag is cleared before the report, so a
    // change made in a callback gets a report of its own.
    if (std::exchange(isChanged, true)) return;
    DispatchQueue::main().atEndOfTurn([this, alive = alive] {
        if (!*alive) return;
        isChanged = false;
        tellControllers();
    });
}

// Loads and shows the views of the visible controllers, in order, below whatever else was added to the window.
void ScreenStack::arrange() {
    const auto controllers = chain();
    const size_t first = firstVisible(controllers);
    size_t index = 0;
    for (size_t i = 0; i < controllers.size(); ++i) {
        const auto keep = shared(controllers[i]);
        // A covered screen that isn't in the window is passed over without loading its view.
        if (i < first && !(keep->isViewLoaded() && keep->view()->superview() == &window)) continue;
        const auto view = keep->view();
        if (keep->stack != this) return; // closed by its own viewDidLoad
        if (i < first && !isInTransition()) {
            view->removeFromSuperview();
            continue;
        }
        if (view->superview() != &window) {
            window.insertSubview(view, index);
            view->fillSuperview();
        }
        ++index;
    }
}

void ScreenStack::tellControllers() {
    std::vector<std::shared_ptr<UIViewController>> visible;
    const auto controllers = chain();
    for (size_t i = firstVisible(controllers); i < controllers.size(); ++i)
        for (auto* controller = controllers[i]; controller; controller = controller->visibleChild())
            if (controller->isViewLoaded()) visible.push_back(shared(controller));

    // The difference from the last report decides who is told: first those that left, then the
    // newcomers. `visible` keeps its controllers alive during the callbacks.
    const auto old = std::exchange(showing, {visible.begin(), visible.end()});
    for (const auto& weak : old) {
        const auto controller = weak.lock();
        if (!controller || std::find(visible.begin(), visible.end(), controller) != visible.end()) continue;
        // One that leaves while it still comes in never appears.
        std::erase_if(appearing, [&](const auto& coming) { return coming.lock() == controller; });
        controller->viewWillDisappear();
    }
    std::vector<std::shared_ptr<UIViewController>> shown;
    for (const auto& weak : old) shown.push_back(weak.lock());
    for (const auto& controller : visible) {
        if (std::find(shown.begin(), shown.end(), controller) != shown.end()) continue;
        appearing.push_back(controller);
        controller->viewWillAppear();
    }
    // Without a transition, as after `setRoot`, one of no length is started so that
    // `viewDidAppear` still follows.
    if (!appearing.empty() && !isInTransition()) beginTransition(0);
}
