#pragma once

#include <QPointF>
#include <utility>

// Where a linear gradient starts and ends in the unit square: 0 degrees runs upwards, 90 to the right.
std::pair<QPointF, QPointF> startAndEndPointsFrom(int angle);
