/*
 * Shows the items that meet the bounds and uses cells again for others. `reloadData` only marks
 * the list stale; the next layout pass arranges the items, gives back views that have left, and
 * fills and measures those that came in. `isBusy` keeps calls made by cells or subclasses
 * meanwhile from starting a second pass, and a reload asked for in that time gets a pass of its
 * own. A scroll target lasts over several passes until its offset settles.
 */
#include "Platform/UIKit/ListView.h"

void ListView::reloadData() {
    isStale = true;
    setNeedsLayout();
}

void ListView::fitContent() {
    // Starts at 0, so the first pass that finds content reports its height.
    fittedHeight = 0;
    useIntrinsicSize();
}

QSizeF ListView::contentSize() {
    arrangeIfNeeded();
    return content;
}

void ListView::arrangeIfNeeded() {
    if (isBusy || (!isStale && arrangedSize == frame().size())) return;
    isBusy = true;
    // Cleared before `arrange`, so that a reload asked for during it is not lost.
    const bool isReload = std::exchange(isStale, false);
    if (isReload) {
        for (const auto& [path, view] : std::exchange(shown, {})) giveBack(view);
        // A reload drops the selection, as rows may have moved; a mere change of size keeps it.
        selected.reset();
    }
    arrangedSize = frame().size();
    arrange(isReload);
    giveBackLent();
    isBusy = false;
}

void ListView::layoutSubviews() {
    if (isBusy) return;
    arrangeIfNeeded();
    UIScrollView::layoutSubviews();
    isBusy = true;
    sortOut();
    showItems();
    isBusy = false;
    approachTarget();
    // Reported only when it differs, or each pass would cause the next.
    if (fittedHeight && *fittedHeight != content.height()) {
        fittedHeight = content.height();
        invalidateIntrinsicContentSize();
    }
    if (isStale) setNeedsLayout();
}

size_t ListView::firstInView() const {
    if (!isStacked()) return 0;
    // The binary search needs stacked items in order from top to bottom. With rows 44 high and the
    // top at 100, the bottoms 44 and 88 lie above, so it starts at index 2. An item that ends
    // exactly at the top is out of view.
    const auto isAbove = [top = bounds().top()](const Item& item) { return item.frame.bottom() <= top; };
    return size_t(std::ranges::partition_point(items, isAbove) - items.begin());
}

bool ListView::mayBeInView(size_t item) const {
    return item < items.size() && (!isStacked() || items[item].frame.top() < bounds().bottom());
}

// What has left the view is there for what comes in.
void ListView::sortOut() {
    auto old = std::exchange(shown, {});
    // Moves entries over without touching their views; an item not shown before yields an empty
    // node, which inserts nothing.
    for (size_t i = firstInView(); mayBeInView(i); ++i)
        if (items[i].frame.intersects(bounds())) shown.insert(old.extract(items[i].path));
    for (const auto& [path, view] : old) giveBack(view);
}

void ListView::showItems() {
    // Stops as soon as filling a cell asks for a reload, since the items are then out of date.
    for (size_t i = firstInView(); mayBeInView(i) && !isStale; ++i) {
        const auto path = items[i].path;
        if (!items[i].frame.intersects(bounds())) continue;
        auto& view = shown[path];
        const bool isNew = !view;
        if (isNew) {
            view = fill(path);
            // A cell used again may still be a subview, as unused ones are taken out only after
            // this loop.
            if (view->superview() != this) addSubview(view);
        }
        if (items[i].sizesItself && (!items[i].isMeasured || view->isLayoutPending()))
            didMeasure(i, view->systemLayoutSizeFitting({frame().width(), -1}).height());
        // Set after measuring, so that a new height counts at once.
        view->setFrame(items[i].frame);
        if (isNew) willDisplay(*view, path);
    }
    // A copy, so that the loop stays valid even if removing a view changes `used`.
    const auto unused = used;
    for (const auto& view : unused)
        if (view->superview() == this) view->removeFromSuperview();
}

std::shared_ptr<UIView> ListView::fill(IndexPath at) {
    // Has to be set before `makeView`, because `takeUsed` looks for the cell that last showed this
    // row.
    filling = at;
    const auto view = makeView(at);
    std::erase(lent, view);
    std::erase(used, view); // a header is the same view each time
    // Takes back what was lent for this item but is not the view it got.
    giveBackLent();
    if (auto* cell = dynamic_cast<ListCell*>(view.get())) {
        cell->path = at;
        // `takeUsed` hands cells out unselected, so the selected row has to be marked again.
        if (selected == at) cell->setSelected(true, false);
    }
    return view;
}

void ListView::giveBackLent() {
    for (const auto& cell : std::exchange(lent, {})) giveBack(cell);
}

// After a reload each row gets its own cell again if it can, so that an edit or a picture in it goes on.
std::shared_ptr<UIView> ListView::takeUsed(const std::type_info& type) {
    ListCell* found = nullptr;
    for (const auto& view : used) {
        // Compares the exact class, so a cell of a derived class does not match. Without one from
        // the same row, the last match is taken.
        if (const auto& candidate = *view; typeid(candidate) != type) continue;
        found = static_cast<ListCell*>(view.get());
        if (found->path == filling) break;
    }
    if (!found) return nullptr;
    // Held here before it leaves `used`, which may own the last reference.
    const auto cell = shared(found);
    std::erase(used, cell);
    // An edit goes on only in the same row; in another it would show up under the wrong data.
    if (cell->path != filling) cell->endEditing();
    if (cell->isSelected()) cell->setSelected(false, false);
    cell->prepareForReuse();
    return cell;
}

std::shared_ptr<UIView> ListView::shownView(IndexPath at) const {
    const auto found = shown.find(at);
    return found == shown.end() ? nullptr : found->second;
}

std::optional<IndexPath> ListView::indexPath(const ListCell& cell) const {
    // A cell that has left keeps its old path, so it counts only if it is the very view shown
    // there.
    return shownView(cell.path).get() == &cell ? std::optional(cell.path) : std::nullopt;
}

std::vector<IndexPath> ListView::visiblePaths() {
    arrangeIfNeeded();
    std::vector<IndexPath> paths;
    for (size_t i = firstInView(); mayBeInView(i); ++i)
        if (items[i].frame.intersects(bounds())) paths.push_back(items[i].path);
    return paths;
}

void ListView::refill(IndexPath at) {
    if (isBusy) return reloadData(); // a cell is being filled
    const auto row = shown.extract(at);
    if (row) giveBack(row.mapped());
    // The default size is invalid and matches no real frame, so the next pass arranges again but
    // keeps the other cells and the selection.
    arrangedSize = {}; // its height may be another one
    setNeedsLayout();
}

void ListView::removeLastItem() {
    // There has to be an item left, as `back` on an empty list is undefined.
    if (const auto row = shown.extract(items.back().path)) giveBack(row.mapped());
    items.pop_back();
}

// --- Selection

void ListView::select(ListCell& cell) {
    // `didSelect` may lead to the list being let go, so it is kept alive until the end.
    const auto keep = shared_from_this();
    layoutIfNeeded(); // the data may have changed under the finger
    // After that layout the cell may be gone or show another row; gone, it selects nothing, and
    // its path is read only now.
    if (!indexPath(cell)) return;
    const auto at = cell.path;
    if (selected && selected != at) deselect(*selected, false);
    selected = at;
    cell.setSelected(true, false);
    didSelect(at);
}

void ListView::deselect(IndexPath at, bool animated) {
    if (selected != at) return;
    selected.reset();
    if (const auto cell = std::dynamic_pointer_cast<ListCell>(shownView(at))) cell->setSelected(false, animated);
}

// --- Scrolling to an item

void ListView::scrollTo(IndexPath at, ScrollPosition position, bool animated) {
    // An animated scroll uses the target up at once, with the heights known so far. Otherwise, or
    // while the list has no size, it stays for `approachTarget`.
    target = Target{at, position};
    if (animated && !frame().isEmpty()) {
        const auto offset = offsetFor(*std::exchange(target, std::nullopt));
        if (offset) setContentOffset(*offset, true);
        return;
    }
    setNeedsLayout();
    layoutIfNeeded();
}

void ListView::dragBegan() {
    // The finger wins over a scroll that has not arrived yet.
    target.reset();
    UIScrollView::dragBegan();
}

// The heights on the way are only known when it gets there, so this may take some passes.
void ListView::approachTarget() {
    if (!target || frame().isEmpty() || isStale) return;
    const auto offset = offsetFor(*target);
    // Newly measured heights can shift the item, so the target stays until the offset is within
    // half a point.
    if (!offset || (*offset - contentOffset()).manhattanLength() < 0.5)
        target.reset();
    else
        setContentOffset(*offset);
}

std::optional<QPointF> ListView::offsetFor(const Target& target) {
    updateRange();
    const auto item = std::find_if(items.begin(), items.end(), [&](auto& item) { return item.path == target.path; });
    if (item == items.end()) return std::nullopt;
    const auto area = item->frame.marginsAdded({margin.left, margin.top, margin.right, margin.bottom});
    const double share = target.position == ScrollPosition::Start ? 0
                         : target.position == ScrollPosition::End ? 1
                                                                  : 0.5;
    // For a row 44 high at 1000 in a list 600 high, without margins, the rest is -556: Start gives
    // 1000, the middle 722 and End 444, before `inRange`.
    const auto rest = area.size() - frame().size();
    return inRange(area.topLeft() + QPointF(rest.width(), rest.height()) * share);
}

bool ListView::setAttribute(const QString& name, const QString& value) {
    if (name != "fitsContent" || value != "true") return UIScrollView::setAttribute(name, value);
    fitContent();
    return true;
}
