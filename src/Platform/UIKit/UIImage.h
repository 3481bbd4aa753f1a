#pragma once

#include "Platform/UIKit/UIColor.h"

#include <QImageIOHandler>

// A picture: pixels, or a drawing of the kit's bundle, which is sharp at every size. Copies share what they show.
class UIImage {
public:
    using Orientation = QImageIOHandler::Transformations;
    static constexpr Orientation Up{};

    explicit UIImage(const QImage& pixels, double scale = 1, Orientation orientation = Up);

    // From the kit's bundle. Names count exactly.
    static std::optional<UIImage> named(const QString& name);
    // From the bytes of a photo or of a picture that was sent; none when they can't be read.
    static std::optional<UIImage> fromData(const QByteArray& bytes);

    QSizeF size() const; // in points, upright
    double scale() const { return pixelsPerPoint; }
    Orientation imageOrientation() const { return orientation; }
    // Painted in the tint of its view. A drawing says so itself, by its "currentColor".
    bool isTemplate() const { return takesTint; }
    UIImage asTemplate() const;

    QImage pixels() const; // as stored, not turned upright
    UIImage upright() const;
    // The part of these pixels that lies inside the picture, if any does.
    std::optional<UIImage> cropped(const QRectF& pixels) const;
    std::optional<QByteArray> jpegData(double quality) const; // upright, with a quality from 0 to 1

    // Upright, and in that colour if it is a template.
    void draw(QPainter& painter, const QRectF& rect, const UIColor& tint = UIColor::black) const;

    bool operator==(const UIImage&) const = default;

private:
    struct Source;

    explicit UIImage(std::shared_ptr<const Source> source) : source(std::move(source)) {}
    QImage rendered(const QSize& size) const;
    QImage raster(const QSize& size, const UIColor& tint) const;

    std::shared_ptr<const Source> source;
    double pixelsPerPoint = 1;
    Orientation orientation = Up;
    bool takesTint = false;
};
