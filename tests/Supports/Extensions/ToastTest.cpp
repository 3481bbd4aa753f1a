/*
 * Follows two overlapping toasts by their labels in the key window while the clock is moved.
 */
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"
#include "Supports/Extensions/UIWindow+Toast.h"

TEST(Toast, FadesAfterTwoSeconds) {
    // Without a key window the message is dropped, not kept for later: the counts below include
    // only two toasts.
    displayToastMessage("nobody sees it");
    const auto window = std::make_shared<UIWindow>(QSizeF(375, 812));
    UIWindow::setKey(window);
    displayToastMessage("one");
    EXPECT_EQ(window->subviews().back()->frame(), QRectF(50, 694, 275, 50));
    advance(1);
    displayToastMessage("two");
    EXPECT_EQ(window->subviews().size(), 2u);
    // The first toast is now 2.4 s old and still there; 0.2 s later it is gone, while the second
    // is only 1.6 s old.
    advance(1.4);
    EXPECT_EQ(window->subviews().size(), 2u);
    advance(0.2);
    ASSERT_EQ(window->subviews().size(), 1u);
    EXPECT_EQ(dynamic_cast<UILabel&>(*window->subviews().front()).text(), "two");
    advance(1);
    EXPECT_TRUE(window->subviews().empty());
    UIWindow::setKey(nullptr);
}
