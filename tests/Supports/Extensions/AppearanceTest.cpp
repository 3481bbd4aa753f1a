/*
 * Checks shadow outlines, tiled gradient colours and the shimmer animation by reading layers and
 * rendered pixels.
 */
#include "Supports/Extensions/UIView+Appearance.h"

#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"
#include "Supports/Extensions/UIView+Gradient.h"

TEST(Appearance, ShadowsAreAsWideAsTheScreen) {
    const auto window = std::make_shared<UIWindow>(QSizeF(400, 800));
    UIWindow::setKey(window);
    UIView view({0, 0, 100, 50});
    view.setBackgroundColor(UIColor::white);
    // The second pass finds the view already clear, because the first moved its colour to the
    // layer; the white there must survive that.
    for (int i = 0; i < 2; ++i) setShadow(view);
    // 368 is the key window's 400 less 32; the view's own width of 100 plays no part.
    EXPECT_EQ(view.layer().shadowPath()->boundingRect(), QRectF(0, 0, 368, 50));
    EXPECT_EQ(view.layer().backgroundColor(), UIColor::white);
    EXPECT_TRUE(view.backgroundColor().isClear());
    setShadowFullWidth(view);
    EXPECT_EQ(view.layer().shadowPath()->boundingRect(), QRectF(0, 0, 400, 50));
    UIWindow::setKey(nullptr);
}

TEST(Appearance, AGradientColourKeepsItsSize) {
    const auto view = std::make_shared<UIView>();
    // A view without a size has no area for the gradient, so no colour comes back.
    EXPECT_FALSE(gradientColor(*view, 90, {UIColor::black, UIColor::white}));
    view->setFrame({0, 0, 40, 10});
    view->setBackgroundColor(*gradientColor(*view, 90, {UIColor::black, UIColor::white}));
    view->setFrame({0, 0, 80, 10});
    const auto image = view->image();
    EXPECT_LT(image.pixelColor(1, 5).red(), 20);
    EXPECT_GT(image.pixelColor(38, 5).red(), 235);
    // The 40-wide pattern repeats in the widened view, so pixel 41 shows the dark start again,
    // like pixel 1.
    EXPECT_LT(image.pixelColor(41, 5).red(), 20);
}

TEST(Appearance, TheShimmerSweepsUntilItIsTurnedOff) {
    const auto view = std::make_shared<UIView>(QRectF(0, 0, 60, 20));
    view->setBackgroundColor(UIColor::black);
    setShimmering(*view, true);
    const auto alpha = [&] { return view->image().pixelColor(30, 10).alpha(); };
    int least = 255, most = 0;
    for (int i = 0; i < 25; ++i) {
        least = std::min(least, alpha());
        most = std::max(most, alpha());
        advance(0.05);
    }
    // At its dimmest the sampled centre keeps three quarters of its opacity: 0.75 * 255 is about
    // 191.
    EXPECT_NEAR(least, 191, 2);
    EXPECT_GT(most, 240);
    setShimmering(*view, false);
    EXPECT_EQ(alpha(), 255);
}
