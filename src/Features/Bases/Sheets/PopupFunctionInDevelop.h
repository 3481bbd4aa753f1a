#pragma once

#include "Platform/UIKit/UIView.h"

// Says that a function isn't there yet.
class PopupFunctionInDevelop : public UIView {
public:
    static constexpr double height = 180;
};
