#pragma once

#include "Platform/UIKit/UISwitch.h"

// Scales the switch from its standard 51 x 31 points to that size.
inline void setSize(UISwitch& view, double width, double height) {
    view.setTransform(QTransform::fromScale(width / 51, height / 31));
}
