/*
 * Outlines rectangles whose corners are rounded all alike or one by one. The constructor leaves
 * the uniform cases to QPainterPath and walks the mixed ones clockwise, with one addArc for each
 * corner. Each addArc measures from where the previous one left the path, so their order matters.
 */
#include "Platform/UIKit/UIBezierPath.h"

#include <QLineF>
#include <cmath>
#include <numbers>

UIBezierPath::UIBezierPath(const QRectF& rect, double radius, int corners) {
    radius = std::min({radius, rect.width() / 2, rect.height() / 2});
    if (radius <= 0) corners = 0;
    if (!corners || corners == AllCorners) {
        corners ? addRoundedRect(rect, radius, radius) : addRect(rect);
        return;
    }
    const auto corner = [&](UIRectCorner which, const QPointF& point, const QPointF& next) {
        addArc(point, next, corners & which ? radius : 0);
    };
    // Starts halfway up the edge, since addArc draws no arc when the current point is the corner
    // itself.
    moveTo(rect.left(), rect.center().y());
    corner(TopLeft, rect.topLeft(), rect.topRight());
    corner(TopRight, rect.topRight(), rect.bottomRight());
    corner(BottomRight, rect.bottomRight(), rect.bottomLeft());
    corner(BottomLeft, rect.bottomLeft(), rect.topLeft());
    closeSubpath();
}

void UIBezierPath::addArc(const QPointF& corner, const QPointF& end, double radius) {
    const QLineF in(corner, currentPosition()), out(corner, end);
    const double turn = in.angleTo(out); // counterclockwise, in degrees
    const double half = std::min(turn, 360 - turn) / 2 * std::numbers::pi / 180;
    // Without an angle to round, the path stops at the corner and doesn't go on to `end`.
    if (radius <= 0 || in.isNull() || out.isNull() || half < 1e-6 || half > std::numbers::pi / 2 - 1e-6)
        return lineTo(corner);

    const double distance = radius / std::tan(half); // from the corner to where the arc touches
    const auto along = [&](const QLineF& line) { return corner + (line.p2() - corner) * (distance / line.length()); };
    const QPointF from = along(in), to = along(out);
    const QPointF middle = (from + to) / 2 - corner;
    // With a right angle and radius 10, half is 45 degrees: the arc touches 10 from the corner,
    // and the center lies 10 / sin 45°, about 14.1, along the bisector.
    const QPointF center = corner + middle * (radius / std::sin(half) / std::hypot(middle.x(), middle.y()));
    const double start = QLineF(center, from).angle();
    double sweep = QLineF(center, to).angle() - start;
    // Takes the short way round: from 0 to 270 degrees gives 270, which becomes -90.
    if (sweep > 180) sweep -= 360;
    if (sweep < -180) sweep += 360;
    const QPointF reach(radius, radius);
    lineTo(from);
    arcTo(QRectF(center - reach, center + reach), start, sweep);
}
