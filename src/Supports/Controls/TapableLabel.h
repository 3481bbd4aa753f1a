#pragma once

#include "Platform/UIKit/UILabel.h"

// A label that works as a button: it dims for a moment when it is tapped, and takes no second tap meanwhile.
class TapableLabel : public UILabel {
public:
    std::function<void()> onTapCallback;

    void registerTap(std::function<void()> onTapCallback);

private:
    void onTap();
};
