#pragma once

#include "Platform/UIKit/UIView.h"

inline void clearSubviews(UIView& view) {
    while (!view.subviews().empty()) view.subviews().back()->removeFromSuperview();
}

// Makes a view and everything in it transparent.
inline void clearBgView(UIView& view) {
    view.setBackgroundColor(UIColor::clear);
    for (const auto& subview : view.subviews()) clearBgView(*subview);
}
