#pragma once

#include <QBrush>
#include <QColor>
#include <QImage>
#include <memory>
#include <optional>

// Four components from 0 to 1, or a picture that repeats from the origin of what it paints.
class UIColor {
public:
    constexpr UIColor() = default; // clear
    constexpr UIColor(float red, float green, float blue, float alpha = 1)
        : red(red), green(green), blue(blue), alpha(alpha) {}
    UIColor(const QColor& color) : UIColor(color.redF(), color.greenF(), color.blueF(), color.alphaF()) {}
    static UIColor patternImage(QImage image);

    // "#RGB", "#RRGGBB", "#RRGGBBAA", a name of this class such as "lightGray", or one that `resolveName` knows.
    static std::optional<UIColor> named(const QString& text);
    static std::optional<UIColor> (*resolveName)(const QString& name);

    static const UIColor clear, black, white, darkGray, gray, lightGray, systemRed, systemBlue;

    UIColor withAlphaComponent(float alpha) const;
    QColor color() const { return QColor::fromRgbF(red, green, blue, alpha); }
    QBrush brush() const { return pattern ? *pattern : QBrush(color()); }
    bool isClear() const { return alpha <= 0 && !pattern; }
    bool operator==(const UIColor&) const = default;

    float red = 0, green = 0, blue = 0, alpha = 0;
    std::shared_ptr<const QBrush> pattern;
};
