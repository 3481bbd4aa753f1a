/*
 * Covers how views are laid out, hit, focused and animated. The layout tests build small trees,
 * run layoutIfNeeded and compare frames, since a changed style or constraint shows in them after
 * that pass. The touch and focus tests use a control that writes down what reaches it, and the
 * animation test compares the value a view reports with what the window draws. The last test loads
 * every layout file there is.
 */
#include "Platform/UIKit/UIView.h"

#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Platform/UIKit/UIStackView.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

namespace {

std::shared_ptr<UIView> box(double width, double height) {
    auto view = std::make_shared<UIView>();
    view->setWidth(width);
    view->setHeight(height);
    return view;
}

// A view that notes what happens to it.
struct Control : UIView {
    bool handlesTouches() const override { return true; }
    void touchesBegan(const QPointF&) override { events += "began "; }
    void touchesEnded(const QPointF&) override { events += "ended "; }
    void touchesCancelled() override { events += "cancelled "; }
    bool canBecomeFirstResponder() const override { return true; }
    void didBecomeFirstResponder() override { events += "first "; }
    void didResignFirstResponder() override { events += "resigned "; }
    QString events;
};

void tap(UIWindow& window, const QPointF& point) {
    window.touchBegan(point);
    window.touchEnded(point);
}

}

TEST(UIView, ItsGreatestWidthMayBeAShareOfItsParents) {
    auto window = std::make_shared<UIWindow>(QSizeF(300, 600));
    auto parent = box(200, 400), limited = box(500, 10);
    // Half of the parent's 200 is 100, which must win over the view's own width of 500.
    limited->setAttribute("maxWidth", "50%");
    parent->addSubview(limited);
    window->addSubview(parent);
    window->layoutIfNeeded();
    EXPECT_EQ(limited->frame().width(), 100);
}

TEST(UIView, FramesHoldUntilStylesCome) {
    auto window = std::make_shared<UIWindow>(QSizeF(300, 600));
    auto framed = std::make_shared<UIView>(QRectF(10, 20, 30, 40));
    window->addSubview(framed);
    window->layoutIfNeeded();
    EXPECT_EQ(framed->frame(), QRectF(10, 20, 30, 40));
    // The insets run top, left, bottom, right: x is 2, y is 1, the width 300 - 2 - 4 = 294 and the
    // height 600 - 1 - 3 = 596. The call is repeated to show that insets replace each other and do
    // not add up.
    framed->fillSuperview({1, 2, 3, 4});
    framed->fillSuperview({1, 2, 3, 4});
    window->layoutIfNeeded();
    EXPECT_EQ(framed->frame(), QRectF(2, 1, 294, 596));
    // A frame set later takes over again from the insets.
    framed->setFrame({0, 0, 5, 5});
    window->layoutIfNeeded();
    EXPECT_EQ(framed->frame(), QRectF(0, 0, 5, 5));
    auto centered = box(100, 50);
    centered->setStyle("centerX", 0.0);
    // The constant shifts the view from the centre: (600 - 50) / 2 - 20 = 255, while x stays at
    // (300 - 100) / 2 = 100.
    centered->constraint("centerY")->setConstant(-20);
    window->addSubview(centered);
    window->layoutIfNeeded();
    EXPECT_EQ(centered->frame(), QRectF(100, 255, 100, 50));
}

TEST(UIView, HiddenKeepsItsPlaceExceptInAStack) {
    for (const bool stacks : {false, true}) {
        const auto parent = stacks ? std::make_shared<UIStackView>() : std::make_shared<UIView>();
        parent->setFrame({0, 0, 100, 200});
        const auto first = box(100, 30), second = box(100, 30);
        parent->addLoadedSubview(first);
        parent->addLoadedSubview(second);
        first->setHidden(true);
        parent->layoutIfNeeded();
        // The stack closes the gap that a hidden view leaves; a plain view keeps its 30 points
        // free.
        EXPECT_EQ(second->frame().y(), stacks ? 0 : 30);
        first->setHidden(false);
        parent->layoutIfNeeded();
        EXPECT_EQ(second->frame().y(), 30);
    }
}

TEST(UIView, QuartersOfTheWidthFillOneRow) {
    // Widths whose quarters are mostly fractions. If 375 / 4 = 93.75 were rounded up to 94, four
    // boxes would need 376 and the last would wrap to a second row.
    for (const double width : {375.0, 320.0, 343.0, 361.5}) {
        auto row = std::make_shared<UIView>(QRectF(0, 0, width, 200));
        row->setStyle("wrap", "true");
        row->setAttribute("direction", "row");
        for (int i = 0; i < 4; ++i) row->addSubview(box(width / 4, 10));
        row->layoutIfNeeded();
        EXPECT_EQ(row->subviews().back()->frame().y(), 0) << width;
    }
}

TEST(UIView, LayoutHooksMayChangeTheTree) {
    struct Grid : UIView {
        // Changes the view's own height during layout, from a width known only then. The same pass
        // must take this in and move the view below: 200 wide gives 100, and later 100 gives 50.
        void layoutSubviews() override { constraint("height")->setConstant(frame().width() / 2); }
    };
    auto parent = std::make_shared<UIView>(QRectF(0, 0, 200, 400));
    auto grid = std::make_shared<Grid>();
    grid->setHeight(1);
    const auto below = box(10, 10);
    parent->addSubview(grid);
    parent->addSubview(below);
    parent->layoutIfNeeded();
    EXPECT_EQ(below->frame().y(), 100);
    parent->setFrame({0, 0, 100, 400});
    parent->layoutIfNeeded();
    EXPECT_EQ(below->frame().y(), 50);
}

TEST(UIView, HitTestSkipsWhatCannotBeTouched) {
    auto parent = std::make_shared<UIView>(QRectF(0, 0, 100, 100));
    const auto below = std::make_shared<UIView>(QRectF(0, 0, 100, 100));
    const auto above = std::make_shared<UIView>(QRectF(0, 0, 50, 50));
    // Lies inside above but reaches beyond its edge at 50. The point (45, 45) is in both and hits
    // it; (60, 60) is outside above, so the search never gets to this child and finds below.
    const auto outside = std::make_shared<UIView>(QRectF(40, 40, 60, 60));
    parent->addSubview(below);
    parent->addSubview(above);
    above->addSubview(outside);
    EXPECT_EQ(parent->hitTest({10, 10}), above.get());
    EXPECT_EQ(parent->hitTest({45, 45}), outside.get());
    EXPECT_EQ(parent->hitTest({60, 60}), below.get());
    // Nearly transparent counts as invisible for touches, even though the value is not exactly 0.
    above->setAlpha(0.001f);
    EXPECT_EQ(parent->hitTest({10, 10}), below.get());
    above->setAlpha(1);
    above->setUserInteractionEnabled(false);
    EXPECT_EQ(parent->hitTest({10, 10}), below.get());
}

TEST(UIWindow, OneTapRunsOneAction) {
    auto window = std::make_shared<UIWindow>(QSizeF(100, 100));
    const auto outer = std::make_shared<UIView>(QRectF(0, 0, 100, 100));
    const auto control = std::make_shared<Control>();
    control->setFrame({0, 0, 50, 50});
    window->addSubview(outer);
    outer->addSubview(control);
    QString runs;
    const auto recognizer = [&](const char* letter) {
        return std::make_shared<UITapGestureRecognizer>([&runs, letter] { runs += letter; });
    };
    const auto keyboard = recognizer("k");
    // Lets the control receive its touch although this recognizer runs too.
    keyboard->cancelsTouchesInView = false;
    window->addGestureRecognizer(keyboard);

    tap(*window, {10, 10});
    // The two strings are joined, so this shows what ran and what the control got, but not which
    // of them came first.
    EXPECT_EQ(runs + control->events, "kbegan ended ");
    outer->addGestureRecognizer(recognizer("a"));
    outer->addGestureRecognizer(recognizer("b"));
    runs.clear();
    control->events.clear();
    tap(*window, {10, 10});
    // The tap on the control runs just the window's "k", as the control takes the touch before its
    // parent's recognizers. This one misses the control and runs "b" alone: the recognizer added
    // last wins over "a" and over the window's.
    tap(*window, {80, 80});
    EXPECT_EQ(runs + control->events, "kbbegan ended ");
}

TEST(UIWindow, FocusMovesAtOnceAndEndsWithItsView) {
    auto window = std::make_shared<UIWindow>();
    const auto first = std::make_shared<Control>(), second = std::make_shared<Control>();
    // A view outside a window cannot take the focus.
    EXPECT_FALSE(first->becomeFirstResponder());
    window->addSubview(first);
    window->addSubview(second);
    // Being hidden, on the other hand, does not keep a view from taking it.
    first->setHidden(true);
    EXPECT_TRUE(first->becomeFirstResponder());
    EXPECT_TRUE(second->becomeFirstResponder());
    EXPECT_EQ(first->events, "first resigned ");
    // Removing the focused view must make it resign, or the window would keep pointing to a view
    // it no longer holds.
    second->removeFromSuperview();
    EXPECT_EQ(second->events, "first resigned ");
    EXPECT_FALSE(window->firstResponder());
}

TEST(UIView, AnimationShowsOldValuesFirst) {
    auto window = std::make_shared<UIWindow>(QSizeF(10, 10));
    const auto view = std::make_shared<UIView>(QRectF(0, 0, 10, 10));
    view->setBackgroundColor(UIColor::black);
    window->addSubview(view);
    bool done = false;
    UIView::animate(
        1, [&] { view->setAlpha(0); }, [&](bool) { done = true; });
    // The view reports the final value at once, while the picture starts from the old one and is
    // about half transparent after half of the second.
    EXPECT_EQ(view->alpha(), 0);
    EXPECT_EQ(window->image().pixelColor(5, 5).alpha(), 255);
    advance(0.5);
    EXPECT_NEAR(window->image().pixelColor(5, 5).alpha(), 128, 2);
    EXPECT_FALSE(done);
    advance(0.5);
    EXPECT_EQ(window->image().pixelColor(5, 5).alpha(), 0);
    EXPECT_TRUE(done);
}

TEST(LayoutFile, EveryFileLoadsWithoutErrors) {
    QStringList errors;
    // The handler is shared and this one refers to a local list, so the old one is restored below.
    const auto old = std::exchange(LayoutFile::onError, [&](const QString& error) { errors.append(error); });
    for (const auto& name : LayoutFile::names()) {
        // May give null. Both casts then fail too, and the name lands in the last branch as an
        // error.
        const auto made = ClassRegistry::make(name);
        if (const auto view = std::dynamic_pointer_cast<UIView>(made))
            LayoutFile::load(*view);
        else if (const auto screen = std::dynamic_pointer_cast<UIViewController>(made))
            LayoutFile::load(name, *std::make_shared<UIView>(), *screen, {375, 812});
        else
            errors.append(name + ".xml: no class is registered under this name");
    }
    LayoutFile::onError = old;
    EXPECT_TRUE(errors.isEmpty()) << qPrintable(errors.join('\n'));
}
