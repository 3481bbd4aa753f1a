/*
 * Checks when a control sends its events and that a handler bound to a target ends with that
 * target.
 */
#include "Platform/UIKit/UIControl.h"

#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

namespace {

struct Screen : NSObject {
    void pressed(UIControl* control) { presses.append(control->tag()); }
    // -1 marks the call without a control, so the list shows order as well as count.
    void pressedAnything() { presses.append(-1); }
    QList<qint64> presses;
};

}

TEST(UIControl, ActionsGetTheControlWhileTheirTargetLives) {
    auto window = std::make_shared<UIWindow>(QSizeF(100, 100));
    const auto control = std::make_shared<UIControl>();
    control->setFrame({0, 0, 50, 50});
    control->setTag(7);
    window->addSubview(control);
    auto screen = std::make_shared<Screen>();
    control->addTarget(screen.get(), &Screen::pressed, UIControl::TouchUpInside);
    control->addTarget(screen.get(), &Screen::pressedAnything, UIControl::TouchUpInside);
    int touches = 0;
    // Has no target object, so it goes on after the screen is gone.
    control->addAction(UIControl::TouchDown, [&] { ++touches; });

    const auto tap = [&](const QPointF& end) {
        window->touchBegan({10, 10});
        window->touchEnded(end);
    };
    tap({10, 10});
    // Ends outside the control: it counts as a touch down but not as a touch up inside.
    tap({90, 90});
    EXPECT_EQ(screen->presses, (QList<qint64>{7, -1}));
    control->setEnabled(false);
    tap({10, 10});
    EXPECT_EQ(touches, 2);
    control->setEnabled(true);
    screen.reset();
    tap({10, 10});
    EXPECT_EQ(touches, 3);
}
