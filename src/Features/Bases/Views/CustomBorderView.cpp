/*
 * Draws the grey outline as the path of the view's shape layer. Each layout builds the path anew
 * from the current bounds, the layer's corner radius and the side that was left open.
 */
#include "Features/Bases/Views/CustomBorderView.h"

#include "Supports/Extensions/String+Color.h"

static const Registered<CustomBorderView> registered;

CustomBorderView::CustomBorderView() {
    shapeLayer().setFillColor(UIColor::clear);
    shapeLayer().setStrokeColor(hex2UIColor("E0E0E0"));
    shapeLayer().setLineWidth(1.5);
}

void CustomBorderView::removeBorderSide(BorderSide side) {
    borderSide = side;
    // Rebuilds the path at once instead of waiting for the next layout pass.
    layoutSubviews();
}

// From the open side round the other three and back to it.
static UIBezierPath openOutline(const QRectF& bounds, double radius, bool isTopOpen) {
    // In this order the open side is the bottom: up the left edge, round the two top corners, down
    // the right edge. The swaps turn it over for an open top, so the arcs round the bottom corners
    // instead.
    QPointF corners[] = {bounds.bottomLeft(), bounds.topLeft(), bounds.topRight(), bounds.bottomRight()};
    if (isTopOpen) {
        std::swap(corners[0], corners[1]);
        std::swap(corners[2], corners[3]);
    }
    UIBezierPath path;
    path.moveTo(corners[0]);
    path.addArc(corners[1], corners[2], radius);
    path.addArc(corners[2], corners[3], radius);
    path.lineTo(corners[3]);
    return path;
}

void CustomBorderView::layoutSubviews() {
    const double radius = shapeLayer().cornerRadius();
    const bool isTopOpen = borderSide == BorderSide::top;
    const bool isOpen = isTopOpen || borderSide == BorderSide::bottom;
    shapeLayer().setPath(isOpen ? openOutline(bounds(), radius, isTopOpen) : UIBezierPath(bounds(), radius));
    shapeLayer().setMaskedCorners(TopLeft | TopRight);
}
