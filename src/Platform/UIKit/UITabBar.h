#pragma once

#include "Platform/UIKit/UIButton.h"

struct UITabBarItem {
    QString title;
    std::optional<UIImage> image;
    qint64 tag = 0;
};

// A row of items, each a picture over a title, of which one is marked by the tint.
class UITabBar : public UIView {
public:
    static constexpr double height = 60;

    UITabBar();

    const std::vector<UITabBarItem>& items() const { return itemList; }
    void setItems(std::vector<UITabBarItem> items);
    void setSelectedIndex(size_t index);
    void setColors(const UIColor& selected, const UIColor& unselected);

    std::function<void(size_t index)> onTap;

private:
    void tintItems();

    std::vector<UITabBarItem> itemList;
    std::vector<std::shared_ptr<UIButton>> buttons;
    size_t selected = 0;
    UIColor selectedColor = UIColor::systemBlue, unselectedColor = UIColor::gray;
};
