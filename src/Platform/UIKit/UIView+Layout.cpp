/*
 * Turns layout attributes into styles of Yoga nodes, and Yoga's results back into frames of views.
 * A change marks the view and its ancestors up to the root; layoutTree then repeats passes, each
 * of which computes the nodes, copies the frames down and runs the layout hooks. A view either
 * keeps its own frame, written into its node as an absolute position and size, or is placed by its
 * styles; setStyle switches it to the latter. A child whose node does not belong to its parent's
 * node is computed as a tree of its own. Views with an intrinsic size are asked for it by Yoga in
 * the middle of a computation.
 */
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIView.h"
#include "Platform/UIKit/UIViewController.h"

#include <yoga/Yoga.h>

namespace {

// A length of a layout file: points, a share of the parent ("50%"), or "auto".
struct Length {
    enum Kind { Points, Percent, Auto, Bad } kind;
    float value = 0;

    // "50%" gives 50 and Percent, "12" gives 12 and Points, and "12pt" can't be read and gives
    // Bad. "auto" keeps the value 0.
    explicit Length(const QString& text) : kind(Auto) {
        if (text == "auto") return;
        bool ok = false;
        const bool percent = text.endsWith('%');
        // The flag counts as 1 or 0 characters to cut off.
        value = QStringView(text).chopped(percent).toFloat(&ok);
        kind = !ok ? Bad : percent ? Percent : Points;
    }
    explicit Length(double points) : kind(Points), value(float(points)) {}
    // Undefined clears a style in Yoga. So "auto" for a width leaves it unset, which giveWayInRow
    // tests for.
    float points() const { return kind == Points ? value : YGUndefined; }
};

using SetLength = void (*)(YGNodeRef, const Length&);

template <auto inPoints, auto inPercent> void setSize(YGNodeRef node, const Length& length) {
    length.kind == Length::Percent ? inPercent(node, length.value) : inPoints(node, length.points());
}

template <YGEdge edge> void setPosition(YGNodeRef node, const Length& length) {
    if (length.kind == Length::Percent)
        YGNodeStyleSetPositionPercent(node, edge, length.value);
    else
        YGNodeStyleSetPosition(node, edge, length.points());
}
template <YGEdge edge> void setMargin(YGNodeRef node, const Length& length) {
    if (length.kind == Length::Auto)
        YGNodeStyleSetMarginAuto(node, edge);
    else
        YGNodeStyleSetMargin(node, edge, length.value);
}
template <YGEdge edge> void setPadding(YGNodeRef node, const Length& length) {
    YGNodeStyleSetPadding(node, edge, length.points());
}
template <YGGutter gutter> void setGap(YGNodeRef node, const Length& length) {
    YGNodeStyleSetGap(node, gutter, length.points());
}

// The setters for attributes that take a length. A name that isn't here yields a null pointer, by
// which callers know to try something else.
const QHash<QString, SetLength>& lengths() {
    static const QHash<QString, SetLength> lengths{
        {"width", setSize<YGNodeStyleSetWidth, YGNodeStyleSetWidthPercent>},
        {"height", setSize<YGNodeStyleSetHeight, YGNodeStyleSetHeightPercent>},
        {"minWidth", setSize<YGNodeStyleSetMinWidth, YGNodeStyleSetMinWidthPercent>},
        {"maxWidth", setSize<YGNodeStyleSetMaxWidth, YGNodeStyleSetMaxWidthPercent>},
        {"minHeight", setSize<YGNodeStyleSetMinHeight, YGNodeStyleSetMinHeightPercent>},
        {"maxHeight", setSize<YGNodeStyleSetMaxHeight, YGNodeStyleSetMaxHeightPercent>},
        {"left", setPosition<YGEdgeLeft>},
        {"top", setPosition<YGEdgeTop>},
        {"right", setPosition<YGEdgeRight>},
        {"bottom", setPosition<YGEdgeBottom>},
        {"margin", setMargin<YGEdgeAll>},
        {"marginLeft", setMargin<YGEdgeLeft>},
        {"marginTop", setMargin<YGEdgeTop>},
        {"marginRight", setMargin<YGEdgeRight>},
        {"marginBottom", setMargin<YGEdgeBottom>},
        {"marginHorizontal", setMargin<YGEdgeHorizontal>},
        {"marginVertical", setMargin<YGEdgeVertical>},
        {"padding", setPadding<YGEdgeAll>},
        {"paddingLeft", setPadding<YGEdgeLeft>},
        {"paddingTop", setPadding<YGEdgeTop>},
        {"paddingRight", setPadding<YGEdgeRight>},
        {"paddingBottom", setPadding<YGEdgeBottom>},
        {"paddingHorizontal", setPadding<YGEdgeHorizontal>},
        {"paddingVertical", setPadding<YGEdgeVertical>},
        {"gap", setGap<YGGutterAll>},
        {"rowGap", setGap<YGGutterRow>},
        {"columnGap", setGap<YGGutterColumn>},
        {"grow", [](auto node, auto& length) { YGNodeStyleSetFlexGrow(node, length.value); }},
        {"shrink", [](auto node, auto& length) { YGNodeStyleSetFlexShrink(node, length.value); }},
        {"basis", [](auto node, auto& length) { YGNodeStyleSetFlexBasis(node, length.points()); }},
        // An equal share of the room that is left, whatever the content.
        {"flex",
         [](auto node, auto& length) {
             // With a basis of 0 the content doesn't count: flex 1 and flex 2 share 300 free
             // points as 100 and 200.
             YGNodeStyleSetFlexGrow(node, length.value);
             YGNodeStyleSetFlexShrink(node, 1);
             YGNodeStyleSetFlexBasis(node, 0);
         }},
        {"aspectRatio", [](auto node, auto& length) { YGNodeStyleSetAspectRatio(node, length.points()); }},
    };
    return lengths;
}

const QHash<QString, YGAlign> aligns{{"auto", YGAlignAuto},
                                     {"start", YGAlignFlexStart},
                                     {"center", YGAlignCenter},
                                     {"end", YGAlignFlexEnd},
                                     {"stretch", YGAlignStretch},
                                     {"baseline", YGAlignBaseline},
                                     {"spaceBetween", YGAlignSpaceBetween},
                                     {"spaceAround", YGAlignSpaceAround}};
const QHash<QString, YGJustify> justifies{{"start", YGJustifyFlexStart},
                                          {"center", YGJustifyCenter},
                                          {"end", YGJustifyFlexEnd},
                                          {"spaceBetween", YGJustifySpaceBetween},
                                          {"spaceAround", YGJustifySpaceAround},
                                          {"spaceEvenly", YGJustifySpaceEvenly}};
const QHash<QString, YGFlexDirection> directions{{"row", YGFlexDirectionRow}, {"column", YGFlexDirectionColumn}};
const QHash<QString, YGWrap> wraps{{"true", YGWrapWrap}, {"false", YGWrapNoWrap}};
const QHash<QString, YGPositionType> positions{{"absolute", YGPositionTypeAbsolute},
                                               {"relative", YGPositionTypeRelative}};
const QHash<QString, YGOverflow> overflows{{"scroll", YGOverflowScroll}, {"visible", YGOverflowVisible}};

// An unknown word returns false and leaves the style as it was.
template <class Value, void (*set)(YGNodeRef, Value)>
bool setWord(YGNodeRef node, const QHash<QString, Value>& words, const QString& word) {
    const auto found = words.find(word);
    if (found != words.end()) set(node, *found);
    return found != words.end();
}

// False for an unknown name or a value that can't be read; the node is then unchanged.
bool setNodeStyle(YGNodeRef node, const QString& name, const QString& value) {
    if (const auto set = lengths().value(name)) {
        const Length length(value);
        if (length.kind != Length::Bad) set(node, length);
        return length.kind != Length::Bad;
    }
    if (name == "direction") return setWord<YGFlexDirection, YGNodeStyleSetFlexDirection>(node, directions, value);
    if (name == "justify") return setWord<YGJustify, YGNodeStyleSetJustifyContent>(node, justifies, value);
    if (name == "align") return setWord<YGAlign, YGNodeStyleSetAlignItems>(node, aligns, value);
    if (name == "alignSelf") return setWord<YGAlign, YGNodeStyleSetAlignSelf>(node, aligns, value);
    if (name == "alignContent") return setWord<YGAlign, YGNodeStyleSetAlignContent>(node, aligns, value);
    if (name == "wrap") return setWord<YGWrap, YGNodeStyleSetFlexWrap>(node, wraps, value);
    if (name == "position") return setWord<YGPositionType, YGNodeStyleSetPositionType>(node, positions, value);
    if (name == "overflow") return setWord<YGOverflow, YGNodeStyleSetOverflow>(node, overflows, value);
    return false;
}

// Percentages, auto and unset values have no length in points.
std::optional<double> points(const YGValue& value) {
    return value.unit == YGUnitPoint ? std::optional<double>(value.value) : std::nullopt;
}

// Ends the passes of layoutTree even if hooks ask for layout every time.
constexpr int mostPasses = 12;

}

// A distance to an edge is an inset for a view that lies over its parent, and a margin for one in its flow.
static QString styleName(YGNodeRef node, const QString& attribute) {
    static const QHash<QString, std::pair<QString, QString>> edges{{"leading", {"left", "marginLeft"}},
                                                                   {"trailing", {"right", "marginRight"}},
                                                                   {"top", {"top", "marginTop"}},
                                                                   {"bottom", {"bottom", "marginBottom"}}};
    const auto edge = edges.find(attribute);
    if (edge == edges.end()) return attribute;
    // Decided by the position type at this moment, so position must be set before the edges: a
    // "leading" of 16 given to a view in the flow stays a left margin if the view is made absolute
    // later.
    return YGNodeStyleGetPositionType(node) == YGPositionTypeAbsolute ? edge->first : edge->second;
}

bool UIView::applyStyle(const QString& name, const QString& value) {
    // Yoga has no such style. The offset from the middle is kept in the view and applied by
    // takeFrames, and the view leaves the flow so that it takes no room there.
    if (name == "centerX" || name == "centerY") {
        bool ok = false;
        (name == "centerX" ? centerX : centerY) = value.toDouble(&ok);
        YGNodeStyleSetPositionType(node, YGPositionTypeAbsolute);
        requestLayout();
        return ok;
    }
    if (!setNodeStyle(node, styleName(node, name), value)) return false;
    // Whether the view may shrink in a row depends on its having a width.
    if (name == "width" || name == "basis") giveWayInRow();
    return true;
}

void UIView::setStyle(const QString& name, const QString& value) {
    // Comes first, because the switch clears left, top, width and height and would wipe out a
    // value just set.
    setTranslatesAutoresizingMaskIntoConstraints(false);
    const bool known = applyStyle(name, value);
    // Stops a debug build at a misspelt name or value; where asserts are off, the style is just
    // not set.
    Q_ASSERT_X(known, "UIView::setStyle", qPrintable(name + "=" + value));
}

void UIView::setStyle(const QString& name, double points) {
    setTranslatesAutoresizingMaskIntoConstraints(false);
    const auto set = lengths().value(styleName(node, name));
    if (!set) return setStyle(name, QString::number(points, 'g', 12)); // a distance from the middle
    set(node, Length(points));
    if (name == "width" || name == "basis") giveWayInRow();
}

// The counterpart of setStyle for numbers: edges are read from the inset or the margin by the same
// rule as in styleName. Null if the style isn't in points.
std::optional<double> UIView::style(const QString& attribute) const {
    if (attribute == "width") return points(YGNodeStyleGetWidth(node));
    if (attribute == "height") return points(YGNodeStyleGetHeight(node));
    if (attribute == "centerX") return centerX;
    if (attribute == "centerY") return centerY;
    static const QHash<QString, YGEdge> edges{
        {"leading", YGEdgeLeft}, {"trailing", YGEdgeRight}, {"top", YGEdgeTop}, {"bottom", YGEdgeBottom}};
    const auto edge = edges.find(attribute);
    if (edge == edges.end()) return std::nullopt;
    const bool absolute = YGNodeStyleGetPositionType(node) == YGPositionTypeAbsolute;
    return points(absolute ? YGNodeStyleGetPosition(node, *edge) : YGNodeStyleGetMargin(node, *edge));
}

// Turning it on freezes the current frame into styles. Turning it off puts the view into its
// parent's flow and clears what styleFromFrame wrote, so that content and siblings decide its
// place. Without a change nothing is touched, which lets setStyle call this every time.
void UIView::setTranslatesAutoresizingMaskIntoConstraints(bool translates) {
    if (hasOwnFrame == translates) return;
    hasOwnFrame = translates;
    if (translates) return styleFromFrame();
    YGNodeStyleSetPositionType(node, YGPositionTypeRelative);
    for (const char* name : {"left", "top", "width", "height"}) setNodeStyle(node, name, "auto");
    giveWayInRow();
}

// Written as an absolute position and size, the frame comes out of Yoga's computation as it went
// in. It must be repeated when viewFrame changes, or the next pass brings back the old one.
void UIView::styleFromFrame() {
    YGNodeStyleSetPositionType(node, YGPositionTypeAbsolute);
    YGNodeStyleSetPosition(node, YGEdgeLeft, float(viewFrame.x()));
    YGNodeStyleSetPosition(node, YGEdgeTop, float(viewFrame.y()));
    YGNodeStyleSetWidth(node, float(viewFrame.width()));
    YGNodeStyleSetHeight(node, float(viewFrame.height()));
}

// In a row, what has no width of its own gives way, so that a long text wraps instead of pushing its siblings out.
void UIView::giveWayInRow() {
    if (!parent || YGNodeStyleGetFlexDirection(parent->node) != YGFlexDirectionRow) return;
    // A scrolling row may be wider than its view, so nothing in it has to give way.
    if (YGNodeStyleGetOverflow(parent->node) == YGOverflowScroll) return;
    // In a row of 300, an icon with a width of 40 keeps it, and a text that wants 400 shrinks to
    // 260. A shrink factor other than 0 on a view without a width is left alone.
    if (YGNodeStyleGetWidth(node).unit != YGUnitUndefined)
        YGNodeStyleSetFlexShrink(node, 0);
    else if (YGNodeStyleGetFlexShrink(node) == 0)
        YGNodeStyleSetFlexShrink(node, 1);
}

// Taken from the last computed layout, not from the styles, so it is only as recent as the last
// computation.
UIEdgeInsets UIView::padding() const {
    const auto side = [&](YGEdge edge) { return double(YGNodeLayoutGetPadding(node, edge)); };
    return {side(YGEdgeTop), side(YGEdgeLeft), side(YGEdgeBottom), side(YGEdgeRight)};
}

void UIView::fillSuperview(const UIEdgeInsets& insets) {
    setStyle("position", "absolute");
    // Width and height must be unset for the opposite insets to stretch the view; a fixed width
    // would win over the right inset.
    setStyle("width", "auto");
    setStyle("height", "auto");
    setStyle("left", insets.left);
    setStyle("top", insets.top);
    setStyle("right", insets.right);
    setStyle("bottom", insets.bottom);
}

// One constraint for each attribute, made on first use and kept by the view, so later calls return
// the same object.
std::shared_ptr<NSLayoutConstraint> UIView::constraint(const QString& attribute) {
    for (const auto& constraint : ownConstraints)
        if (constraint->firstAttribute() == attribute) return constraint;
    return ownConstraints.emplace_back(std::make_shared<NSLayoutConstraint>(this, attribute));
}

// Yoga calls these functions only with the node, so the view is found through the node's context.
// A node with a measure function can't have child nodes in Yoga.
void UIView::useIntrinsicSize() {
    hasIntrinsicSize = true;
    YGNodeSetBaselineFunc(node, [](YGNodeConstRef node, float width, float height) {
        return float(static_cast<UIView*>(YGNodeGetContext(node))->baseline({width, height}));
    });
    YGNodeSetMeasureFunc(node,
                         [](YGNodeConstRef node, float width, YGMeasureMode widthMode, float height,
                            YGMeasureMode heightMode) -> YGSize {
                             auto* view = static_cast<UIView*>(YGNodeGetContext(node));
                             const auto size =
                                 view->sizeThatFits({widthMode == YGMeasureModeUndefined ? YGUndefined : width,
                                                     heightMode == YGMeasureModeUndefined ? YGUndefined : height});
                             // A view that wants 130 where 100 is at hand gets 100 if that is
                             // exact or the most, and 130 if there is no limit.
                             const auto fit = [](double length, float room, YGMeasureMode mode) {
                                 return mode == YGMeasureModeExactly  ? room
                                        : mode == YGMeasureModeAtMost ? std::min(float(length), room)
                                                                      : float(length);
                             };
                             return {fit(size.width(), width, widthMode), fit(size.height(), height, heightMode)};
                         });
}

void UIView::invalidateIntrinsicContentSize() {
    // Yoga keeps measured sizes until the node is dirty, and allows marking by hand only for nodes
    // with a measure function.
    if (YGNodeHasMeasureFunc(node)) YGNodeMarkDirty(node);
    requestLayout();
}

QSizeF UIView::sizeThatFits(const QSizeF& available) { return systemLayoutSizeFitting(available); }

// The size the content wants in the given room; a negative length means no limit. This runs a full
// computation on the node but leaves viewFrame alone.
QSizeF UIView::systemLayoutSizeFitting(const QSizeF& available) {
    const auto room = [](double length) { return length < 0 ? YGUndefined : float(length); };
    // The node holds the view's frame as a fixed size, which would just come back as the answer.
    // It is restored below.
    if (hasOwnFrame) {
        YGNodeStyleSetWidth(node, YGUndefined);
        YGNodeStyleSetHeight(node, YGUndefined);
    }
    YGNodeCalculateLayout(node, room(available.width()), room(available.height()), YGDirectionLTR);
    const QSizeF size(YGNodeLayoutGetWidth(node), YGNodeLayoutGetHeight(node));
    // The real layout comes later, at the real size: forget this one.
    const float grow = YGNodeStyleGetFlexGrow(node);
    // Yoga marks a node dirty only when a style really changes, so the factor goes up by one and
    // back: the style ends as it was, but the cached result is dropped.
    YGNodeStyleSetFlexGrow(node, grow + 1);
    YGNodeStyleSetFlexGrow(node, grow);
    if (hasOwnFrame) styleFromFrame();
    return size;
}

void UIView::layoutAtSize(QSizeF size) {
    // A height of 0 or less asks for the height of the content at this width.
    if (size.height() <= 0) size.setHeight(systemLayoutSizeFitting({size.width(), -1}).height());
    applyFrame({viewFrame.topLeft(), size});
    // The node must follow the new frame before the pass computes with it.
    if (hasOwnFrame) styleFromFrame();
    layoutTree();
}

// Asks for this view's own layoutSubviews as well; requestLayout alone asks only for a pass.
void UIView::setNeedsLayout() {
    needsLayout = true;
    requestLayout();
}

// A marked view has marked ancestors, so the climb can stop at the first mark. The root is
// therefore notified once, however many views ask before the next pass.
void UIView::requestLayout() {
    UIView* view = this;
    for (; !view->subtreeNeedsLayout; view = view->parent) {
        view->subtreeNeedsLayout = true;
        if (!view->parent) return view->layoutRequested();
    }
}

void UIView::layoutIfNeeded() {
    // Starts at the root, since a view's frame depends on its ancestors.
    UIView* top = this;
    while (top->parent) top = top->parent;
    top->layoutTree();
}

// Hooks change texts, sizes and subviews during a pass, so it repeats until nothing changes.
void UIView::layoutTree() {
    // A hook may drop the last other reference to this view. The view must already be owned by a
    // shared_ptr.
    const auto keep = shared_from_this();
    for (int pass = 0; pass < mostPasses && subtreeNeedsLayout; ++pass) layoutOnce();
}

// One pass: compute, copy the frames, run the hooks. A view that places its subviews itself skips
// Yoga and gets only the hooks.
void UIView::layoutOnce() {
    if (!placesSubviews) {
        // A side of 0 counts as not known yet and is left to the content.
        const auto room = [](double length) { return length > 0 ? float(length) : YGUndefined; };
        YGNodeCalculateLayout(node, room(viewFrame.width()), room(viewFrame.height()), YGDirectionLTR);
        // A view without any size or frame of its own takes the computed one, before its children
        // are placed in it.
        if (viewFrame.isEmpty() && !hasOwnFrame)
            applyFrame({viewFrame.topLeft(), QSizeF(YGNodeLayoutGetWidth(node), YGNodeLayoutGetHeight(node))});
        takeFrames();
    }
    runLayoutHooks();
}

void UIView::takeFrames() {
    // Yoga raises this flag on nodes it has laid out, and it is up to us to lower it. Branches it
    // did not touch are skipped.
    if (!YGNodeGetHasNewLayout(node)) return;
    YGNodeSetHasNewLayout(node, false);
    for (const auto& child : children) {
        // Such a child is laid out as its own tree in runLayoutHooks.
        if (YGNodeGetOwner(child->node) != node) continue;
        QRectF frame(YGNodeLayoutGetLeft(child->node), YGNodeLayoutGetTop(child->node),
                     YGNodeLayoutGetWidth(child->node), YGNodeLayoutGetHeight(child->node));
        // In a parent of 320, a child of 100 with an offset of 10 starts at 110 + 10 = 120.
        if (child->centerX) frame.moveLeft((viewFrame.width() - frame.width()) / 2 + *child->centerX);
        if (child->centerY) frame.moveTop((viewFrame.height() - frame.height()) / 2 + *child->centerY);
        // The child's frame must be set before its own children are placed, as their centring
        // reads it.
        child->applyFrame(frame);
        child->takeFrames();
    }
}

void UIView::runLayoutHooks() {
    // Cleared before the hooks run, so that a request made by one of them marks the path again and
    // leads to another pass.
    subtreeNeedsLayout = false;
    if (controller) controller->viewWillLayoutSubviews();
    // The flag is lowered before the call, so layoutSubviews can ask for another round. A view
    // that follows its subviews is called in every pass that reaches it.
    if (std::exchange(needsLayout, false) || followsSubviews) layoutSubviews();
    if (controller) controller->viewDidLayoutSubviews();
    const auto current = children; // hooks may add and remove
    for (const auto& child : current) {
        // Skips branches with nothing to do, and children that a hook has removed or moved to
        // another view since the copy was made.
        if (!child->subtreeNeedsLayout || child->parent != this) continue;
        if (YGNodeGetOwner(child->node) == node)
            child->runLayoutHooks();
        else
            child->layoutOnce(); // what its hooks change may change its place here: the next pass will see
    }
}

// The far corner of the subviews, from their current frames. In the flow, a child's margin and
// this view's padding are added: a bottom of 200 with a margin of 8 and a padding of 16 makes 224.
// An absolute child counts by its frame alone. Without subviews the result is QSizeF's default of
// -1 by -1.
QSizeF UIView::sizeOfSubviews() const {
    QSizeF size;
    for (const auto& child : children) {
        const bool flows = YGNodeStyleGetPositionType(child->node) != YGPositionTypeAbsolute;
        const auto after = [&](YGEdge edge) {
            return flows ? YGNodeLayoutGetMargin(child->node, edge) + YGNodeLayoutGetPadding(node, edge) : 0;
        };
        size = size.expandedTo(
            {child->viewFrame.right() + after(YGEdgeRight), child->viewFrame.bottom() + after(YGEdgeBottom)});
    }
    return size;
}
