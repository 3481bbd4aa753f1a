#include "Supports/Theme/GradientPoints.h"

#include <gtest/gtest.h>

TEST(GradientPointsTest, StartsOnTheSideThatTheAngleLeaves) {
    const std::pair<int, QPointF> cases[] = {{0, {0.5, 1}},     {45, {0, 1}},       {60, {0, 0.7887}}, {90, {0, 0.5}},
                                             {135, {0, 0}},     {150, {0.2113, 0}}, {180, {0.5, 0}},   {225, {1, 0}},
                                             {270, {1, 0.5}},   {300, {1, 0.7887}}, {315, {1, 1}},     {360, {0.5, 1}},
                                             {-30, {0.7887, 1}}};
    for (const auto& [angle, expected] : cases) {
        const auto [start, end] = startAndEndPointsFrom(angle);
        EXPECT_NEAR(start.x(), expected.x(), 1e-4) << angle;
        EXPECT_NEAR(start.y(), expected.y(), 1e-4) << angle;
        EXPECT_EQ(start + end, QPointF(1, 1));
    }
}
