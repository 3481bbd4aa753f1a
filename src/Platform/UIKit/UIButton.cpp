/*
 * Lays out a picture and a label in a centered row and dims them to show the button's state.
 * Touches change the pressed state first and then go to UIControl, which sends the actions.
 * Pressing, releasing and enabling all end in dimContent, which works out the alpha afresh from
 * both flags.
 */
#include "Platform/UIKit/UIButton.h"

static const Registered<UIButton> registered;

UIButton::UIButton() {
    UIView::setAttribute("direction", "row");
    UIView::setAttribute("justify", "center");
    UIView::setAttribute("align", "center");
    UIView::setAttribute("gap", "8");
    label->setTextColor(UIColor::systemBlue);
    // Both stay hidden until setTitle or setImage gives them something to show.
    for (const auto& view : std::initializer_list<std::shared_ptr<UIView>>{picture, label}) {
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
        view->setHidden(true);
        addSubview(view);
    }
}

void UIButton::setTitle(const std::optional<QString>& title) {
    label->setText(title);
    // An empty title hides the label just as a missing one does.
    label->setHidden(label->text().isEmpty());
}

void UIButton::setImage(const std::optional<UIImage>& image) {
    picture->setImage(image);
    picture->setHidden(!image);
}

void UIButton::setEnabled(bool enabled) {
    UIControl::setEnabled(enabled);
    dimContent();
}

void UIButton::touchesBegan(const QPointF& point) {
    setPressed(true);
    UIControl::touchesBegan(point);
}

void UIButton::touchesEnded(const QPointF& point) {
    setPressed(false);
    UIControl::touchesEnded(point);
}

void UIButton::touchesCancelled() {
    setPressed(false);
    UIControl::touchesCancelled();
}

void UIButton::setPressed(bool pressed) {
    // touchesMoved comes here at every step, so an animation starts only when the finger crosses
    // the edge of the button.
    if (std::exchange(isPressed, pressed) == pressed) return;
    // Dims at once but takes 0.2 seconds to come back.
    UIView::animate(pressed ? 0 : 0.2, [this] { dimContent(); });
}

void UIButton::dimContent() {
    // Disabled wins over pressed: a button disabled under the finger goes to 0.4, not 0.5.
    const float alpha = !isEnabled() ? 0.4f : isPressed ? 0.5f : 1;
    label->setAlpha(alpha);
    picture->setAlpha(alpha);
}

bool UIButton::setAttribute(const QString& name, const QString& value) {
    static const Attributes<UIButton> attributes{
        {"title", [](auto& button, auto& value) { button.setTitle(value); }},
    };
    if (name == "image") {
        setImage(UIImage::named(value));
        // An unknown name counts as a failure, yet it has already removed and hidden the former
        // picture.
        return image().has_value();
    }
    if (name == "font" || name == "color") return label->setAttribute(name, value);
    return attributes.set(*this, name, value) || UIControl::setAttribute(name, value);
}
