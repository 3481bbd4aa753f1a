/*
 * Paints the track of the off state itself and puts two subviews over it, a coloured track and a
 * thumb. `update` derives their frames and the coloured track's alpha from `on`, the enabled state
 * and the bounds, so every change of these ends there and it can be repeated freely.
 */
#include "Platform/UIKit/UISwitch.h"

#include "Platform/UIKit/CALayer.h"

#include <QPainter>

static const Registered<UISwitch> registered;

static constexpr double margin = 2; // of the thumb in its track

UISwitch::UISwitch() {
    useIntrinsicSize();
    placeSubviewsMyself();
    UIView::setFrame({{}, standardSize});
    setTintColor(UIColor(0.89f, 0.89f, 0.91f));
    setOnTintColor(UIColor(0.204f, 0.78f, 0.349f));
    thumb->setBackgroundColor(UIColor::white);
    thumb->layer().setShadowOpacity(0.2f);
    thumb->layer().setShadowOffset({0, 2});
    for (const auto& view : {onTrack, thumb}) {
        // Touches are meant for the switch, not for its parts.
        view->setUserInteractionEnabled(false);
        view->layer().setCornerRadius(standardSize.height() / 2);
        addSubview(view);
    }
    update();
}

void UISwitch::setOn(bool on, bool animated) {
    this->on = on;
    UIView::animate(animated ? 0.2 : 0, [this] { update(); });
}

void UISwitch::setEnabled(bool enabled) {
    UIControl::setEnabled(enabled);
    update();
}

// Centred vertically at the left edge: in a height of 41 it begins at 5.
QRectF UISwitch::track() const { return {{0, (bounds().height() - standardSize.height()) / 2}, standardSize}; }

void UISwitch::update() {
    const auto track = this->track();
    const double diameter = track.height() - 2 * margin;
    onTrack->setFrame(track);
    onTrack->setAlpha(!on ? 0 : isEnabled() ? 1 : 0.4f);
    // The diameter is 31 - 4 = 27, so the thumb's left edge moves between 2 and 51 - 2 - 27 = 22.
    thumb->setFrame({on ? track.right() - margin - diameter : margin, track.top() + margin, diameter, diameter});
}

void UISwitch::draw(QPainter& painter, const QRectF&) {
    painter.fillPath(UIBezierPath(track(), standardSize.height() / 2), tintColor().brush());
}

bool UISwitch::pointInside(const QPointF& point) const { return bounds().adjusted(-4, -7, 4, 7).contains(point); }

void UISwitch::touchesEnded(const QPointF& point) {
    if (pointInside(point)) {
        // Flipped before the action is sent, so that its receivers read the new state from `isOn`,
        // even while the thumb still moves.
        setOn(!on, true);
        sendActions(ValueChanged);
    }
    UIControl::touchesEnded(point);
}

bool UISwitch::setAttribute(const QString& name, const QString& value) {
    static const Attributes<UISwitch> attributes{
        {"on", [](auto& view, auto& value) { view.setOn(value == "true"); }},
        {"onTint",
         [](auto& view, auto& value) { view.setOnTintColor(UIColor::named(value).value_or(UIColor::clear)); }},
    };
    return attributes.set(*this, name, value) || UIControl::setAttribute(name, value);
}
