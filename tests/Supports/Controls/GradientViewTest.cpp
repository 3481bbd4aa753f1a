#include "Supports/Controls/GradientView.h"

#include "Support/TestCase.h"
#include "Supports/Controls/GradientButton.h"

TEST(GradientView, ShowsNothingBeforeAColourIsSet) {
    const auto colors = [](UIView& view) { return static_cast<CAGradientLayer&>(view.layer()).colors(); };
    GradientView view;
    view.setHorizontalMode(true);
    EXPECT_TRUE(colors(view).empty());
    view.setEndColor(UIColor::systemRed);
    EXPECT_EQ(colors(view), (std::vector{UIColor::black, UIColor::systemRed}));
    GradientButton button;
    EXPECT_EQ(colors(button), (std::vector{UIColor::black, UIColor::white}));
}

TEST(GradientView, RunsByItsModesOrItsAngle) {
    struct {
        const char *horizontal, *diagonal, *angle;
        QPointF start;
    } const cases[] = {
        {"false", "false", "0", {0.5, 0}}, {"false", "true", "0", {0, 0}},   {"true", "false", "0", {0, 0.5}},
        {"true", "true", "0", {1, 0}},     {"true", "true", "90", {0, 0.5}}, {"false", "false", "180", {0.5, 0}},
    };
    for (const auto& [horizontal, diagonal, angle, start] : cases) {
        GradientButton button;
        button.setAttribute("horizontalMode", horizontal);
        button.setAttribute("diagonalMode", diagonal);
        button.setAttribute("angleInDegs", angle);
        const auto& layer = static_cast<CAGradientLayer&>(button.layer());
        EXPECT_EQ(layer.startPoint(), start) << horizontal << diagonal << angle;
        EXPECT_EQ(layer.startPoint() + layer.endPoint(), QPointF(1, 1));
    }
}
