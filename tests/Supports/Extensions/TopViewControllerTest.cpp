/*
 * Walks one growing hierarchy and checks which controller counts as the top after each change. The
 * search starts at the key window's root and goes down through tabs, navigation stacks and
 * presented controllers. Each step builds on the state left by the one before, so their order
 * matters.
 */
#include "Supports/Extensions/UIApplication+TopViewController.h"

#include "Platform/UIKit/UINavigationController.h"
#include "Platform/UIKit/UITabBarController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

TEST(TopViewController, FollowsWhatShows) {
    struct TabBar : UITabBarController {
        using UIViewController::addChild;
    };
    const auto window = std::make_shared<UIWindow>();
    const auto tabs = std::make_shared<TabBar>();
    const auto screen = std::make_shared<UIViewController>(), pushed = std::make_shared<UIViewController>(),
               modal = std::make_shared<UIViewController>(), second = std::make_shared<UIViewController>();
    const auto navigation = std::make_shared<UINavigationController>(screen);
    EXPECT_EQ(getTopViewController(), nullptr);
    UIWindow::setKey(window);
    EXPECT_EQ(getTopViewController(), nullptr);
    window->setRootViewController(tabs);
    // A tab bar without children counts as the top itself.
    EXPECT_EQ(getTopViewController(), tabs.get());
    tabs->present(modal, false);
    EXPECT_EQ(getTopViewController(), modal.get());
    // Lets the presentation finish before it is dismissed; modal is presented again later.
    advance(1);
    tabs->dismiss(false);
    advance(1);

    tabs->addChild(navigation);
    EXPECT_EQ(getTopViewController(), screen.get());
    navigation->pushViewController(pushed);
    EXPECT_EQ(getTopViewController(), pushed.get());
    advance(1);
    pushed->present(modal, false);
    advance(1);
    modal->present(second, false);
    // Presentations are followed to the end of the chain: pushed shows modal, which shows second.
    EXPECT_EQ(getTopViewController(), second.get());
    advance(1);
    UIWindow::setKey(nullptr);
}
