/*
 * Turns the delegate's answers into `items`, one frame for each header or row from top to bottom,
 * and makes the views for them. `arrange` builds the list anew and `appendRows` extends it, both
 * through `addItems`. Rows that size themselves start with an estimate, which `didMeasure` later
 * replaces, moving all that follows. The delegate may be gone at any call, so it is locked each
 * time, and without it the table is arranged empty.
 */
#include "Platform/UIKit/UITableView.h"

#include <QPainter>

static const Registered<UITableView> registered;
static const Registered<UITableViewCell> registeredCell;

// One less than the first row, so that counting on from a header leads to row 0.
static constexpr qsizetype headerRow = -1;

double UITableViewDelegate::heightForRowAt(UITableView& table, IndexPath) { return table.rowHeight; }

void UITableView::setDelegate(const std::shared_ptr<UITableViewDelegate>& delegate) {
    this->delegate = delegate;
    reloadData();
}

void UITableView::arrange(bool isReload) {
    const auto old = std::exchange(items, {});
    // Measured heights hold only for the width they were measured at. After a reload or with
    // another width they serve as estimates and are measured again.
    addItems({headerRow, 0}, old, !isReload && content.width() == frame().width());
}

void UITableView::appendRows(qsizetype section) {
    if (!isArranged()) return reloadData();
    while (!items.empty() && items.back().path.section > section) removeLastItem();
    // After row 19 it goes on with row 20, and after a lone header with -1 + 1 = 0. A section
    // without items starts with its header.
    const bool hasBegun = !items.empty() && items.back().path.section == section;
    addItems({hasBegun ? items.back().path.row + 1 : headerRow, section});
    setNeedsLayout();
}

void UITableView::addItems(IndexPath first, const std::vector<Item>& old, bool keepsHeights) {
    double top = items.empty() ? 0 : items.back().frame.bottom();
    const auto add = [&](IndexPath path, double height) {
        // A negative height, such as `automaticDimension`, means that the view sizes itself.
        Item item{path, {}, height < 0};
        if (item.sizesItself) {
            // Compares the item at the same place in the old list. If an earlier section has
            // grown, the places no longer match and the rows get the usual height.
            const auto* before = items.size() < old.size() ? &old[items.size()] : nullptr;
            const bool isKnown = before && before->path == path && before->sizesItself;
            height = isKnown ? before->frame.height() : usualHeight();
            item.isMeasured = isKnown && keepsHeights && before->isMeasured;
        }
        item.frame = {0, top, frame().width(), height};
        top += height;
        items.push_back(item);
    };
    const auto owner = delegate.lock();
    const auto sections = owner ? owner->numberOfSections(*this) : 0;
    for (auto section = first.section; section < sections; ++section) {
        const auto start = section == first.section ? first.row : headerRow;
        const double header = start == headerRow ? owner->heightForHeaderInSection(*this, section) : 0;
        // A header of height 0 gets no item, and so no view is asked for.
        if (header != 0) add({headerRow, section}, header);
        const auto rows = owner->numberOfRowsInSection(*this, section);
        for (auto row = std::max<qsizetype>(start, 0); row < rows; ++row)
            add({row, section}, owner->heightForRowAt(*this, {row, section}));
    }
    content = {frame().width(), top};
}

// Rows that have not been in view yet are taken to be as high as the others. Above the view they push the content up,
// so that what is in view stays there.
void UITableView::didMeasure(size_t index, double height) {
    auto& item = items[index];
    // Feeds the average behind `usualHeight`: after rows of 60 and 80, unmeasured ones count as
    // 70. Before the first it is 44.
    measuredHeight += height;
    measuredRows += 1;
    item.isMeasured = true;
    const double growth = height - item.frame.height();
    // The others take over a changed average only when some row's height differs from its
    // estimate.
    if (growth == 0) return;
    // A row above the offset that grows from 44 to 60 moves the offset by 16 as well.
    if (item.frame.top() < contentOffset().y()) shiftContent({0, growth});
    item.frame.setHeight(height);
    double top = item.frame.bottom();
    for (size_t i = index + 1; i < items.size(); ++i) {
        auto& frame = items[i].frame;
        if (items[i].sizesItself && !items[i].isMeasured) frame.setHeight(usualHeight());
        frame.moveTop(top);
        top += frame.height();
    }
    content.setHeight(top);
    setNeedsLayout();
}

std::shared_ptr<UIView> UITableView::makeView(IndexPath at) {
    const auto owner = delegate.lock();
    if (owner && at.row == headerRow) {
        // A header without a view still has its height, so an empty view fills it.
        const auto header = owner->viewForHeaderInSection(*this, at.section);
        return header ? header : std::make_shared<UIView>();
    }
    const auto cell = owner ? owner->cellForRowAt(*this, at) : nullptr;
    return cell ? cell : dequeueReusableCell<UITableViewCell>();
}

void UITableView::willDisplay(UIView& view, IndexPath at) {
    const auto owner = delegate.lock();
    // The cast relies on `makeView`, which returns a cell for every path that is not a header.
    if (owner && at.row != headerRow) owner->willDisplay(*this, static_cast<UITableViewCell&>(view), at);
}

void UITableView::didSelect(IndexPath at) {
    if (const auto owner = delegate.lock()) owner->didSelectRowAt(*this, at);
}

std::shared_ptr<UITableViewCell> UITableView::cellForRow(IndexPath at) const {
    return std::dynamic_pointer_cast<UITableViewCell>(shownView(at));
}

void UITableView::drawOverSubviews(QPainter& painter, const QRectF& bounds) {
    if (separatorStyle == SeparatorStyle::SingleLine)
        for (const auto& view : subviews()) {
            // Headers and other subviews get no line.
            const auto* cell = dynamic_cast<const UITableViewCell*>(view.get());
            if (!cell) continue;
            const auto inset = cell->separatorInset;
            painter.fillRect(QRectF(inset.left, cell->frame().bottom() - 0.5,
                                    std::max(0.0, bounds.width() - inset.left - inset.right), 0.5),
                             separatorColor.brush());
        }
    // Drawn last, so that the scroll indicators lie over the lines.
    UIScrollView::drawOverSubviews(painter, bounds);
}

bool UITableView::setAttribute(const QString& name, const QString& value) {
    static const Attributes<UITableView> attributes{
        {"rowHeight", [](auto& table, auto& value) { table.rowHeight = value.toDouble(); }},
        {"separators",
         [](auto& table, auto& value) {
             table.separatorStyle = value == "true" ? SeparatorStyle::SingleLine : SeparatorStyle::None;
         }},
    };
    return attributes.set(*this, name, value) || ListView::setAttribute(name, value);
}
