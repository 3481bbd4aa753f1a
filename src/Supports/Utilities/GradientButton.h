#pragma once

#include "Platform/UIKit/UIButton.h"
#include "Supports/Utilities/GradientFilled.h"

// Black to white, until it is told its colours.
class GradientButton : public GradientFilled<UIButton> {
public:
    GradientButton() { updateColors(); }
};
