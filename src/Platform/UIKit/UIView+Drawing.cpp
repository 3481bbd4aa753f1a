/*
 * Paints a tree of views and animates changes of frame, opacity and background. Setters write the
 * new value into the view at once; inside an animate block, recordAnimation first saves what is on
 * screen, and painting mixes from there to the model by the time passed. The running block and the
 * latest end time are file-level state shared by all views and not locked, so one thread must do
 * all of this. Painting goes from a view to its subviews, through a picture of its own where a
 * mask or opacity must hold for the whole.
 */
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/BlankImage.h"
#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/UIView.h"

#include <QPainter>

// What a view showed when an animation began, and how that fades into the model's values.
struct UIView::Animations {
    qint64 start = 0;
    double duration = 0;
    QRectF frame;
    float alpha = 1;
    UIColor background;

    // Eased at both ends: a quarter of the time gives 0.25 * 0.25 * 2.5 = 0.156. During a delay,
    // start lies ahead and the clamp holds 0. The duration is above 0, since animate sets no block
    // otherwise.
    double progress() const {
        const double passed = double(DispatchQueue::main().now() - start) / 1e9 / duration;
        const double t = std::clamp(passed, 0.0, 1.0);
        return t * t * (3 - 2 * t);
    }
};

namespace {

struct AnimationBlock {
    double duration = 0;
    double delay = 0;
};
// Points to a local of the running animate call; null when changes take effect at once.
AnimationBlock* currentBlock = nullptr;
qint64 animationsEnd = 0;

template <class T> T mix(const T& from, const T& to, double progress) { return from + (to - from) * progress; }

UIColor mix(const UIColor& from, const UIColor& to, double progress) {
    // Patterns can't be mixed, so they switch to the target at once.
    if (from == to || from.pattern || to.pattern) return to;
    const auto part = [&](float UIColor::*component) {
        return float(mix<double>(from.*component, to.*component, progress));
    };
    return {part(&UIColor::red), part(&UIColor::green), part(&UIColor::blue), part(&UIColor::alpha)};
}

// What is painted apart first, to be laid over the rest as a whole: a box, as far as `painter` can reach it.
class Group {
public:
    Group(const QPainter& painter, const QRectF& box) : transform(painter.transform()), hints(painter.renderHints()) {
        const auto* device = painter.device();
        const double scale = device->devicePixelRatioF();
        const bool isWidget = device->devType() == QInternal::Widget; // they alone tell their size in points
        QRect area({}, QSize(device->width(), device->height()) * (isWidget ? scale : 1));
        // In pixels, rounded outwards and cut to the device: 10.3 to 20.6 points at scale 2 become
        // pixels 20 to 42, with the origin at 10 points.
        area &= QTransform::fromScale(scale, scale).mapRect(transform.mapRect(box)).toAlignedRect();
        origin = QPointF(area.topLeft()) / scale;
        picture = blankImage(area.size(), scale);
    }

    template <class Content> void paint(Content content) {
        if (picture.isNull()) return;
        QPainter painter(&picture);
        painter.setRenderHints(hints);
        // The target's transform, shifted by the picture's corner, so content draws in the
        // coordinates it would use on the target.
        painter.setTransform(transform * QTransform::fromTranslate(-origin.x(), -origin.y()));
        content(painter);
    }
    // Scales each pixel by the mask's alpha. Pixels are matched from the corner, so both groups
    // need the same transform and box.
    void keepWhere(const Group& mask) {
        if (picture.isNull()) return;
        QPainter painter(&picture);
        painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
        painter.drawImage(0, 0, mask.picture);
    }
    // Leaves the painter without its transform: the caller must save and restore.
    void draw(QPainter& painter) const {
        painter.resetTransform();
        painter.drawImage(origin, picture);
    }

private:
    QTransform transform;
    QPainter::RenderHints hints;
    QPointF origin;
    QImage picture;
};

}

void UIView::animate(double duration, const std::function<void()>& block, std::function<void(bool)> completion,
                     double delay) {
    AnimationBlock animation{duration, delay};
    // Blocks nest: the outer one is put back afterwards, and a duration of 0 turns animation off
    // inside an outer block.
    auto* outer = std::exchange(currentBlock, duration > 0 ? &animation : nullptr);
    block();
    currentBlock = outer;
    auto& queue = DispatchQueue::main();
    // The maximum keeps a short animation from ending the frames of a longer one.
    animationsEnd = std::max(animationsEnd, queue.now() + qint64((duration + delay) * 1e9));
    if (completion) queue.asyncAfter(duration + delay, [completion = std::move(completion)] { completion(true); });
}

static bool isNextFrameWanted = false;

void UIView::requestNextFrame() { isNextFrameWanted = true; }

bool UIView::takeFrameRequest() {
    // The request is taken first, so it is used up even while an animation runs.
    return std::exchange(isNextFrameWanted, false) || DispatchQueue::main().now() < animationsEnd;
}

// Must run before the new value is stored, as it reads the old one. A running animation is caught
// midway, so the view goes on from where it is seen. A second change in the same block finds the
// progress at about 0 and so keeps the first starting values.
UIView::Animations& UIView::recordAnimation() {
    const double progress = animations ? animations->progress() : 1;
    auto shown = std::make_shared<Animations>();
    shown->frame = viewFrame;
    shown->alpha = viewAlpha;
    shown->background = background;
    if (progress < 1) {
        shown->frame = {mix(animations->frame.topLeft(), viewFrame.topLeft(), progress),
                        mix(animations->frame.size(), viewFrame.size(), progress)};
        shown->alpha = float(mix<double>(animations->alpha, viewAlpha, progress));
        shown->background = mix(animations->background, background, progress);
    }
    shown->start = DispatchQueue::main().now() + qint64(currentBlock->delay * 1e9);
    shown->duration = currentBlock->duration;
    animations = std::move(shown);
    return *animations;
}

QRectF UIView::drawnFrame() const {
    // Every frame on the way lies within the union of both ends.
    return animations && animations->progress() < 1 ? viewFrame | animations->frame : viewFrame;
}

// In the view's own coordinates, with its corner at 0. Subviews count only if nothing clips them.
QRectF UIView::extent() const {
    auto box = QRectF({}, drawnFrame().size()).adjusted(-shadowMargin, -shadowMargin, shadowMargin, shadowMargin);
    for (const auto& child : children) {
        if (!clips && !child->hidden) box |= child->extent().translated(child->drawnFrame().topLeft() - boundsOrigin);
    }
    return box;
}

void UIView::applyFrame(const QRectF& frame) {
    if (frame == viewFrame) return;
    // Outside a window nothing is seen, so the change is not animated.
    if (currentBlock && window()) recordAnimation();
    const bool resized = frame.size() != viewFrame.size();
    viewFrame = frame;
    if (resized) setNeedsLayout();
    setNeedsDisplay();
}

void UIView::setAlpha(float alpha) {
    if (alpha == viewAlpha) return;
    if (currentBlock && window()) recordAnimation();
    viewAlpha = alpha;
    setNeedsDisplay();
}

void UIView::setBackgroundColor(const UIColor& color) {
    if (color == background) return;
    if (currentBlock && window()) recordAnimation();
    background = color;
    setNeedsDisplay();
}

void UIView::setNeedsDisplay() {
    // The root is told which of its direct subviews holds the change, or null if the root itself
    // changed.
    UIView *top = this, *below = nullptr;
    for (; top->parent; top = top->parent) below = top;
    top->displayRequested(below);
}

void UIView::render(QPainter& painter) {
    painter.save();
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform | QPainter::TextAntialiasing);
    // paint adds the frame's corner, so this takes it off and the view lands at 0.
    painter.translate(-viewFrame.topLeft());
    paint(painter);
    painter.restore();
}

QImage UIView::image(double scale) {
    layoutIfNeeded();
    if (viewFrame.isEmpty()) return {};
    auto image = blankImage((viewFrame.size() * scale).toSize(), scale);
    QPainter painter(&image);
    render(painter);
    return image;
}

// In the superview's coordinates. A dimmed view with subviews is painted apart, so that its opacity holds for the
// whole.
void UIView::paint(QPainter& painter) {
    if (hidden) return;
    const double progress = animations ? animations->progress() : 1;
    // Finished: from here the model's values are used alone.
    if (progress >= 1) animations.reset();
    const double alpha = animations ? mix<double>(animations->alpha, viewAlpha, progress) : viewAlpha;
    if (alpha < 0.002) return;
    const QPointF origin =
        animations ? mix(animations->frame.topLeft(), viewFrame.topLeft(), progress) : viewFrame.topLeft();

    const auto* mask = viewLayer ? viewLayer->mask().get() : nullptr;
    // Without this, overlapping subviews would show through each other. A dimmed view without
    // subviews needs only the painter's opacity.
    const bool apart = mask || (alpha < 0.998 && !children.empty());
    const bool saves = apart || clips || alpha < 0.998 || !viewTransform.isIdentity();
    if (saves) painter.save();
    painter.translate(origin);
    if (!viewTransform.isIdentity()) {
        const QPointF middle(viewFrame.width() / 2, viewFrame.height() / 2);
        painter.translate(middle);
        painter.setTransform(viewTransform, true);
        painter.translate(-middle);
    }
    if (apart) {
        const QRectF box({}, viewFrame.size());
        // With a mask, both pictures cover the same box, as keepWhere needs.
        Group group(painter, mask ? box : extent());
        group.paint([this](QPainter& painter) { paintInFrame(painter); });
        if (mask) {
            Group stencil(painter, box);
            stencil.paint([mask](QPainter& painter) { mask->paint(painter); });
            group.keepWhere(stencil);
        }
        // The group was painted at full opacity, so alpha counts once.
        painter.setOpacity(painter.opacity() * alpha);
        group.draw(painter);
    } else {
        if (alpha < 0.998) painter.setOpacity(painter.opacity() * alpha);
        paintInFrame(painter);
    }
    if (saves)
        painter.restore();
    else
        painter.translate(-origin);
}

void UIView::paintInFrame(QPainter& painter) {
    const double progress = animations ? animations->progress() : 1;
    const QRectF box(QPointF(),
                     animations ? mix(animations->frame.size(), viewFrame.size(), progress) : viewFrame.size());
    const auto fill = animations ? mix(animations->background, background, progress) : background;

    if (viewLayer)
        viewLayer->drawGround(painter, box, fill);
    else if (!fill.isClear())
        painter.fillRect(box, fill.brush());
    // Set after the ground, which is therefore not clipped by it.
    if (clips) {
        if (viewLayer)
            painter.setClipPath(viewLayer->outline(box), Qt::IntersectClip);
        else
            painter.setClipRect(box, Qt::IntersectClip);
    }
    if (viewLayer) viewLayer->drawContent(painter, box);
    painter.translate(-boundsOrigin);
    draw(painter, box.translated(boundsOrigin));
    // In scrolled coordinates: at an origin of 500 and a height of 480, this spans 500 to 980, and
    // a clipping child from 0 to 100 is skipped. A child that doesn't clip may show outside its
    // frame, so it is painted regardless.
    const auto visible = painter.hasClipping() ? painter.clipBoundingRect() : QRectF();
    for (const auto& child : children) {
        if (!visible.isNull() && child->clips && !child->viewFrame.intersects(visible)) continue;
        child->paint(painter);
    }
    drawOverSubviews(painter, box.translated(boundsOrigin));
    painter.translate(boundsOrigin);
    // Back in unscrolled coordinates and after the subviews, so the border stays put and lies on
    // top.
    if (viewLayer) viewLayer->drawBorder(painter, box);
}
