/*
 * Provides the named colors, reads colors from text and makes colors that repeat a picture. Text
 * is tried as hexadecimal digits, then as a name of this class, and last with resolveName if one
 * is set. A pattern is kept beside the four components and takes their place when a brush is asked
 * for.
 */
#include "Platform/UIKit/UIColor.h"

#include <QHash>

// constinit has these ready before any code runs, so static objects in other files may use them.
constinit const UIColor UIColor::clear{};
constinit const UIColor UIColor::black{0, 0, 0};
constinit const UIColor UIColor::white{1, 1, 1};
constinit const UIColor UIColor::darkGray{1 / 3.f, 1 / 3.f, 1 / 3.f};
constinit const UIColor UIColor::gray{0.5f, 0.5f, 0.5f};
constinit const UIColor UIColor::lightGray{2 / 3.f, 2 / 3.f, 2 / 3.f};
constinit const UIColor UIColor::systemRed{1, 0.231f, 0.188f};
constinit const UIColor UIColor::systemBlue{0, 0.478f, 1};

std::optional<UIColor> (*UIColor::resolveName)(const QString&) = nullptr;

UIColor UIColor::patternImage(QImage image) {
    UIColor color;
    if (image.isNull()) return color;
    // Fills heed the picture's own density, pens don't.
    const double scale = 1 / image.devicePixelRatio();
    image.setDevicePixelRatio(1);
    QBrush brush(image);
    brush.setTransform(QTransform::fromScale(scale, scale));
    // Copies share the brush, and comparison goes by its address: two colors made from the same
    // picture are not equal.
    color.pattern = std::make_shared<const QBrush>(brush);
    return color;
}

std::optional<UIColor> UIColor::named(const QString& text) {
    static const QHash<QString, UIColor> names{
        {"clear", clear}, {"black", black},         {"white", white},         {"darkGray", darkGray},
        {"gray", gray},   {"lightGray", lightGray}, {"systemRed", systemRed}, {"systemBlue", systemBlue}};
    // "#11223380" is handed on as "#80112233". Text with a leading # never gets as far as the
    // names.
    if (text.startsWith('#')) {
        // QColor reads eight digits with the alpha first.
        const QColor color(text.size() == 9 ? "#" + text.right(2) + text.mid(1, 6) : text);
        return color.isValid() ? std::optional<UIColor>(color) : std::nullopt;
    }
    if (const auto found = names.find(text); found != names.end()) return *found;
    return resolveName ? resolveName(text) : std::nullopt;
}

UIColor UIColor::withAlphaComponent(float alpha) const {
    auto color = *this;
    color.alpha = alpha;
    return color;
}
