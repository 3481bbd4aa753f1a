#include "Features/Bases/Toasts/ToastLoadingView.h"

#include "Platform/UIKit/UIButton.h"
#include "Support/ScreenTest.h"

TEST_F(ScreenTest, LoadingCoversOneViewAndItsButtonsUntilItIsHidden) {
    int pressed = 0;
    const auto one = show(std::make_shared<UIView>(), {375, 300});
    const auto other = show(std::make_shared<UIView>(), {375, 300});
    const auto button = std::make_shared<UIButton>();
    button->setFrame({100, 100, 100, 50});
    button->addAction(UIControl::TouchUpInside, [&] { ++pressed; });
    other->addSubview(button);

    ToastLoadingView::shared()->show(*one, true);
    ToastLoadingView::shared()->show(*other, true);
    ToastLoadingView::shared()->show(*other, true);
    EXPECT_TRUE(one->subviews().empty());
    EXPECT_TRUE(outlet("loadingView"));
    tap(button.get());
    EXPECT_EQ(pressed, 0);

    ToastLoadingView::shared()->show(*other, false);
    ToastLoadingView::shared()->show(*other, false);
    EXPECT_FALSE(outlet("loadingView"));
    tap(button.get());
    EXPECT_EQ(pressed, 1);
}
