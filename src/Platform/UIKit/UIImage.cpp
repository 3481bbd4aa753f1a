/*
 * Loads pictures, turns and crops them, and paints them at the resolution of the device. An image
 * is a light handle on a shared Source, which holds either pixels or a vector drawing;
 * orientation, scale and tinting belong to the handle and are applied late. draw works out the
 * size in device pixels, raster looks in a cache, and rendered does the actual work on a miss.
 * Pixels stay as they were read until rendered turns them upright.
 */
#include "Platform/UIKit/UIImage.h"

#include "Platform/Foundation/Bundle.h"
#include "Platform/UIKit/BlankImage.h"

#include <QBuffer>
#include <QCache>
#include <QFile>
#include <QImageReader>
#include <QPainter>
#include <QSvgRenderer>
#include <atomic>

struct UIImage::Source {
    QImage pixels;
    std::unique_ptr<QSvgRenderer> drawing; // instead of pixels
    // Identifies the source in the raster cache. Unlike an address, a number isn't used again
    // after the source is gone.
    quint64 id = ++count;

    inline static std::atomic<quint64> count = 0; // photos are read on worker threads
};

namespace {

// What a picture looks like at one size, in one colour.
struct Raster {
    quint64 source;
    QSize size;
    QRgb tint;
    bool operator==(const Raster&) const = default;
};
size_t qHash(const Raster& raster, size_t seed) { return qHashMulti(seed, raster.source, raster.size, raster.tint); }

constexpr int rasterCacheSize = 48 * 1024; // in kilobytes

}

UIImage::UIImage(const QImage& pixels, double scale, Orientation orientation)
    : source(std::make_shared<Source>(pixels)), pixelsPerPoint(scale), orientation(orientation) {}

std::optional<UIImage> UIImage::named(const QString& name) {
    static QHash<QString, std::optional<UIImage>> images;
    if (const auto known = images.find(name); known != images.end()) return *known;
    // This enters an empty result at once, so a name that fails is remembered and not looked for
    // again.
    auto& image = images[name];
    if (const auto path = Bundle::path("images/" + name, "svg")) {
        QFile file(*path);
        const auto text = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
        auto drawing = std::make_unique<QSvgRenderer>(text);
        if (!drawing->isValid()) return image;
        image = UIImage(std::make_shared<Source>(QImage(), std::move(drawing)));
        // A drawing that mentions currentColor is painted in the tint of whoever draws it.
        image->takesTint = text.contains("currentColor");
    } else if (const auto path = Bundle::path("images/" + name, "png")) {
        image = UIImage(QImage(*path));
    }
    return image;
}

std::optional<UIImage> UIImage::fromData(const QByteArray& bytes) {
    QBuffer buffer;
    buffer.setData(bytes);
    QImageReader reader(&buffer);
    // A drawing from outside could name files of this machine.
    if (reader.format().startsWith("svg")) return std::nullopt;
    // The reader doesn't turn the picture by itself; the orientation is kept and applied when it
    // is rendered.
    const auto orientation = reader.transformation();
    // Qt reads no picture of more than 128 MB. By halves it needn't read the whole first.
    constexpr qint64 mostPixels = 32'000'000;
    // 12000 x 9000 is 108 million pixels; one halving gives 6000 x 4500, or 27 million, and stops.
    // The product is taken in 64 bits so that large sides can't overflow an int. An unknown size
    // of -1 x -1 passes without scaling.
    for (auto size = reader.size(); qint64(size.width()) * size.height() > mostPixels;)
        reader.setScaledSize(size = {size.width() / 2, size.height() / 2});
    auto pixels = reader.read();
    // The formats that paint and scale fast.
    pixels.convertTo(pixels.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied : QImage::Format_RGB32);
    return pixels.isNull() ? std::nullopt : std::optional(UIImage(pixels, 1, orientation));
}

QSizeF UIImage::size() const {
    if (source->drawing) return source->drawing->defaultSize();
    const auto size = QSizeF(source->pixels.size()) / pixelsPerPoint;
    // A quarter turn swaps the sides: 4000 x 3000 pixels at scale 2 measure 1500 x 2000 points.
    return orientation & QImageIOHandler::TransformationRotate90 ? size.transposed() : size;
}

UIImage UIImage::asTemplate() const {
    auto image = *this;
    image.takesTint = true;
    return image;
}

QImage UIImage::pixels() const { return source->drawing ? rendered(size().toSize()) : source->pixels; }

UIImage UIImage::upright() const {
    // Back in pixels but with the sides already swapped, this is exactly the size after turning,
    // so nothing is rescaled.
    return orientation == Up ? *this : UIImage(rendered((size() * pixelsPerPoint).toSize()), pixelsPerPoint);
}

std::optional<UIImage> UIImage::cropped(const QRectF& pixels) const {
    const auto whole = this->pixels();
    // The rectangle counts in stored pixels, before any turning. It is widened to whole pixels and
    // cut to the picture; if nothing is left, there is no result.
    const auto part = pixels.toAlignedRect() & whole.rect();
    return part.isEmpty() ? std::nullopt : std::optional(UIImage(whole.copy(part), pixelsPerPoint, orientation));
}

std::optional<QByteArray> UIImage::jpegData(double quality) const {
    // JPEG has no transparency, hence the white ground, and the pixels are turned first because no
    // orientation is written along.
    const auto picture = onWhite(upright().pixels());
    QByteArray bytes;
    QBuffer buffer(&bytes);
    const bool isWritten =
        buffer.open(QBuffer::WriteOnly) && picture.save(&buffer, "jpeg", int(std::lround(quality * 100)));
    return isWritten ? std::optional(bytes) : std::nullopt;
}

// Upright, at that size in pixels.
QImage UIImage::rendered(const QSize& size) const {
    if (source->drawing) {
        auto image = blankImage(size);
        QPainter painter(&image);
        source->drawing->render(&painter);
        return image;
    }
    auto image = source->pixels;
    if (orientation != Up) {
        // Mirroring comes before the quarter turn, as Qt defines its combinations: both mirrorings
        // make 180 degrees, and 90 more make 270.
        image = image.mirrored(orientation & QImageIOHandler::TransformationMirror,
                               orientation & QImageIOHandler::TransformationFlip);
        if (orientation & QImageIOHandler::TransformationRotate90) image = image.transformed(QTransform().rotate(90));
    }
    return image.size() == size ? image : image.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}

QImage UIImage::raster(const QSize& size, const UIColor& tint) const {
    static QCache<Raster, QImage> rasters(rasterCacheSize);
    // Without tinting the color is left out of the key, so one raster serves every tint.
    const Raster key{source->id, size, takesTint ? tint.color().rgba() : 0};
    if (const auto* known = rasters.object(key)) return *known;
    auto image = rendered(size);
    if (takesTint) {
        image.convertTo(QImage::Format_ARGB32_Premultiplied);
        QPainter painter(&image);
        // SourceIn keeps the picture's alpha and replaces its colors with the tint.
        painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
        painter.fillRect(image.rect(), tint.color());
    }
    // The cost is in kilobytes: 100 x 100 pixels of 4 bytes cost 39 + 1 = 40. The cache owns the
    // copy and may delete it at once if it is too big, so the local image is returned instead.
    rasters.insert(key, new QImage(image), int(image.sizeInBytes() / 1024) + 1);
    return image;
}

void UIImage::draw(QPainter& painter, const QRectF& rect, const UIColor& tint) const {
    if (takesTint && tint.isClear()) return;
    if (painter.hasClipping() && !painter.clipBoundingRect().intersects(rect)) return; // not made before it shows
    const auto toDevice = painter.deviceTransform();
    // The length of each transformed axis gives the scale even under rotation: 24 points on a
    // screen of density 2 become 48 pixels.
    const QSize size(int(std::lround(rect.width() * std::hypot(toDevice.m11(), toDevice.m12()))),
                     int(std::lround(rect.height() * std::hypot(toDevice.m21(), toDevice.m22()))));
    if (!size.isEmpty()) painter.drawImage(rect, raster(size, tint));
}
