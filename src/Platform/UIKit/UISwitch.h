#pragma once

#include "Platform/UIKit/UIControl.h"

// On or off, always 51 x 31 points. `ValueChanged` comes when the user flips it, not when code does. Its `tintColor` is
// the track's while it is off.
class UISwitch : public UIControl {
public:
    UISwitch();

    bool isOn() const { return on; }
    void setOn(bool on, bool animated = false);
    void setOnTintColor(const UIColor& color) { onTrack->setBackgroundColor(color); }

    void setEnabled(bool enabled) override;
    bool pointInside(const QPointF& point) const override; // a finger needs more room than the switch takes
    void touchesEnded(const QPointF& point) override;
    void layoutSubviews() override { update(); }
    void draw(QPainter& painter, const QRectF& bounds) override;
    QSizeF sizeThatFits(const QSizeF&) override { return standardSize; }
    bool setAttribute(const QString& name, const QString& value) override;

private:
    static constexpr QSizeF standardSize{51, 31};
    QRectF track() const;
    void update();

    const std::shared_ptr<UIView> onTrack = std::make_shared<UIView>(); // fades in over the one that is off
    const std::shared_ptr<UIView> thumb = std::make_shared<UIView>();
    bool on = false;
};
