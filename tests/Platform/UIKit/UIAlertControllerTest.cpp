/*
 * Taps the buttons of an alert presented on a screen that is itself presented, and checks when the
 * handler runs and what stays open afterwards.
 */
#include "Platform/UIKit/UIAlertController.h"

#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

namespace {

void tap(UIWindow& window, const QPointF& point) {
    window.touchBegan(point);
    window.touchEnded(point);
}

}

TEST(UIAlertController, ClosesBeforeItsHandlerRuns) {
    const auto window = std::make_shared<UIWindow>(QSizeF(320, 480));
    const auto root = std::make_shared<UIViewController>(), screen = std::make_shared<UIViewController>();
    window->setRootViewController(root);
    advance(1);
    root->present(screen, false);
    advance(1);

    int presses = 0;
    const auto alert = std::make_shared<UIAlertController>("Thông báo");
    for (const char* title : {"Thử lại", "Đóng"})
        alert->addAction({.title = title, .handler = [&] {
                              ++presses;
                              EXPECT_FALSE(screen->presentedViewController());
                              // The alert is already gone here, so this call must leave the screen
                              // on its root.
                              alert->dismiss(false); // closes nothing else
                          }});
    screen->present(alert);
    advance(1);
    const double bottom = 270; // in the row of buttons
    // Two buttons are tapped before the alert has closed. Only one handler may run, and not until
    // the clock moves on.
    tap(*window, {100, bottom});
    tap(*window, {220, bottom});
    EXPECT_EQ(presses, 0);
    advance(1);
    EXPECT_EQ(presses, 1);
    EXPECT_EQ(root->presentedViewController(), screen.get());
}
