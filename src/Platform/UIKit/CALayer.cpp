/*
 * Keeps a tree of layers and paints it. A change climbs through `above` to the topmost layer,
 * whose view is told to repaint. Painting goes from the shadow and backgrounds through the layer's
 * own drawing and its sublayers to the border. A layer shares ownership of its sublayers and mask,
 * while `above` is a plain pointer back, which has to be cleared whenever the two part.
 */
#include "Platform/UIKit/CALayer.h"

#include <QCache>
#include <QPainter>

CALayer::~CALayer() {
    // Others may still hold these layers, and their `above` would point to freed memory.
    for (const auto& layer : children) layer->above = nullptr;
    if (stencil) stencil->above = nullptr;
}

void CALayer::setNeedsDisplay() const {
    const auto* top = this;
    while (top->above) top = top->above;
    if (top->view) top->view->setNeedsDisplay();
}

// For a view's layer the view holds frame, visibility and clipping, and the layer's own fields
// stay untouched.
void CALayer::setFrame(const QRectF& frame) { view ? view->setFrame(frame) : change(place, frame); }
void CALayer::setHidden(bool hidden) { view ? view->setHidden(hidden) : change(this->hidden, hidden); }
void CALayer::setMasksToBounds(bool masks) { view ? view->setClipsToBounds(masks) : change(clips, masks); }

void CALayer::addSublayer(const std::shared_ptr<CALayer>& layer) {
    // A layer has one place in the tree. Adding it again to the same parent moves it to the end,
    // on top of its siblings.
    layer->removeFromSuperlayer();
    layer->above = this;
    children.push_back(layer);
    setNeedsDisplay();
}

void CALayer::removeFromSuperlayer() {
    if (!above) return;
    // Has to come before `above` is cleared, as the way to the view leads through it.
    setNeedsDisplay();
    // The parent may hold the last reference, and erasing that would destroy this layer in the
    // middle of its own method.
    const auto keep = shared_from_this();
    auto* old = std::exchange(above, nullptr);
    if (old->stencil == keep) old->stencil.reset();
    std::erase(old->children, keep);
}

void CALayer::setMask(const std::shared_ptr<CALayer>& mask) {
    if (stencil) stencil->above = nullptr;
    if (mask) {
        // The new mask may still be a sublayer here or elsewhere, and would otherwise be painted
        // there too. Null just takes the old mask away.
        mask->removeFromSuperlayer();
        mask->above = this;
    }
    stencil = mask;
    setNeedsDisplay();
}

void CALayer::render(QPainter& painter) const {
    const QRectF bounds({}, frame().size());
    painter.save();
    drawGround(painter, bounds, UIColor::clear);
    // Set after the ground, so that the shadow may reach beyond the bounds while content and
    // border are cut off at the outline.
    if (clips) painter.setClipPath(outline(bounds), Qt::IntersectClip);
    drawContent(painter, bounds);
    drawBorder(painter, bounds);
    painter.restore();
}

void CALayer::drawGround(QPainter& painter, const QRectF& bounds, const UIColor& viewBackground) const {
    drawShadow(painter, bounds);
    for (const auto& color : {viewBackground, background}) {
        if (color.isClear()) continue;
        if (radius <= 0)
            painter.fillRect(bounds, color.brush());
        else
            painter.fillPath(outline(bounds), color.brush());
    }
}

void CALayer::drawContent(QPainter& painter, const QRectF& bounds) const {
    draw(painter, bounds);
    for (const auto& layer : children) layer->paint(painter);
}

void CALayer::paint(QPainter& painter) const {
    if (hidden) return;
    painter.save();
    painter.translate(place.topLeft());
    render(painter);
    painter.restore();
}

void CALayer::drawBorder(QPainter& painter, const QRectF& bounds) const {
    if (border <= 0 || borderTint.isClear()) return;
    const double half = border / 2;
    painter.setPen(QPen(borderTint.brush(), border));
    painter.setBrush(Qt::NoBrush);
    // A pen paints to both sides of its path, so the path moves in by half: a border of 2 around
    // 100 x 50 runs along 98 x 48 and stays inside. A radius of 8 becomes 7 there, which keeps the
    // outer edge at 8.
    painter.drawPath(UIBezierPath(bounds.adjusted(half, half, -half, -half), radius - half, corners));
}

namespace {

// Three box blurs are as good as a Gaussian one.
void blur(QImage& image, int radius) {
    const auto pass = [radius](uchar* first, int count, qsizetype step) {
        std::vector<uchar> line(static_cast<size_t>(count));
        for (int i = 0; i < count; ++i) line[size_t(i)] = first[i * step];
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
        for (int y = 0; y < image.height(); ++y) pass(bits + y * image.bytesPerLine(), image.width(), 1);
        for (int x = 0; x < image.width(); ++x) pass(bits + x, image.height(), image.bytesPerLine());
    }
}

size_t hashOf(const QPainterPath& path) {
    size_t hash = 0;
    for (int i = 0; i < path.elementCount(); ++i) {
        const auto element = path.elementAt(i);
        hash = qHashMulti(hash, element.x, element.y, int(element.type));
    }
    return hash;
}

// A blurred shape whose bounding box begins `spread` points from the top left corner.
QImage makeShadow(QPainterPath shape, const QColor& color, double blurRadius, int spread, double scale) {
    const auto box = shape.boundingRect();
    QImage mask(((box.size() + QSizeF(2 * spread, 2 * spread)) * scale).toSize(), QImage::Format_Alpha8);
    mask.fill(0);
    QPainter maskPainter(&mask);
    maskPainter.setRenderHint(QPainter::Antialiasing);
    maskPainter.scale(scale, scale);
    maskPainter.fillPath(shape.translated(QPointF(spread, spread) - box.topLeft()), Qt::black);
    maskPainter.end();
    // Three passes reach three times this far. A blur of 10 at scale 1 gives 5, so 15 pixels,
    // which fit into the spread of 20 that `drawShadow` passes.
    blur(mask, std::max(1, int(std::lround(blurRadius * scale / 2))));
    QImage image(mask.size(), QImage::Format_ARGB32_Premultiplied);
    image.fill(color);
    QPainter painter(&image);
    // Keeps the plain colour just where the mask is, weakened by the mask's alpha.
    painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    painter.drawImage(0, 0, mask);
    painter.end();
    image.setDevicePixelRatio(scale);
    return image;
}

}

void CALayer::drawShadow(QPainter& painter, const QRectF& bounds) const {
    if (shadowAlpha <= 0 || shadow.isClear()) return;
    static QCache<size_t, QImage> shadows(16 * 1024);
    const QPainterPath shape = shadowShape ? *shadowShape : outline(bounds);
    const auto box = shape.boundingRect();
    if (box.isEmpty()) return;
    const double scale = shadowBlur >= 2 ? 1 : painter.device()->devicePixelRatioF(); // a soft one needs no detail
    const int spread = int(std::ceil(shadowBlur * 2));
    const auto color = shadow.withAlphaComponent(shadow.alpha * shadowAlpha).color();
    // The offset is left out because it counts only when the image is placed, so shadows that
    // differ in nothing else share one image.
    const auto key = qHashMulti(0, hashOf(shape), color.rgba(), shadowBlur, scale);
    const auto* known = shadows.object(key);
    // Copied before anything is inserted, since the cache owns its images and may delete them to
    // make room.
    const auto image = known ? *known : makeShadow(shape, color, shadowBlur, spread, scale);
    // The cost is in kilobytes, which limits the cache to about 16 MB; the added 1 gives even tiny
    // images a cost.
    if (!known) shadows.insert(key, new QImage(image), int(image.sizeInBytes() / 1024) + 1);
    painter.drawImage(box.topLeft() + shadowDistance - QPointF(spread, spread), image);
}
