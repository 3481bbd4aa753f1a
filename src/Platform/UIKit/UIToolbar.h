#pragma once

#include "Platform/UIKit/UIView.h"

struct UIBarButtonItem {
    QString title;
    std::function<void()> action;
};

// Texts to press, spread over the width of a bar.
class UIToolbar : public UIView {
public:
    UIToolbar();

    void setItems(const std::vector<UIBarButtonItem>& items);
};
