#pragma once

#include "Platform/UIKit/UIView.h"

#include <QPointer>

class QWidget;
class ScreenStack;
class UITapGestureRecognizer;

// The window of the host that the kit lives in. Each of its subviews paints into a widget of its own, so that real
// child widgets (web pages, the camera) can lie between them. Without widgets it works just as well: that is how tests
// run.
class UIWindow : public UIView {
public:
    explicit UIWindow(const QSizeF& size = {375, 812});
    ~UIWindow() override;

    // The window as a widget, made at the first call and owned by the caller.
    QWidget* widget();
    bool hasWidget() const;
    double scale() const; // pixels a point
    // The widget that this view paints into, if there are widgets.
    QWidget* surface(const UIView* view) const;

    const std::shared_ptr<UIViewController>& rootViewController() const;
    void setRootViewController(const std::shared_ptr<UIViewController>& controller);
    ScreenStack& screens() { return *stack; }
    void screensChanged(); // an alert takes the keys from the field under it, or gives them back

    // The window that the kit's screens open in, and its bounds: the size of the screen.
    static std::shared_ptr<UIWindow> key();
    static void setKey(const std::shared_ptr<UIWindow>& window);
    static QRectF mainBounds();

    UIView* firstResponder() const { return responder.lock().get(); }
    bool setFirstResponder(UIView* view); // none: ends editing

    // One finger, in points from the window's top left corner.
    void touchBegan(const QPointF& point);
    void touchMoved(const QPointF& point);
    void touchEnded(const QPointF& point);
    void touchCancelled();
    void wheel(const QPointF& point, const QPointF& distance);
    bool key(const QKeyEvent& event);

protected:
    virtual void widgetWillGo(); // with a window of the host's that is being deleted
    UIWindow* asWindow() override { return this; }
    void subviewsChanged() override;
    void layoutRequested() override;
    void displayRequested(UIView* subview) override;

private:
    class Surface;
    class Container;
    using Path = std::vector<std::shared_ptr<UIView>>;

    std::shared_ptr<UIView> keyReceiver() const;
    Path path(const QPointF& point); // from the view that is hit up to this one

    std::unique_ptr<ScreenStack> stack;
    std::weak_ptr<UIView> responder;
    Path touched;
    std::shared_ptr<UIView> target; // handles the touch itself
    std::shared_ptr<UIView> dragged;
    std::shared_ptr<UITapGestureRecognizer> recognizer;
    QPointF touchStart, lastPoint, speed;
    qint64 lastMove = 0;
    bool isTap = false;
    bool isLayoutQueued = false;
    QPointer<QWidget> container;
    QHash<const UIView*, QPointer<Surface>> surfaces; // they go with their container
};
