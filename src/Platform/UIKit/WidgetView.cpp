/*
 * Keeps a real widget lying over the place of its view. All changes go through follow(), which
 * runs when the widget is set, the view changes its window, the surface is laid out, a wait for a
 * transition ends, or a draw finds the widget without a parent. It moves the widget to the view's
 * present surface with a new cover, decides whether it shows, and then places both.
 */
#include "Platform/UIKit/WidgetView.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UIWindow.h"

#include <QBasicTimer>
#include <QEvent>
#include <QPainter>
#include <QWidget>

// Paints what comes after the view above its widget. What the mouse does there goes on to the surface around it.
class WidgetView::Cover : public QWidget {
public:
    Cover(WidgetView* view, QWidget* surface) : QWidget(surface), view(view) {
        setAttribute(Qt::WA_TranslucentBackground);
        surface->installEventFilter(this);
    }

    void follow(const QRect& place) {
        const QPoint origin = parentWidget()->pos();
        QRegion covered;
        forEachAbove([&](const UIView& above, const QPointF& position) {
            // Only the part over the widget counts: a bar from y 0 to 80 above a widget that
            // starts at y 60 gives a strip 20 high.
            covered += QRectF(position - origin, above.frame().size()).toAlignedRect() & place;
        });
        setVisible(!covered.isEmpty());
        // Qt takes an empty mask for no mask at all, so a cover with nothing to paint is hidden
        // instead.
        if (covered.isEmpty()) return;
        setGeometry(parentWidget()->rect());
        setMask(covered);
        update();
    }

protected:
    bool eventFilter(QObject*, QEvent* event) override {
        if (event->type() == QEvent::LayoutRequest) view->follow();
        return false;
    }
    void paintEvent(QPaintEvent*) override {
        QPainter painter(this);
        forEachAbove([&](UIView& above, const QPointF& position) {
            painter.save();
            painter.translate(position - parentWidget()->pos());
            above.render(painter);
            painter.restore();
        });
        // A view that is still animating asks for another frame; the timer repeats, so timerEvent
        // stops it after one.
        if (takeFrameRequest()) nextFrame.start(16, this);
    }
    void timerEvent(QTimerEvent*) override {
        nextFrame.stop();
        update();
    }

private:
    // Climbs from the view to the window's own subview and takes the later siblings at each level,
    // which gives them from back to front. It stops there because the next subview of the window
    // has a surface of its own.
    template <class F> void forEachAbove(F use) const {
        for (const UIView* below = view; below->superview() && below->superview() != view->window();
             below = below->superview()) {
            const auto* parent = below->superview();
            bool isAbove = false;
            for (const auto& sibling : parent->subviews()) {
                if (isAbove && !sibling->isHidden() && sibling->alpha() > 0.01f)
                    use(*sibling, parent->convert(sibling->frame().topLeft(), nullptr));
                isAbove = isAbove || sibling.get() == below;
            }
        }
    }

    WidgetView* view;
    QBasicTimer nextFrame;
};

WidgetView::~WidgetView() {
    // The cover holds a plain pointer to this view, so it can't be left to the surface.
    delete cover;
    if (!widget) return;
    widget->hide();
    widget->setParent(nullptr);
    widget->deleteLater(); // it may be handling the event that took its view away
}

void WidgetView::setWidget(QWidget* widget) {
    this->widget = widget;
    follow();
}

bool WidgetView::isShown() const {
    for (const UIView* view = this; view; view = view->superview())
        if (view->isHidden() || view->alpha() < 0.01f) return false;
    return !frame().isEmpty();
}

// A widget can't move with a screen that slides in, so it first shows when that has ended.
bool WidgetView::isMovingIn(UIWindow& window) {
    if (hasMovedIn) return false;
    hasMovedIn = !window.screens().isInTransition();
    // One wait at a time: follow() comes back here every 0.05 seconds until the transition is
    // over.
    if (!hasMovedIn && !std::exchange(isWaiting, true))
        DispatchQueue::main().asyncAfter(0.05, weakly(this, [this] {
                                             isWaiting = false;
                                             follow();
                                         }));
    return !hasMovedIn;
}

void WidgetView::follow() {
    if (!widget) return;
    auto* window = this->window();
    auto* surface = window ? window->surface(this) : nullptr;
    if (widget->parentWidget() != surface) {
        // The cover is a child of the old surface and filters its events. The new one is made
        // after the widget has moved, so that it is stacked above it.
        delete cover;
        widget->setParent(surface);
        if (surface) cover = new Cover(this, surface);
    }
    const bool shows = surface && isShown() && !isMovingIn(*window);
    widget->setVisible(shows);
    if (!shows) {
        if (cover) cover->hide();
        return;
    }
    // Rounds outwards: from 10.4 to 30.4 becomes 10 to 31.
    const QRect place = QRectF(convert(QPointF(), nullptr) - surface->pos(), frame().size()).toAlignedRect();
    widget->setGeometry(place);
    cover->follow(place);
}

// On the screen the widget shows itself; a picture of the screen needs its picture.
void WidgetView::draw(QPainter& painter, const QRectF& bounds) {
    if (!widget) return;
    if (painter.device()->devType() != QInternal::Widget) {
        painter.drawPixmap(bounds.toAlignedRect(), widget->grab());
    } else if (!widget->parentWidget()) {
        // The window got its widgets after this view.
        DispatchQueue::main().async(weakly(this, [this] { follow(); }));
    }
}
