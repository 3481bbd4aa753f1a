#pragma once

#include "Platform/UIKit/UIColor.h"

#include <QList>

// The gradient of a button: its background, and the colours painted into its title.
struct GradientTheme {
    static GradientTheme submitButton(); // the tenant's

    int angleInDegs = 0;
    std::optional<QList<UIColor>> bgGradientColor;
    std::optional<QList<UIColor>> textGradientColor;
    std::optional<QList<double>> locationBgGradient;
    std::optional<QList<double>> locationTextGradient;
};
