/*
 * Supplies ListView with the frames, cells and selection handling of a collection. arrange asks
 * the delegate for the count and sizes, lets the flow layout turn the sizes into positions, and
 * records one item for each frame. makeView later fetches the cell for an item. The delegate is
 * held weakly, so each of these copes with its being gone.
 */
#include "Platform/UIKit/UICollectionView.h"

static const Registered<UICollectionView> registered;
static const Registered<UICollectionViewCell> registeredCell;

std::optional<QSizeF> UICollectionViewDelegate::sizeForItemAt(UICollectionView& view, qsizetype) {
    return view.layout.itemSize;
}

void UICollectionView::setDelegate(const std::shared_ptr<UICollectionViewDelegate>& delegate) {
    // The caller must keep the delegate alive; once it is gone, the next arrange finds no items.
    this->delegate = delegate;
    reloadData();
}

void UICollectionView::arrange(bool) {
    const auto owner = delegate.lock();
    const auto count = owner ? owner->numberOfItems(*this) : 0;
    std::vector<QRectF> frames;
    frames.reserve(size_t(count));
    for (qsizetype item = 0; item < count; ++item) {
        const auto size = owner->sizeForItemAt(*this, item);
        giveBackLent();
        // Without a size from the delegate or from itemSize, a cell is filled and measured for
        // every item, which costs far more in a long list.
        frames.emplace_back(QPointF(), size ? *size : sizeOfCell(item));
    }
    // Up to here the frames hold sizes only, all at the origin; place moves them and returns the
    // size of the whole content.
    content = layout.place(frames, frame().size());
    margin = layout.sectionInset;
    items.clear();
    // The size before the insertion is the item's own index: the third frame gets 2.
    for (const auto& frame : frames) items.push_back({{qsizetype(items.size())}, frame});
}

QSizeF UICollectionView::sizeOfCell(qsizetype item) {
    const auto cell = fill({item});
    const auto& inset = layout.sectionInset;
    // In a view 320 wide with insets of 16 on both sides, the cell is measured for a width of 288.
    const double width = layout.isFullWidth ? frame().width() - inset.left - inset.right : -1;
    const auto size = cell->systemLayoutSizeFitting({width, -1});
    // The cell was borrowed only for measuring, so it goes back once its size is known.
    giveBack(cell);
    return size;
}

std::shared_ptr<UIView> UICollectionView::makeView(IndexPath at) {
    const auto owner = delegate.lock();
    const auto cell = owner ? owner->cellForItemAt(*this, at.row) : nullptr;
    // A plain cell stands in when the delegate is gone or returns null.
    return cell ? cell : dequeueReusableCell<UICollectionViewCell>();
}

void UICollectionView::didSelect(IndexPath at) {
    if (const auto owner = delegate.lock()) owner->didSelectItemAt(*this, at.row);
}

std::shared_ptr<UICollectionViewCell> UICollectionView::cellForItem(qsizetype item) const {
    return std::dynamic_pointer_cast<UICollectionViewCell>(shownView({item}));
}

std::vector<qsizetype> UICollectionView::visibleItems() {
    std::vector<qsizetype> visible;
    for (const auto& path : visiblePaths()) visible.push_back(path.row);
    return visible;
}

bool UICollectionView::setAttribute(const QString& name, const QString& value) {
    // These change the layout but don't reload. Any direction other than "horizontal" means
    // vertical, and a spacing that isn't a number becomes 0.
    static const Attributes<UICollectionView> attributes{
        {"scrollDirection",
         [](auto& view, auto& value) {
             view.layout.scrollDirection =
                 value == "horizontal" ? UICollectionViewFlowLayout::Horizontal : UICollectionViewFlowLayout::Vertical;
         }},
        {"lineSpacing", [](auto& view, auto& value) { view.layout.minimumLineSpacing = value.toDouble(); }},
        {"itemSpacing", [](auto& view, auto& value) { view.layout.minimumInteritemSpacing = value.toDouble(); }},
        {"fullWidth", [](auto& view, auto& value) { view.layout.isFullWidth = value == "true"; }},
    };
    return attributes.set(*this, name, value) || ListView::setAttribute(name, value);
}
