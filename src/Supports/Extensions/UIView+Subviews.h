#pragma once

#include "Platform/UIKit/UIView.h"

inline void clearSubviews(UIView& view) {
    while (!view.subviews().empty()) view.subviews().back()->removeFromSuperview();
}
