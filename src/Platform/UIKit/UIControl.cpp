/*
 * Keeps a control's enabled state and runs its actions when touches begin, end or are cancelled; a
 * touch released outside counts as cancelled.
 */
#include "Platform/UIKit/UIControl.h"

static const Registered<UIControl> registered;

void UIControl::sendActions(Event event) {
    // An action may drop the last other reference to the control, which must live until the loop
    // ends.
    const auto keep = shared_from_this();
    const auto current = actions; // an action may add others
    for (const auto& [when, action] : current)
        if (when == event) action();
}

void UIControl::setEnabled(bool enabled) {
    this->enabled = enabled;
    setNeedsDisplay();
}

void UIControl::touchesBegan(const QPointF&) { sendActions(TouchDown); }

void UIControl::touchesEnded(const QPointF& point) { sendActions(pointInside(point) ? TouchUpInside : TouchCancel); }

bool UIControl::setAttribute(const QString& name, const QString& value) {
    static const Attributes<UIControl> attributes{
        {"enabled", [](auto& control, auto& value) { control.setEnabled(value == "true"); }},
    };
    return attributes.set(*this, name, value) || UIView::setAttribute(name, value);
}
