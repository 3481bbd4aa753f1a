#include "Platform/UIKit/UIRefreshControl.h"

#include "Platform/UIKit/UIScrollView.h"

#include <QPainter>

static const Registered<UIRefreshControl> registered;

void UIRefreshControl::pulled() {
    if (refreshing) return;
    refreshing = true;
    setNeedsLayout();
    sendActions(ValueChanged);
}

void UIRefreshControl::endRefreshing() {
    refreshing = false;
    setNeedsLayout();
    auto* list = dynamic_cast<UIScrollView*>(superview());
    if (list && list->contentOffset().y() < 0) list->setContentOffset({list->contentOffset().x(), 0}, true);
}

// A ring that closes as far as the list is pulled.
void UIRefreshControl::draw(QPainter& painter, const QRectF& bounds) {
    const auto* list = dynamic_cast<UIScrollView*>(superview());
    const double pulled = list ? std::clamp(-list->contentOffset().y() / height, 0.0, 1.0) : 0;
    QRectF ring(0, 0, 24, 24);
    ring.moveCenter(bounds.center());
    painter.setPen(QPen(tintColor().brush(), 2, Qt::SolidLine, Qt::RoundCap));
    painter.setBrush(Qt::NoBrush);
    painter.drawArc(ring, 90 * 16, int(-360 * 16 * pulled));
}
