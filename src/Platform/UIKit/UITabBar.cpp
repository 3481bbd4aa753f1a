/*
 * Keeps one button for each item in the same order, so that one index means the item, its button
 * and its tap. New items replace all buttons, while a new selection or new colours only tint the
 * existing ones. A tap does not select by itself: it calls `onTap`, and the owner decides.
 */
#include "Platform/UIKit/UITabBar.h"

UITabBar::UITabBar() {
    setTranslatesAutoresizingMaskIntoConstraints(false);
    setStyle("direction", "row");
    setHeight(height);
    setBackgroundColor(UIColor::white);
}

static std::shared_ptr<UIButton> buttonFor(const UITabBarItem& item) {
    const auto button = std::make_shared<UIButton>();
    button->setTranslatesAutoresizingMaskIntoConstraints(false);
    button->setStyle("flex", "1");
    button->setStyle("direction", "column");
    button->setStyle("gap", 2);
    button->setAttribute("font", "medium 11");
    button->setTitle(item.title);
    // A template takes on the tint colour, which is how `tintItems` marks the picture.
    if (item.image) button->setImage(item.image->asTemplate());
    return button;
}

void UITabBar::setItems(std::vector<UITabBarItem> items) {
    itemList = std::move(items);
    for (const auto& button : std::exchange(buttons, {})) button->removeFromSuperview();
    for (size_t index = 0; index < itemList.size(); ++index) {
        buttons.push_back(buttonFor(itemList[index]));
        buttons.back()->addAction(UIControl::TouchUpInside, weakly(this, [this, index] {
                                      // Read at the time of the tap, so `onTap` may be set or
                                      // replaced after the items.
                                      if (onTap) onTap(index);
                                  }));
        insertSubview(buttons.back(), index);
    }
    tintItems();
}

void UITabBar::setSelectedIndex(size_t index) {
    // Not checked against the items: an index beyond them marks none, and it outlasts `setItems`.
    selected = index;
    tintItems();
}

void UITabBar::setColors(const UIColor& selected, const UIColor& unselected) {
    selectedColor = selected;
    unselectedColor = unselected;
    tintItems();
}

void UITabBar::tintItems() {
    for (size_t index = 0; index < buttons.size(); ++index) {
        const auto& color = index == selected ? selectedColor : unselectedColor;
        buttons[index]->setTintColor(color);
        buttons[index]->setTitleColor(color);
    }
}
