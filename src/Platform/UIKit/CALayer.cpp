#include "Platform/UIKit/CALayer.h"

#include <QCache>
#include <QPainter>

QPainterPath CALayer::outline(const QRectF& bounds) const {
    QPainterPath path;
    const double r = std::min({radius, bounds.width() / 2, bounds.height() / 2});
    if (r <= 0) {
        path.addRect(bounds);
    } else if (corners == AllCorners) {
        path.addRoundedRect(bounds, r, r);
    } else {
        const double d = 2 * r;
        const auto corner = [&](Corner which, const QPointF& point, const QPointF& boxAt, double startAngle) {
            if (corners & which)
                path.arcTo(QRectF(boxAt, QSizeF(d, d)), startAngle, -90);
            else
                path.lineTo(point);
        };
        path.moveTo(bounds.left(), bounds.center().y());
        corner(TopLeft, bounds.topLeft(), bounds.topLeft(), 180);
        corner(TopRight, bounds.topRight(), bounds.topRight() - QPointF(d, 0), 90);
        corner(BottomRight, bounds.bottomRight(), bounds.bottomRight() - QPointF(d, d), 0);
        corner(BottomLeft, bounds.bottomLeft(), bounds.bottomLeft() - QPointF(0, d), 270);
        path.closeSubpath();
    }
    return path;
}

namespace {

// Three box blurs are as good as a Gaussian one.
void blur(QImage& image, int radius) {
    const auto pass = [radius](uchar* first, int count, qsizetype step) {
        std::vector<uchar> line(static_cast<size_t>(count));
        for (int i = 0; i < count; ++i)
            line[size_t(i)] = first[i * step];
        const int width = 2 * radius + 1;
        int sum = 0;
        for (int i = -radius; i < count + radius; ++i) {
            if (i + radius < count) sum += line[size_t(i + radius)];
            if (i - radius - 1 >= 0) sum -= line[size_t(i - radius - 1)];
            if (i >= 0 && i < count) first[i * step] = uchar(sum / width);
        }
    };
    uchar* bits = image.bits();
    for (int round = 0; round < 3; ++round) {
        for (int y = 0; y < image.height(); ++y)
            pass(bits + y * image.bytesPerLine(), image.width(), 1);
        for (int x = 0; x < image.width(); ++x)
            pass(bits + x, image.height(), image.bytesPerLine());
    }
}

}

void CALayer::drawShadow(QPainter& painter, const QRectF& bounds) const {
    if (shadowAlpha <= 0 || shadow.isClear()) return;
    static QCache<QString, QImage> shadows(16 * 1024);
    const double scale = painter.device()->devicePixelRatioF();
    const int spread = int(std::ceil(shadowBlur * 2));
    const auto tint = shadow.withAlphaComponent(shadow.alpha * shadowAlpha).color();
    const auto key = QStringLiteral("%1 %2 %3 %4 %5 %6 %7")
                         .arg(bounds.width())
                         .arg(bounds.height())
                         .arg(radius)
                         .arg(corners)
                         .arg(shadowBlur)
                         .arg(tint.rgba())
                         .arg(scale);
    auto* image = shadows.object(key);
    if (!image) {
        const QSize size = ((bounds.size() + QSizeF(2 * spread, 2 * spread)) * scale).toSize();
        QImage mask(size, QImage::Format_Alpha8);
        mask.fill(0);
        QPainter maskPainter(&mask);
        maskPainter.setRenderHint(QPainter::Antialiasing);
        maskPainter.scale(scale, scale);
        maskPainter.fillPath(outline({QPointF(spread, spread), bounds.size()}), Qt::black);
        maskPainter.end();
        blur(mask, std::max(1, int(std::lround(shadowBlur * scale / 2))));
        image = new QImage(size, QImage::Format_ARGB32_Premultiplied);
        image->fill(tint);
        QPainter imagePainter(image);
        imagePainter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
        imagePainter.drawImage(0, 0, mask);
        imagePainter.end();
        image->setDevicePixelRatio(scale);
        if (!shadows.insert(key, image, int(image->sizeInBytes() / 1024) + 1)) return;
    }
    painter.drawImage(bounds.topLeft() + shadowDistance - QPointF(spread, spread), *image);
}
