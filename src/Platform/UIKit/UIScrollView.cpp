/*
 * Scrolls by moving the origin of the view's bounds, while the subviews keep their frames.
 * `layoutSubviews` works out `range`, the offsets at which the content fills the view, and
 * dragging, gliding and the wheel measure against it. Drags, glides and wheel steps change the
 * offset through `moveTo`, which asks for layout and tells `scrollViewDidScroll`. A drag runs
 * through `dragBegan`, `dragMoved` and `dragEnded`, and may end in a glide. `motion` holds the one
 * glide that is under way, and resetting it is all it takes to stop that glide.
 */
#include "Platform/UIKit/UIScrollView.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/UIRefreshControl.h"

#include <QPainter>
#include <cmath>

static const Registered<UIScrollView> registered;

static constexpr double frameTime = 1.0 / 60;
static constexpr double freeStiffness = 3; // how fast a flung list slows down
static constexpr double edgeStiffness = 12;
static constexpr double animationStiffness = 20;
static constexpr double stretch = 0.4; // how far the content follows a finger beyond its end
static constexpr double indicatorTime = 0.6;

// A spring without swing pulls the content to its target. Flung with the right speed it just slows down, flung beyond
// the end it overshoots a little, and it always comes to rest.
struct UIScrollView::Motion {
    // Speed is in points per second, and `start` in nanoseconds of the main queue's clock.
    QPointF from, target, speed;
    double stiffness;
    qint64 start;

    // At time 0 the position is `from` and its rate of change is `speed`. If `speed` equals the
    // distance to the target times the stiffness, the push is zero and the content slows down
    // without overshooting.
    QPointF push() const { return speed + (from - target) * stiffness; }
    QPointF at(double time) const { return target + (from - target + push() * time) * std::exp(-stiffness * time); }
    bool isAtRest(double time) const {
        // Adds the lengths of both terms, so what is really left is no more than this. Under half
        // a point counts as rest.
        const double distance = (from - target).manhattanLength() + push().manhattanLength() * time;
        return distance * std::exp(-stiffness * time) < 0.5;
    }
};

UIScrollView::UIScrollView() {
    followSubviews();
    setClipsToBounds(true);
    setAttribute("overflow", "scroll");
    setAttribute("shrink", "1");
}

QSizeF UIScrollView::contentSize() { return sizeOfSubviews(); }

void UIScrollView::setContentOffset(const QPointF& offset, bool animated) {
    // Ends a running glide first, or its next step would overwrite the new offset. The offset is
    // not clamped here: the layout that follows a jump does that.
    motion.reset();
    if (animated && window())
        glide(offset, {}, animationStiffness);
    else
        moveTo(offset);
}

void UIScrollView::moveTo(const QPointF& offset) {
    // Layout itself calls this with the clamped offset. Without this return, each layout would ask
    // for the next one.
    if (offset == contentOffset()) return;
    setBoundsOrigin(offset);
    setNeedsLayout();
    showIndicators();
    if (scrollViewDidScroll) scrollViewDidScroll();
}

void UIScrollView::shiftContent(const QPointF& distance) {
    // The drag and the glide both compute offsets from stored points, so these shift too.
    // Otherwise the next step would jump back by `distance`. `scrollViewDidScroll` is not called.
    dragStart += distance;
    if (motion) {
        motion->from += distance;
        motion->target += distance;
    }
    setBoundsOrigin(contentOffset() + distance);
    setNeedsLayout();
}

void UIScrollView::layoutSubviews() {
    if (const auto control = refreshControl())
        control->setFrame({0, -UIRefreshControl::height, frame().width(), UIRefreshControl::height});
    updateRange();
    // A drag or a glide may be beyond the end on purpose, and clamping then would cut off the
    // bounce.
    if (!isDragging && !motion) moveTo(inRange(contentOffset()));
}

void UIScrollView::updateRange() {
    const auto content = contentSize();
    const auto control = refreshControl();
    // While refreshing, the range begins 60 points higher, so the control can rest in view.
    const double top = contentInset.top + (control && control->isRefreshing() ? UIRefreshControl::height : 0);
    // Content smaller than the view gives a negative length, which becomes 0: `std::clamp` in
    // `inRange` needs ordered limits. For content 1000 high in a frame of 600 with a top inset of
    // 20, offsets run from -20 to 400.
    const auto room = [](double length) { return length < 0.5 ? 0 : length; }; // lengths come from sums of floats
    range = {-contentInset.left, -top, room(content.width() + contentInset.left + contentInset.right - frame().width()),
             room(content.height() + top + contentInset.bottom - frame().height())};
}

QPointF UIScrollView::inRange(const QPointF& offset) const {
    return {std::clamp(offset.x(), range.left(), range.right()), std::clamp(offset.y(), range.top(), range.bottom())};
}

// --- Movement

void UIScrollView::glide(const QPointF& target, const QPointF& speed, double stiffness) {
    motion = std::make_shared<Motion>(Motion{contentOffset(), target, speed, stiffness, DispatchQueue::main().now()});
    glideOn(motion);
}

void UIScrollView::glideOn(const std::weak_ptr<Motion>& current) {
    DispatchQueue::main().asyncAfter(frameTime, weakly(this, [this, current] {
                                         const auto keep = current.lock();
                                         // The glide was stopped, or another has taken its place.
                                         // The weak pointer lets a waiting step notice either.
                                         if (!keep || keep != motion) return;
                                         const double time = double(DispatchQueue::main().now() - keep->start) / 1e9;
                                         if (!keep->isAtRest(time)) {
                                             moveTo(keep->at(time));
                                             return glideOn(current);
                                         }
                                         // Cleared before the last move, so that a glide which
                                         // `scrollViewDidScroll` starts there is kept.
                                         motion.reset();
                                         moveTo(keep->target);
                                     }));
}

bool UIScrollView::stopMoving() {
    // Glides between pages and from beyond the end run on, since stopping them would leave the
    // content halfway.
    const bool stops = motion && !isPagingEnabled && inRange(contentOffset()) == contentOffset();
    if (stops) motion.reset();
    return stops;
}

bool UIScrollView::canDrag(const QPointF& distance) const {
    if (!isScrollEnabled) return false;
    const bool sideways = std::abs(distance.x()) > std::abs(distance.y());
    // With a refresh control, even content that fits can be pulled vertically.
    return sideways ? range.width() > 0 : range.height() > 0 || refreshControl();
}

void UIScrollView::dragBegan() {
    motion.reset();
    isDragging = true;
    dragStart = contentOffset();
    if (scrollViewWillBeginDragging) scrollViewWillBeginDragging();
}

void UIScrollView::dragMoved(const QPointF& distance) {
    // `distance` counts from the start of the drag, not from the last call. A finger that wants
    // offset -50 where the range begins at 0 gets -50 * 0.4 = -20.
    const auto wanted = dragStart - distance;
    const auto near = inRange(wanted);
    const auto beyond = bounces ? (wanted - near) * stretch : QPointF();
    moveTo({near.x() + (range.width() > 0 ? beyond.x() : 0),
            near.y() + (range.height() > 0 || refreshControl() ? beyond.y() : 0)});
}

void UIScrollView::dragEnded(const QPointF& fingerSpeed) {
    // The callbacks below may release the last other reference to this view.
    const auto keep = shared_from_this();
    isDragging = false;
    if (const auto control = refreshControl();
        control && contentOffset().y() < range.top() - UIRefreshControl::height) {
        control->pulled();
        // If the control refreshes now, the range has grown, and the glide below stops with the
        // control in view.
        updateRange();
    }
    const QPointF speed(range.width() > 0 ? -fingerSpeed.x() : 0, range.height() > 0 ? -fingerSpeed.y() : 0);
    // This distance makes the spring's push nearly zero: 900 points per second carry the content
    // 300 further, rounded to whole points.
    const auto target = isPagingEnabled ? nearestPage(speed) : (contentOffset() + speed / freeStiffness).toPoint();
    const auto end = inRange(target);
    if (isPagingEnabled)
        glide(end, {}, edgeStiffness);
    else if (end != contentOffset())
        glide(end, bounces || end == target ? speed : QPointF(), end == target ? freeStiffness : edgeStiffness);
    if (scrollViewDidEndDragging) scrollViewDidEndDragging();
}

// The page that the finger has brought near, or flicked to: one at a time.
QPointF UIScrollView::nearestPage(const QPointF& speed) const {
    const auto page = [](double offset, double start, double speed, double length) {
        if (length <= 0) return offset;
        // Looks a fifth of a second ahead, but at most one page from where the drag began. With
        // pages of 300 and a start at 300, release at 380 and speed 500 give 480 / 300 = 1.6, so
        // page 2 at 600. Without speed it returns to 300.
        const double first = std::round(start / length);
        return std::clamp(std::round((offset + speed / 5) / length), first - 1, first + 1) * length;
    };
    return {page(contentOffset().x(), dragStart.x(), speed.x(), frame().width()),
            page(contentOffset().y(), dragStart.y(), speed.y(), frame().height())};
}

bool UIScrollView::scrolledByWheel(const QPointF& distance) {
    if (!isScrollEnabled) return false;
    const auto offset = inRange(contentOffset() - distance);
    // At the end nothing moves, and a running glide is left alone.
    if (offset == contentOffset()) return false;
    motion.reset();
    moveTo(offset);
    return true;
}

// --- Refresh control and indicators

std::shared_ptr<UIRefreshControl> UIScrollView::refreshControl() const {
    for (const auto& view : subviews())
        if (auto control = std::dynamic_pointer_cast<UIRefreshControl>(view)) return control;
    return nullptr;
}

void UIScrollView::setRefreshControl(const std::shared_ptr<UIRefreshControl>& control) {
    if (const auto old = refreshControl()) old->removeFromSuperview();
    addSubview(control);
}

void UIScrollView::showIndicators() {
    if (!showsHorizontalScrollIndicator && !showsVerticalScrollIndicator) return;
    lastMoved = DispatchQueue::main().now();
    // Only the first move starts the timer. Later ones just renew `lastMoved`.
    if (!std::exchange(showsIndicators, true)) hideIndicators();
}

void UIScrollView::hideIndicators() {
    DispatchQueue::main().asyncAfter(indicatorTime, weakly(this, [this] {
                                         const auto rest = DispatchQueue::main().now() - lastMoved;
                                         // Moved since the timer was set, so wait once more. After
                                         // a last move at 0.5 s, the check at 0.6 s waits again
                                         // and the one at 1.2 s hides the bars.
                                         if (double(rest) / 1e9 < indicatorTime) return hideIndicators();
                                         showsIndicators = false;
                                         setNeedsDisplay();
                                     }));
}

void UIScrollView::drawOverSubviews(QPainter& painter, const QRectF& bounds) {
    if (!showsIndicators) return;
    const auto draw = [&](const QRectF& bar) {
        painter.setPen(Qt::NoPen);
        painter.setBrush(QColor(0, 0, 0, 90));
        painter.drawRoundedRect(bar, 1.5, 1.5);
    };
    // Clamped, so that a bar stays at its end while the content bounces.
    const auto shown = inRange(bounds.topLeft()) - range.topLeft();
    if (showsVerticalScrollIndicator && range.height() > 0) {
        // The bar's share of the track is that of the view in the content. A track of 600 with a
        // range of 600 gives a bar of 300, which at offset 300 has moved by 150.
        const double track = bounds.height() - 6, length = track * track / (track + range.height());
        draw({bounds.right() - 6, bounds.top() + 3 + (track - length) * shown.y() / range.height(), 3, length});
    }
    if (showsHorizontalScrollIndicator && range.width() > 0) {
        const double track = bounds.width() - 6, length = track * track / (track + range.width());
        draw({bounds.left() + 3 + (track - length) * shown.x() / range.width(), bounds.bottom() - 6, length, 3});
    }
}

bool UIScrollView::setAttribute(const QString& name, const QString& value) {
    static const Attributes<UIScrollView> attributes{
        {"scrolls", [](auto& view, auto& value) { view.isScrollEnabled = value == "true"; }},
        {"paging", [](auto& view, auto& value) { view.isPagingEnabled = value == "true"; }},
        {"bounces", [](auto& view, auto& value) { view.bounces = value == "true"; }},
        {"indicators",
         [](auto& view, auto& value) {
             view.showsHorizontalScrollIndicator = view.showsVerticalScrollIndicator = value == "true";
         }},
    };
    return attributes.set(*this, name, value) || UIView::setAttribute(name, value);
}
