/*
 * Lays one loading cover over two views in turn and checks that it blocks a button until it is
 * hidden.
 */
#include "Features/Bases/Toasts/ToastLoadingView.h"

#include "Platform/UIKit/UIButton.h"
#include "Support/ScreenTest.h"

TEST_F(ScreenTest, ALoadingCoverLiesOverOneViewAndItsButtonsUntilItIsHidden) {
    int pressed = 0;
    const auto one = show(std::make_shared<UIView>(), {375, 300});
    const auto other = show(std::make_shared<UIView>(), {375, 300});
    const auto button = std::make_shared<UIButton>();
    button->setFrame({100, 100, 100, 50});
    button->addAction(UIControl::TouchUpInside, [&] { ++pressed; });
    other->addSubview(button);

    const auto cover = loadView<ToastLoadingView>();
    cover->show(*one, true);
    cover->show(*other, true);
    cover->show(*other, true);
    // Showing the cover over the other view has moved it, not added a second one. Repeating the
    // call for the same view is allowed.
    EXPECT_TRUE(one->subviews().empty());
    EXPECT_TRUE(outlet("loadingView"));
    tap(button.get());
    EXPECT_EQ(pressed, 0);

    cover->show(*other, false);
    // Hiding a cover that is already hidden does nothing.
    cover->show(*other, false);
    EXPECT_FALSE(outlet("loadingView"));
    tap(button.get());
    EXPECT_EQ(pressed, 1);
}
