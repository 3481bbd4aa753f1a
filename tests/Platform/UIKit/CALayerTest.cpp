/*
 * Checks drawing and path geometry by their results. A view's mask and a gradient's moving stops
 * are read back as pixels of a rendered image, while the arcs of a path are checked by its own
 * position and length. The gradient test moves time with advance() between renderings.
 */
#include "Platform/UIKit/CAGradientLayer.h"
#include "Platform/UIKit/CAShapeLayer.h"
#include "Support/TestCase.h"

#include <QPainter>

TEST(CALayer, MaskKeepsTheSizeItWasMadeFor) {
    const auto view = std::make_shared<UIView>(QRectF(0, 0, 20, 20));
    view->setBackgroundColor(UIColor::black);
    const auto mask = std::make_shared<CAShapeLayer>();
    mask->setPath(UIBezierPath(view->bounds(), 8, TopLeft));
    view->layer().setMask(mask);
    const auto alpha = [&](int x, int y) { return view->image().pixelColor(x, y).alpha(); };
    EXPECT_EQ(alpha(0, 0), 0);
    EXPECT_EQ(alpha(19, 0), 255);
    // The path was cut for 20 points, so in the widened view x = 21 lies outside it.
    view->setFrame({0, 0, 40, 20});
    EXPECT_EQ(alpha(19, 10), 255);
    EXPECT_EQ(alpha(21, 10), 0);
    view->layer().setMask(nullptr);
    EXPECT_EQ(alpha(0, 0) + alpha(39, 0), 510);
}

TEST(CAGradientLayer, SweepsOnTheClockOfTheQueue) {
    CAGradientLayer layer;
    layer.setFrame({0, 0, 100, 1});
    layer.setColors({UIColor::white, UIColor::black, UIColor::white});
    layer.setStartPoint({0, 0});
    layer.setEndPoint({1, 0});
    layer.animateLocations({0, 0.1, 0.2}, {0.8, 0.9, 1}, 1);
    const auto darkest = [&] {
        QImage image(100, 1, QImage::Format_Grayscale8);
        QPainter painter(&image);
        layer.render(painter);
        const auto* line = image.constScanLine(0);
        return std::min_element(line, line + 100) - line;
    };
    // The black stop runs from 0.1 to 0.9 in one second, so it is at pixel 10, then at 50 half a
    // second later, and starts over.
    for (const int expected : {10, 50, 10, 50}) {
        EXPECT_NEAR(double(darkest()), expected, 1);
        advance(0.5);
    }
}

TEST(UIBezierPath, ArcsTouchBothLines) {
    UIBezierPath path;
    path.moveTo(0, 50);
    path.addArc({0, 0}, {50, 0}, 10);
    EXPECT_EQ(path.currentPosition(), QPointF(10, 0));
    // The line to the arc is 40 long and half the quarter circle adds 10π/4. Around the centre
    // (10, 10) that point has x = 10 - 10/√2, about 2.93.
    const auto highest = path.pointAtPercent(path.percentAtLength(40 + 10 * 3.14159 / 4));
    EXPECT_NEAR(highest.x(), 10 - 10 / std::sqrt(2), 0.05);
    path.addArc({50, 0}, {50, 50}, 0); // a sharp corner
    EXPECT_EQ(path.currentPosition(), QPointF(50, 0));
}
