#pragma once

#include "Platform/UIKit/UIButton.h"
#include "Supports/Controls/GradientFilled.h"

// Black to white, until it is told its colours.
class GradientButton : public GradientFilled<UIButton> {
public:
    GradientButton() { updateColors(); }
};
