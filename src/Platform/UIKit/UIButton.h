/*
 * A control that forwards its title, color and image to two subviews and keeps only the pressed
 * flag itself. Getters read straight from those subviews, so there is no second copy to keep in
 * step.
 */
#pragma once

#include "Platform/UIKit/UIControl.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// A picture and a title, side by side in the middle. Both are dimmed while the button is pressed or disabled.
class UIButton : public UIControl {
public:
    UIButton();

    const QString& title() const { return label->text(); } // null when there is none
    const QString& currentTitle() const { return title(); }
    void setTitle(const std::optional<QString>& title);
    void setTitleColor(const std::optional<UIColor>& color) { label->setTextColor(color); }
    const std::optional<UIImage>& image() const { return picture->image(); }
    void setImage(const std::optional<UIImage>& image);

    const std::shared_ptr<UILabel>& titleLabel() const { return label; }
    const std::shared_ptr<UIImageView>& imageView() const { return picture; }

    void setEnabled(bool enabled) override;
    void touchesBegan(const QPointF& point) override;
    // Sliding out of the button lifts the dimming and sliding back in restores it; no action is
    // sent on the way.
    void touchesMoved(const QPointF& point) override { setPressed(pointInside(point)); }
    void touchesEnded(const QPointF& point) override;
    void touchesCancelled() override;
    bool setAttribute(const QString& name, const QString& value) override;

protected:
    // Lets a button with only a title or only a picture center it without room for the other.
    bool collapsesHiddenSubviews() const override { return true; }

private:
    void setPressed(bool pressed);
    void dimContent();

    // Both subviews are made with the button and the pointers are const, so the accessors above
    // never return null.
    const std::shared_ptr<UIImageView> picture = std::make_shared<UIImageView>();
    const std::shared_ptr<UILabel> label = std::make_shared<UILabel>();
    bool isPressed = false;
};
