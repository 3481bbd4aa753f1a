/*
 * Draws a gradient layer into an off-screen picture and wraps that as a pattern colour, so that
 * text can be filled with a gradient too.
 */
#include "Supports/Extensions/UIView+Gradient.h"

#include "Platform/UIKit/BlankImage.h"
#include "Platform/UIKit/CAGradientLayer.h"
#include "Supports/Theme/GradientPoints.h"

#include <QPainter>

// Pixels a point. With fewer than the screen has, the colours at opposite edges would run into each other.
static constexpr double density = 2;

std::optional<UIColor> gradientColor(const UIView& view, int angleInDegs, const QList<UIColor>& colors,
                                     double cornerRadius, const Locations& locations) {
    // Rounds outwards to whole points: a width of 10.4 becomes 11, and so 22 pixels.
    const QRectF bounds = view.bounds().toAlignedRect();
    auto picture = blankImage((bounds.size() * density).toSize(), density);
    if (picture.isNull()) return std::nullopt;
    CAGradientLayer gradient;
    gradient.setFrame(bounds);
    gradient.setColors({colors.begin(), colors.end()});
    if (locations) gradient.setLocations({locations->begin(), locations->end()});
    gradient.setCornerRadius(cornerRadius);
    const auto [start, end] = startAndEndPointsFrom(angleInDegs);
    gradient.setStartPoint(start);
    gradient.setEndPoint(end);
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    gradient.render(painter);
    // The painter must let go of the picture before it is moved away, as Qt forbids a paint device
    // to vanish under an active painter.
    painter.end();
    return UIColor::patternImage(std::move(picture));
}
