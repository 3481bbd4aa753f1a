/*
 * Keeps a tree of views in which a parent owns its subviews through shared pointers and each
 * subview points back with a raw `parent`. Most trees are mirrored by Yoga nodes that flexbox
 * reads; a parent that places its subviews itself keeps theirs out of its node. Changes to the
 * tree or to the looks end in requests for layout or display, not in immediate work. Window, tint,
 * coordinates and focus are found by walking up `parent`, so their answers depend on where the
 * view hangs at that moment.
 */
#include "Platform/UIKit/UIView.h"

#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/UIKit/UIWindow.h"

#include <yoga/Yoga.h>

static const Registered<UIView> registered;

// One configuration, made on first use and shared by the nodes of all views.
static YGConfigRef layoutConfig() {
    static const YGConfigRef config = [] {
        const auto config = YGConfigNew();
        YGConfigSetPointScaleFactor(config, 0); // sizes may be fractional
        return config;
    }();
    return config;
}

UIView::UIView() : node(YGNodeNewWithConfig(layoutConfig())) {
    // The callback below gets only the node, and finds its view through this context.
    YGNodeSetContext(node, this);
    // A new view starts out placed by its frame, so it must not take room in its parent's flex
    // flow.
    YGNodeStyleSetPositionType(node, YGPositionTypeAbsolute);
    YGNodeSetDirtiedFunc(node,
                         [](YGNodeConstRef node) { static_cast<UIView*>(YGNodeGetContext(node))->requestLayout(); });
}

UIView::~UIView() {
    // A subview that someone else still holds outlives this view and must not keep a dangling
    // `parent`.
    for (const auto& child : children) child->parent = nullptr;
    YGNodeFree(node); // also takes it out of its parent and its children out of it
}

void UIView::insertSubview(const std::shared_ptr<UIView>& view, size_t index) {
    // The last test refuses an ancestor of this view, which would close the tree into a ring that
    // the walks up `parent` never leave.
    if (!view || view.get() == this || isDescendant(view.get())) return;
    view->willMoveToSuperview(this);
    // Has to be read before `detach`, which cuts the path to the old window. The comparison
    // further down then spares the window hooks when a view only moves within one window.
    const auto* oldWindow = view->window();
    view->detach();
    // Clamped only now, because a view that was already in here has just made the list one
    // shorter. With three subviews, moving the first to index 3 leaves two, so it goes in at 2.
    index = std::min(index, children.size());
    children.insert(children.begin() + qsizetype(index), view);
    view->parent = this;
    if (!placesSubviews) {
        // Yoga does not allow a node to have both a measure function and children.
        if (YGNodeHasMeasureFunc(node))
            YGNodeSetMeasureFunc(node, nullptr); // its subviews give it its size from now on
        YGNodeInsertChild(node, view->node, index);
        view->giveWayInRow();
        view->collapseIfHidden();
    }
    view->subtreeNeedsLayout = false; // so that the request climbs
    view->setNeedsLayout();
    setNeedsLayout();
    subviewsChanged();
    view->didMoveToSuperview();
    if (view->window() != oldWindow) view->movedToWindow();
    view->setNeedsDisplay();
}

void UIView::detach() {
    if (!parent) return;
    auto& siblings = parent->children;
    // The parent's list may hold the last reference, and erasing it would destroy this view in the
    // middle of the method.
    const auto keep = shared_from_this();
    siblings.erase(std::find(siblings.begin(), siblings.end(), keep));
    // Under a parent that places its subviews itself the node was never inserted, so there is
    // nothing to take out.
    if (YGNodeGetOwner(node) == parent->node) YGNodeRemoveChild(parent->node, node);
    const auto old = std::exchange(parent, nullptr);
    old->setNeedsLayout();
    old->setNeedsDisplay();
    old->subviewsChanged();
}

void UIView::removeFromSuperview() {
    if (!parent) return;
    const auto keep = shared_from_this();
    willMoveToSuperview(nullptr);
    const bool hadWindow = window();
    // Must come before `detach`: the first responder is found through the window, which can't be
    // reached from here afterwards.
    if (hadWindow) endEditing();
    detach();
    didMoveToSuperview();
    if (hadWindow) movedToWindow();
}

bool UIView::isDescendant(const UIView* view) const {
    for (const auto* ancestor = this; ancestor; ancestor = ancestor->parent)
        if (ancestor == view) return true;
    return false;
}

// Null unless the top of the tree is a window, so a detached tree has none.
UIWindow* UIView::window() const {
    auto* top = const_cast<UIView*>(this);
    while (top->parent) top = top->parent;
    return top->asWindow();
}

UIViewController* UIView::viewController() const {
    if (!window()) return nullptr;
    for (const auto* view = this; view; view = view->parent)
        if (view->controller) return view->controller;
    return nullptr;
}

void UIView::movedToWindow() {
    didMoveToWindow();
    // A copy, since a hook may add or remove subviews while this runs; it also keeps them alive
    // until their turn.
    const auto current = children;
    for (const auto& child : current) child->movedToWindow();
}

// Searches depth first, this view before its subviews. Tags start as 0, so a search for 0 finds
// the first view that has no tag of its own.
UIView* UIView::viewWithTag(qint64 tag) {
    if (viewTag == tag) return this;
    for (const auto& child : children)
        if (auto* view = child->viewWithTag(tag)) return view;
    return nullptr;
}

void UIView::setFrame(const QRectF& frame) {
    // A list that sets the frames of its rows must not change how they are laid out inside, so the
    // switch to a fixed frame is left out for them.
    const bool placedByParent = parent && parent->placesSubviews;
    if (!placedByParent) setTranslatesAutoresizingMaskIntoConstraints(true);
    applyFrame(frame);
    if (hasOwnFrame) styleFromFrame();
}

// Moves no subview's frame: drawing shifts, and `convert` and `hitTest` take the offset into
// account.
void UIView::setBoundsOrigin(const QPointF& origin) {
    if (origin == boundsOrigin) return;
    boundsOrigin = origin;
    setNeedsDisplay();
}

void UIView::setTransform(const QTransform& transform) {
    viewTransform = transform;
    setNeedsDisplay();
}

// Transforms only scale a switch or mirror a picture in place, so they move no point of interest.
QPointF UIView::convert(const QPointF& point, const UIView* to) const {
    QPointF result = point;
    for (const auto* view = this; view && view != to; view = view->parent)
        result += view->viewFrame.topLeft() - view->boundsOrigin;
    if (!to || isDescendant(to)) return result;
    QPointF target;
    for (const auto* view = to; view; view = view->parent) target += view->viewFrame.topLeft() - view->boundsOrigin;
    return result - target;
}

void UIView::setHidden(bool hidden) {
    if (this->hidden == hidden) return;
    this->hidden = hidden;
    collapseIfHidden();
    setNeedsDisplay();
}

// Only some parents close the gap; elsewhere a hidden view keeps its room. Insertion calls this
// too, because the view may have been hidden before it had this parent.
void UIView::collapseIfHidden() {
    if (!parent || !parent->collapsesHiddenSubviews()) return;
    YGNodeStyleSetDisplay(node, hidden ? YGDisplayNone : YGDisplayFlex);
}

void UIView::setClipsToBounds(bool clips) {
    this->clips = clips;
    setNeedsDisplay();
}

UIColor UIView::tintColor() const {
    for (const auto* view = this; view; view = view->parent)
        if (view->tint) return *view->tint;
    return UIColor::systemBlue;
}

// Without a colour the view follows its superviews again.
void UIView::setTintColor(const std::optional<UIColor>& color) {
    tint = color ? std::make_unique<UIColor>(*color) : nullptr;
    setNeedsDisplay();
}

CALayer& UIView::layer() {
    if (!viewLayer) {
        viewLayer = makeLayer();
        viewLayer->view = this;
    }
    return *viewLayer;
}

std::shared_ptr<CALayer> UIView::makeLayer() { return std::make_shared<CALayer>(); }

// --- Touch and keys

UIView* UIView::hitTest(const QPointF& point) {
    // The point is in this view's own coordinates, scroll offset included. A view that fails here
    // also shuts out its subviews, even those that reach beyond its bounds.
    if (hidden || !interactive || viewAlpha < 0.01f || !pointInside(point)) return nullptr;
    // Backwards, so that of overlapping subviews the later one wins. A point (30, 80) becomes (30,
    // 220) in a subview at (0, 60) that is scrolled to (0, 200).
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        if (auto* hit = (*child)->hitTest(point - (*child)->viewFrame.topLeft() + (*child)->boundsOrigin)) return hit;
    return this;
}

void UIView::addGestureRecognizer(const std::shared_ptr<UIGestureRecognizer>& recognizer) {
    // A recogniser belongs to one view at a time. Adding it again to the same view moves it to the
    // end of the list.
    if (auto* old = recognizer->view()) old->removeGestureRecognizer(recognizer);
    recognizer->owner = shared(this);
    recognizers.push_back(recognizer);
}

void UIView::removeGestureRecognizer(const std::shared_ptr<UIGestureRecognizer>& recognizer) {
    if (std::erase(recognizers, recognizer)) recognizer->owner.reset();
}

bool UIView::becomeFirstResponder() {
    auto* window = this->window();
    return window && canBecomeFirstResponder() && window->setFirstResponder(this);
}

// Also true when this view did not have the focus. Only the first responder gets to the second
// half, so its window is there.
bool UIView::resignFirstResponder() { return !isFirstResponder() || window()->setFirstResponder(nullptr); }

bool UIView::isFirstResponder() const {
    const auto* window = this->window();
    return window && window->firstResponder() == this;
}

// False when the focus was not in this view or its subviews; the focus elsewhere stays untouched.
bool UIView::endEditing(bool) {
    auto* window = this->window();
    auto* responder = window ? window->firstResponder() : nullptr;
    return responder && responder->isDescendant(this) && responder->resignFirstResponder();
}

// --- Attributes of every view in a layout file

bool UIView::setAttribute(const QString& name, const QString& value) {
    // A colour name that is not known gives a transparent colour, not an error.
    static const auto color = [](const QString& value) { return UIColor::named(value).value_or(UIColor::clear); };
    static const Attributes<UIView> attributes{
        {"background", [](auto& view, auto& value) { view.setBackgroundColor(color(value)); }},
        {"tint", [](auto& view, auto& value) { view.setTintColor(color(value)); }},
        {"hidden", [](auto& view, auto& value) { view.setHidden(value == "true"); }},
        {"alpha", [](auto& view, auto& value) { view.setAlpha(value.toFloat()); }},
        {"clips", [](auto& view, auto& value) { view.setClipsToBounds(value == "true"); }},
        {"tag", [](auto& view, auto& value) { view.setTag(value.toLongLong()); }},
        {"touches", [](auto& view, auto& value) { view.setUserInteractionEnabled(value == "true"); }},
        {"radius", [](auto& view, auto& value) { view.layer().setCornerRadius(value.toDouble()); }},
        {"borderWidth", [](auto& view, auto& value) { view.layer().setBorderWidth(value.toDouble()); }},
        {"borderColor", [](auto& view, auto& value) { view.layer().setBorderColor(color(value)); }},
    };
    // The names above come first, then the flexbox styles. Switches count as on for exactly
    // "true", so hidden="yes" shows the view.
    return attributes.set(*this, name, value) || applyStyle(name, value);
}
