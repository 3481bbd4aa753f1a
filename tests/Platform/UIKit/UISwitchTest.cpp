/*
 * Checks that a switch reports ValueChanged when a tap flips it, but not when code calls setOn().
 * The handler refuses by switching back, and that must not count as another flip.
 */
#include "Platform/UIKit/UISwitch.h"

#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

TEST(UISwitch, OnlyTheUsersFlipCounts) {
    const auto window = std::make_shared<UIWindow>();
    const auto view = std::make_shared<UISwitch>();
    window->addSubview(view);
    int flips = 0;
    view->addAction(UIControl::ValueChanged, [&] {
        ++flips;
        if (view->isOn()) view->setOn(false); // refused
    });
    const auto flip = [&] {
        window->touchBegan({10, 10});
        window->touchEnded({10, 10});
    };
    view->setOn(true);
    EXPECT_EQ(flips, 0);
    flip();
    EXPECT_FALSE(view->isOn());
    flip();
    EXPECT_FALSE(view->isOn());
    EXPECT_EQ(flips, 2);
}
