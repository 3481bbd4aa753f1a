/*
 * Caches one style value of a view, 0 if unset, and writes a changed constant back while the view
 * lives.
 */
#include "Platform/UIKit/NSLayoutConstraint.h"

NSLayoutConstraint::NSLayoutConstraint(UIView* view, const QString& attribute)
    : view(shared(view)), attribute(attribute), value(view->style(attribute).value_or(0)) {}

void NSLayoutConstraint::setConstant(double constant) {
    if (constant == value) return;
    value = constant;
    if (const auto view = this->view.lock()) view->setStyle(attribute, value);
}
