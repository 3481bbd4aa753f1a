/*
 * Keeps the radius beside the layer's own, whether it comes from code or from an attribute.
 */
#include "Supports/Controls/UIViewX.h"

#include "Platform/UIKit/CALayer.h"

static const Registered<UIViewX> registered;

void UIViewX::setRadius(double radius) {
    givenRadius = radius;
    layer().setCornerRadius(radius);
}

bool UIViewX::setAttribute(const QString& name, const QString& value) {
    // A text that is not a number is kept as 0.
    if (name == "radius") givenRadius = value.toDouble();
    return UIView::setAttribute(name, value);
}
