#pragma once

#include "Platform/Foundation/NSObject.h"
#include "Platform/UIKit/Outlet.h"
#include "Platform/UIKit/UIColor.h"

#include <QHash>
#include <QPointF>
#include <QRectF>
#include <QTransform>
#include <QVariant>
#include <vector>

class CALayer;
class NSLayoutConstraint;
class QInputMethodEvent;
class QKeyEvent;
class QPainter;
class UIGestureRecognizer;
class UIViewController;
class UIWindow;
struct YGNode;

struct UIEdgeInsets {
    double top = 0, left = 0, bottom = 0, right = 0;
    QRectF inside(const QRectF& rect) const { return rect.adjusted(left, top, -right, -bottom); }
    bool operator==(const UIEdgeInsets&) const = default;
};

// A node of the tree that is laid out by flexbox, painted with QPainter and touched. A parent owns its subviews.
class UIView : public NSObject, public OutletOwner {
public:
    UIView();
    explicit UIView(const QRectF& frame) : UIView() { setFrame(frame); }
    ~UIView() override;

    // Runs once, when a layout file has been loaded, its outlets are filled and everything has a size.
    virtual void awakeFromNib() {}

    // --- Tree
    UIView* superview() const { return parent; }
    const std::vector<std::shared_ptr<UIView>>& subviews() const { return children; }
    void addSubview(const std::shared_ptr<UIView>& view) { insertSubview(view, children.size()); }
    void insertSubview(const std::shared_ptr<UIView>& view, size_t index);
    virtual void removeFromSuperview();
    bool isDescendant(const UIView* view) const;
    UIWindow* window() const;
    // The controller that holds this view, as long as it is on the screen.
    UIViewController* viewController() const;
    virtual void willMoveToSuperview(UIView*) {}
    virtual void didMoveToSuperview() {} // also on removal, then without a superview
    virtual void didMoveToWindow() {}
    qint64 tag() const { return viewTag; }
    void setTag(qint64 tag) { viewTag = tag; }
    UIView* viewWithTag(qint64 tag);

    // --- Place
    const QRectF& frame() const { return viewFrame; }
    void setFrame(const QRectF& frame);
    QRectF bounds() const { return {boundsOrigin, viewFrame.size()}; }
    void setBoundsOrigin(const QPointF& origin); // where a scroll view has got to
    QPointF center() const { return viewFrame.center(); }
    const QTransform& transform() const { return viewTransform; }
    void setTransform(const QTransform& transform);
    QPointF convert(const QPointF& point, const UIView* to) const; // to the window's top when there is no view
    QRectF convert(const QRectF& rect, const UIView* to) const { return {convert(rect.topLeft(), to), rect.size()}; }

    // --- Layout: styles are those of flexbox, by the names of the layout files ("width", "gap", "alignSelf" ...)
    void setStyle(const QString& name, const QString& value);
    void setStyle(const QString& name, double points);
    std::optional<double> style(const QString& attribute) const; // a size or distance, if set in points
    UIEdgeInsets padding() const;                                // as it was laid out
    void fillSuperview(const UIEdgeInsets& insets = {});
    void setWidth(double width) { setStyle("width", width); }
    void setHeight(double height) { setStyle("height", height); }
    // Off: laid out by its styles. On, as for every view made in code: stays where `frame` puts it.
    void setTranslatesAutoresizingMaskIntoConstraints(bool translates);
    std::shared_ptr<NSLayoutConstraint> constraint(const QString& attribute); // made when there is none yet
    void setNeedsLayout();
    void layoutIfNeeded();
    bool isLayoutPending() const { return subtreeNeedsLayout; } // of this view or anything in it
    virtual void layoutSubviews() {}
    // The size of the content alone. A view that has one calls `useIntrinsicSize` when it is made.
    virtual QSizeF sizeThatFits(const QSizeF& available);
    // Where a row with align="baseline" puts its views level, from the top of a view of that size.
    virtual double baseline(const QSizeF& size) { return size.height(); }
    // The size that layout gives this view and all in it within that room; a negative length means any.
    QSizeF systemLayoutSizeFitting(const QSizeF& available);
    // Lays a view that has no parent yet, or one that places its subviews, out at that size; a height of 0 is the
    // content's.
    void layoutAtSize(QSizeF size);

    // --- Looks
    bool isHidden() const { return hidden; }
    void setHidden(bool hidden);
    float alpha() const { return viewAlpha; }
    void setAlpha(float alpha);
    const UIColor& backgroundColor() const { return background; }
    void setBackgroundColor(const UIColor& color);
    UIColor tintColor() const; // the superview's, unless set
    void setTintColor(const std::optional<UIColor>& color);
    bool clipsToBounds() const { return clips; }
    void setClipsToBounds(bool clips);
    CALayer& layer();
    virtual void draw(QPainter&, const QRectF& /* bounds */) {}
    void setNeedsDisplay();
    // Paints this view and its subviews with the origin at its top left corner.
    void render(QPainter& painter);
    QImage image(double scale = 1); // null for an empty size

    // --- Touch and keys
    bool isUserInteractionEnabled() const { return interactive; }
    void setUserInteractionEnabled(bool enabled) { interactive = enabled; }
    virtual UIView* hitTest(const QPointF& point);
    virtual bool pointInside(const QPointF& point) const { return bounds().contains(point); }
    const std::vector<std::shared_ptr<UIGestureRecognizer>>& gestureRecognizers() const { return recognizers; }
    void addGestureRecognizer(const std::shared_ptr<UIGestureRecognizer>& recognizer);
    void removeGestureRecognizer(const std::shared_ptr<UIGestureRecognizer>& recognizer);

    // A view that handles touches itself (a control, a text input, a row) gets them from the window; the others don't.
    virtual bool handlesTouches() const { return false; }
    virtual bool isTextInput() const { return false; }
    virtual void touchesBegan(const QPointF&) {}
    virtual void touchesMoved(const QPointF&) {}
    virtual void touchesEnded(const QPointF&) {}
    virtual void touchesCancelled() {}
    // A view that can be dragged that way takes the touch over from what lies in it.
    virtual bool canDrag(const QPointF& /* distance */) const { return false; }
    virtual void dragBegan() {}
    virtual void dragMoved(const QPointF& /* distance since it began */) {}
    virtual void dragEnded(const QPointF& /* points per second */) {}
    virtual bool scrolledByWheel(const QPointF& /* distance */) { return false; }
    virtual bool stopMoving() { return false; } // a moving list stops under the finger, which then does nothing else

    virtual bool canBecomeFirstResponder() const { return false; }
    virtual bool becomeFirstResponder();
    virtual bool resignFirstResponder();
    bool isFirstResponder() const;
    bool endEditing(bool force = true);
    virtual void didBecomeFirstResponder() {}
    virtual void didResignFirstResponder() {}
    virtual bool keyPressed(const QKeyEvent&) { return false; }
    virtual void inputMethod(const QInputMethodEvent&) {}
    virtual QVariant inputMethodQuery(Qt::InputMethodQuery) const { return {}; }

    // --- Animation: inside `block` model values change at once, and only the drawing follows over `duration` seconds.
    static void animate(double duration, const std::function<void()>& block,
                        std::function<void(bool)> completion = nullptr, double delay = 0);
    // Called while something is drawn that moves by itself: the next frame follows soon, for as long as it shows.
    static void requestNextFrame();

    // --- For the layout loader and for subclasses
    virtual bool setAttribute(const QString& name, const QString& value); // false: unknown
    virtual void addLoadedSubview(const std::shared_ptr<UIView>& view) { addSubview(view); }
    UIViewController* controller = nullptr; // set by the controller whose root view this is

protected:
    static bool takeFrameRequest(); // whether what has just been drawn goes on moving
    void useIntrinsicSize();
    void invalidateIntrinsicContentSize();
    // A view that places its subviews itself (a list) says so when it is made, and sets their frames.
    void placeSubviewsMyself() { placesSubviews = true; }
    // From now on `layoutSubviews` also runs when something in the subviews has changed.
    void followSubviews() { followsSubviews = true; }
    QSizeF sizeOfSubviews() const; // how far they reach from the top left corner, with the padding around them
    virtual void drawOverSubviews(QPainter&, const QRectF& /* bounds */) {}
    virtual std::shared_ptr<CALayer> makeLayer();
    virtual UIWindow* asWindow() { return nullptr; }
    virtual void subviewsChanged() {}
    virtual void layoutRequested() {}         // to the top view of a tree
    virtual void displayRequested(UIView*) {} // likewise, with the subview in which something changed
    virtual bool collapsesHiddenSubviews() const { return false; }

private:
    friend class UIWindow;
    struct Animations;

    void detach();
    void collapseIfHidden();
    bool applyStyle(const QString& name, const QString& value);
    void styleFromFrame();
    void giveWayInRow();
    void movedToWindow();
    void requestLayout();
    void layoutTree();
    void layoutOnce();
    void takeFrames();
    void runLayoutHooks();
    void applyFrame(const QRectF& frame);
    void paint(QPainter& painter);
    void paintInFrame(QPainter& painter);
    Animations& recordAnimation();
    QRectF drawnFrame() const; // with the way that it still has to go
    QRectF extent() const;     // all that it and its subviews can paint on, from its top left corner

    static constexpr double shadowMargin = 32; // how far a view may paint around itself

    UIView* parent = nullptr;
    std::vector<std::shared_ptr<UIView>> children;
    YGNode* node = nullptr;
    QRectF viewFrame;
    QPointF boundsOrigin;
    std::optional<double> centerX, centerY; // distances from the middle of the superview
    UIColor background;
    std::unique_ptr<UIColor> tint;
    std::shared_ptr<CALayer> viewLayer;
    std::shared_ptr<Animations> animations;
    std::vector<std::shared_ptr<NSLayoutConstraint>> ownConstraints;
    std::vector<std::shared_ptr<UIGestureRecognizer>> recognizers;
    QTransform viewTransform;
    qint64 viewTag = 0;
    float viewAlpha = 1;
    bool hidden = false;
    bool clips = false;
    bool interactive = true;
    bool placesSubviews = false;
    bool followsSubviews = false;
    bool hasIntrinsicSize = false;
    bool hasOwnFrame = true; // placed by `frame`, until it gets styles
    bool needsLayout = true;
    bool subtreeNeedsLayout = true;
};

// The attributes that a view class adds to those of its base:
//     static const Attributes<UILabel> attributes{{"text", [](auto& label, auto& value) { label.setText(value); }}};
//     return attributes.set(*this, name, value) || UIView::setAttribute(name, value);
template <class View> class Attributes {
public:
    using Setter = void (*)(View&, const QString&);

    Attributes(std::initializer_list<std::pair<QString, Setter>> setters) : setters(setters) {}

    bool set(View& view, const QString& name, const QString& value) const {
        const auto setter = setters.value(name);
        if (setter) setter(view, value);
        return setter;
    }

private:
    QHash<QString, Setter> setters;
};
