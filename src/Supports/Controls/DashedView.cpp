/*
 * Draws the dashes with the view's own layer, which makeLayer() makes a shape layer; the cast in
 * dashBorder() relies on that. Attributes put width and colour straight on the layer, while the
 * dash lengths wait in the view until layoutSubviews() builds path and pattern.
 */
#include "Supports/Controls/DashedView.h"

static const Registered<DashedView> registered;

std::shared_ptr<CALayer> DashedView::makeLayer() {
    const auto layer = std::make_shared<CAShapeLayer>();
    layer->setFillColor(UIColor::clear);
    layer->setLineWidth(0);
    return layer;
}

// The line lies inside the bounds, where clipping leaves it whole.
void DashedView::layoutSubviews() {
    // A stroke is centred on its path. With a width of 2 in bounds of 100 by 40, the path starts
    // at (1, 1) and measures 98 by 38, so the stroke ends just at the edge.
    const double half = dashBorder().lineWidth() / 2;
    dashBorder().setPath(dashBorder().outline(bounds().adjusted(half, half, -half, -half)));
    dashBorder().setLineDashPattern({dashLength, betweenDashesSpace});
}

bool DashedView::setAttribute(const QString& name, const QString& value) {
    static const Attributes<DashedView> attributes{
        {"dashWidth", [](auto& view, auto& value) { view.dashBorder().setLineWidth(value.toDouble()); }},
        {"dashColor",
         [](auto& view, auto& value) {
             view.dashBorder().setStrokeColor(UIColor::named(value).value_or(UIColor::clear));
         }},
        {"dashLength", [](auto& view, auto& value) { view.dashLength = value.toDouble(); }},
        {"betweenDashesSpace", [](auto& view, auto& value) { view.betweenDashesSpace = value.toDouble(); }},
        {"dashCornerRadius",
         [](auto& view, auto& value) {
             view.layer().setCornerRadius(value.toDouble());
             // A radius of 0, or a text that is no number and so reads as 0, turns clipping off.
             view.setClipsToBounds(value.toDouble() > 0);
         }},
    };
    return attributes.set(*this, name, value) || UIView::setAttribute(name, value);
}
