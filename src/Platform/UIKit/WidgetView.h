#pragma once

#include "Platform/UIKit/UIView.h"

#include <QPointer>

class QWidget;

// A view whose content is a real child widget, such as a web page. The widget lies where the view is, hides with it and
// its ancestors, and the views that come after it cover it.
class WidgetView : public UIView {
public:
    ~WidgetView() override;

    void didMoveToWindow() override { follow(); }
    void draw(QPainter& painter, const QRectF& bounds) override;

protected:
    void setWidget(QWidget* widget); // once; owns it from then on

private:
    class Cover;

    void follow();
    bool isShown() const;
    bool isMovingIn(UIWindow& window);

    QPointer<QWidget> widget;
    QPointer<Cover> cover;
    bool hasMovedIn = false;
    bool isWaiting = false;
};
