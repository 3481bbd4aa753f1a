/*
 * Holds a path and its paint; a setter that changes a value asks for a repaint.
 */
#pragma once

#include "Platform/UIKit/CALayer.h"

// A path, filled and stroked.
class CAShapeLayer : public CALayer {
public:
    const UIBezierPath& path() const { return shape; }
    void setPath(const UIBezierPath& path) { change(shape, path); }
    void setFillColor(const UIColor& color) { change(fill, color); }
    void setStrokeColor(const UIColor& color) { change(stroke, color); }
    double lineWidth() const { return width; }
    void setLineWidth(double width) { change(this->width, width); }
    // In points: a dash, a gap ...
    void setLineDashPattern(const std::vector<double>& pattern) { change(dashes, pattern); }

protected:
    void draw(QPainter& painter, const QRectF& bounds) const override;

private:
    // `draw` ignores the bounds, so a new frame does not resize the path.
    UIBezierPath shape;
    UIColor fill = UIColor::black;
    UIColor stroke;
    double width = 1;
    // Divided by the line width only when drawn, so it does not matter which of the two is set
    // first.
    std::vector<double> dashes;
};
