#include "Supports/Theme/GradientPoints.h"

#include "Supports/Extensions/String+Number.h"

#include <cmath>

std::pair<QPointF, QPointF> startAndEndPointsFrom(int angle) {
    // The start lies on one side of the square, this far from the middle.
    const auto offset = [angle](int side) { return std::tan(degreesToRads(side - angle)) / 2; };
    QPointF start(0.5 + offset(0), 1);
    if (angle >= 45 && angle <= 135) start = {0, 0.5 + offset(90)};
    if (angle > 135 && angle < 225) start = {0.5 - offset(180), 0};
    if (angle >= 225 && angle <= 315) start = {1, 0.5 - offset(270)};
    return {start, QPointF(1, 1) - start};
}
