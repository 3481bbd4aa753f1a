#include "Platform/UIKit/NSLayoutConstraint.h"

NSLayoutConstraint::NSLayoutConstraint(UIView* view, const QString& attribute)
    : view(shared(view)), attribute(attribute), value(view->style(attribute).value_or(0)) {}

void NSLayoutConstraint::setConstant(double constant) {
    if (constant == value) return;
    value = constant;
    apply();
}

void NSLayoutConstraint::setActive(bool active) {
    if (this->active == active) return;
    this->active = active;
    apply();
}

void NSLayoutConstraint::apply() {
    const auto view = this->view.lock();
    if (view && active) view->setStyle(attribute, value);
    if (view && !active) view->setStyle(attribute, "auto");
}
