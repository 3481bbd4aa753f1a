#pragma once

#include "Platform/UIKit/UIView.h"

class UIRefreshControl;

// Shows a part of something larger. Its subviews are laid out as in any view, but they may reach over the edge: as far
// as they do, it scrolls.
class UIScrollView : public UIView {
public:
    UIScrollView();

    virtual QSizeF contentSize(); // what the subviews take
    QPointF contentOffset() const { return bounds().topLeft(); }
    // An animated change moves on the main queue's clock, and tells of every step.
    void setContentOffset(const QPointF& offset, bool animated = false);

    bool isScrollEnabled = true;
    bool isPagingEnabled = false;
    bool bounces = true;
    bool showsHorizontalScrollIndicator = true;
    bool showsVerticalScrollIndicator = true;
    UIEdgeInsets contentInset;

    std::function<void()> scrollViewDidScroll;
    std::function<void()> scrollViewWillBeginDragging;
    std::function<void()> scrollViewDidEndDragging;

    // Any refresh control that is added as a subview counts.
    std::shared_ptr<UIRefreshControl> refreshControl() const;
    void setRefreshControl(const std::shared_ptr<UIRefreshControl>& control);

    void layoutSubviews() override;
    bool canDrag(const QPointF& distance) const override;
    void dragBegan() override;
    void dragMoved(const QPointF& distance) override;
    void dragEnded(const QPointF& speed) override;
    bool scrolledByWheel(const QPointF& distance) override;
    bool stopMoving() override;
    bool setAttribute(const QString& name, const QString& value) override;

protected:
    void shiftContent(const QPointF& distance); // what is in view stays there, also while it moves
    void drawOverSubviews(QPainter& painter, const QRectF& bounds) override;
    void updateRange();
    QPointF inRange(const QPointF& offset) const;

private:
    struct Motion;

    void moveTo(const QPointF& offset);
    void glide(const QPointF& target, const QPointF& speed, double stiffness);
    void glideOn(const std::weak_ptr<Motion>& motion);
    QPointF nearestPage(const QPointF& speed) const;
    void showIndicators();
    void hideIndicators();

    QRectF range; // of offsets
    QPointF dragStart;
    std::shared_ptr<Motion> motion;
    bool isDragging = false;
    qint64 lastMoved = 0;
    bool showsIndicators = false;
};
