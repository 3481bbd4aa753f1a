/*
 * Lays out a bar as a row of buttons, with the spare width going between them. The buttons are
 * plain subviews, rebuilt from the items on every setItems.
 */
#include "Platform/UIKit/UIToolbar.h"

#include "Platform/UIKit/UIButton.h"

static const Registered<UIToolbar> registered;

UIToolbar::UIToolbar() {
    setFrame({0, 0, 320, 44});
    setBackgroundColor(UIColor(0.97f, 0.97f, 0.97f));
    setAttribute("direction", "row");
    setAttribute("justify", "spaceBetween");
    setAttribute("paddingHorizontal", "16");
}

// Removes all subviews, not just earlier buttons. Titles take the tint colour of this moment.
void UIToolbar::setItems(const std::vector<UIBarButtonItem>& items) {
    while (!subviews().empty()) subviews().back()->removeFromSuperview();
    for (const auto& item : items) {
        const auto button = std::make_shared<UIButton>();
        button->setTranslatesAutoresizingMaskIntoConstraints(false);
        button->setStyle("minWidth", 44);
        button->setTitle(item.title);
        button->setTitleColor(tintColor());
        button->addAction(UIControl::TouchUpInside, item.action);
        addSubview(button);
    }
}
