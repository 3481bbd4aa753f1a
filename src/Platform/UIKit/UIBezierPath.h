#pragma once

#include <QPainterPath>

enum UIRectCorner { TopLeft = 1, TopRight = 2, BottomLeft = 4, BottomRight = 8, AllCorners = 15 };

// Lines and arcs, with `moveTo`, `lineTo` and `closeSubpath` as usual.
class UIBezierPath : public QPainterPath {
public:
    UIBezierPath() = default;
    explicit UIBezierPath(const QRectF& rect, double radius = 0, int corners = AllCorners);

    // Goes from the current point towards `corner` and on towards `end`, and rounds the corner between them.
    void addArc(const QPointF& corner, const QPointF& end, double radius);
};
