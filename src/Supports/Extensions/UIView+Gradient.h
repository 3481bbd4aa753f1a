#pragma once

#include "Platform/UIKit/UIButton.h"

using Locations = std::optional<QList<double>>; // of a gradient's colours, from 0 to 1; none spreads them evenly

// A colour that paints a view of this size with a linear gradient, and repeats beyond it. None for an empty view.
std::optional<UIColor> gradientColor(const UIView& view, int angleInDegs, const QList<UIColor>& colors,
                                     double cornerRadius = 0, const Locations& locations = {});

inline void applyGradientWith(UILabel& label, int angleInDegs, const QList<UIColor>& colors,
                              const Locations& locations = {}) {
    label.setTextColor(gradientColor(label, angleInDegs, colors, 0, locations));
}

inline void applyFontGradientWith(UIButton& button, int angleInDegs, const QList<UIColor>& colors,
                                  const Locations& locations = {}) {
    button.setTitleColor(gradientColor(button, angleInDegs, colors, 0, locations));
}
