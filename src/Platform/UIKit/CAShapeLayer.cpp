/*
 * Fills the path first and strokes over it, both in the layer's own coordinates.
 */
#include "Platform/UIKit/CAShapeLayer.h"

#include <QPainter>
#include <numeric>

void CAShapeLayer::draw(QPainter& painter, const QRectF&) const {
    if (!fill.isClear()) painter.fillPath(shape, fill.brush());
    if (stroke.isClear() || width <= 0) return;
    QPen pen(stroke.brush(), width, Qt::SolidLine, Qt::FlatCap, Qt::MiterJoin);
    if (std::accumulate(dashes.begin(), dashes.end(), 0.0) > 0) {
        QList<qreal> pattern;
        for (const double length : dashes) pattern.append(length / width); // a pen counts in its own width
        // Qt wants dashes and gaps in pairs, so an odd pattern runs twice: 6, 4, 2 at width 2
        // becomes 3, 2, 1, 3, 2, 1.
        if (pattern.size() % 2) pattern.append(pattern);
        pen.setDashPattern(pattern);
    }
    painter.strokePath(shape, pen);
}
