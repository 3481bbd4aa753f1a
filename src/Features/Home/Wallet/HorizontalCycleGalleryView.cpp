/*
 * Lays one short list of banners end to end many times, so that the strip runs on past the last
 * banner. Items are counted across all the repeats, and are reduced modulo dataNum for the owner
 * and the page dots. Both the timer and the user's finger move the strip; isStopTiming decides
 * whether scrolling may set currentItem. reloadData must have found a banner before anything can
 * be shown.
 */
#include "Features/Home/Wallet/HorizontalCycleGalleryView.h"

static const Registered<HorizontalCycleGalleryView> registered;

void HorizontalCycleGalleryView::initView(double height) {
    collectionViewHeight->setConstant(height);
    collectionView->layout.minimumLineSpacing = 10;
    collectionView->layout.sectionInset = {0, 5, 0, 5};
    collectionView->setDelegate(shared(this));
    collectionView->scrollViewWillBeginDragging = [this] {
        isStopTiming = true;
        removeTimer();
    };
    collectionView->scrollViewDidEndDragging = [this] { addTimer(); };
    collectionView->scrollViewDidScroll = [this] { followUser(); };
}

void HorizontalCycleGalleryView::reloadData() {
    const auto source = delegate.lock();
    const auto count = source ? source->numberOfItemInCycleGalleryView(*this) : 0;
    if (count < 1) return;
    // Set before the collection view reloads, since numberOfItems multiplies it.
    dataNum = count;
    collectionView->isScrollEnabled = count > 1;
    collectionView->reloadData();
    pagingControl->setNumberOfPages(int(count));
    // Starting some way in leaves room to swipe back: 3 banners give 3000 items and start at 300,
    // which is banner 0.
    show(count > 1 ? count * 100 : 0, false);
}

void HorizontalCycleGalleryView::show(qsizetype item, bool animated) {
    currentItem = item;
    collectionView->scrollToItem(item, ScrollPosition::Start, animated);
    pagingControl->setCurrentPage(int(item % dataNum));
}

// --- What it shows

std::optional<QSizeF> HorizontalCycleGalleryView::sizeForItemAt(UICollectionView& view, qsizetype) {
    return QSizeF(view.frame().width() - 10, view.frame().height());
}

std::shared_ptr<UICollectionViewCell> HorizontalCycleGalleryView::cellForItemAt(UICollectionView&, qsizetype item) {
    const auto source = delegate.lock();
    return source ? source->cellForItemAtIndex(*this, item % dataNum) : nullptr;
}

void HorizontalCycleGalleryView::didSelectItemAt(UICollectionView& view, qsizetype item) {
    const auto source = delegate.lock();
    const auto cell = view.cellForItem(item);
    if (source && cell) source->didSelectItemCell(*this, *cell, item % dataNum);
}

// --- How it moves

// At another width the same offset would lie between two banners.
void HorizontalCycleGalleryView::layoutSubviews() {
    if (std::exchange(pageWidth, frame().width()) != frame().width() && dataNum > 0) show(currentItem, false);
}

void HorizontalCycleGalleryView::willMoveToSuperview(UIView* newSuperview) {
    // A running timer would make addTimer return early, so it goes first and the new superview
    // gets a full interval.
    removeTimer();
    if (newSuperview) addTimer();
}

void HorizontalCycleGalleryView::addTimer() {
    if (autoScrollInterval <= 0 || timer) return;
    timer = Timer::scheduledTimer(autoScrollInterval, true, weakly(this, [this] { autoScroll(); }));
}

void HorizontalCycleGalleryView::removeTimer() {
    if (timer) timer->invalidate();
    timer.reset();
}

void HorizontalCycleGalleryView::autoScroll() {
    if (!window() || dataNum < 1) return;
    // From here on followUser ignores the scrolling that show causes; otherwise it would overwrite
    // currentItem halfway through the animation.
    isStopTiming = false;
    if (dataNum == 1) return removeTimer();
    // With 3 banners the last item is 2999, banner 2. The jump goes to 1500, banner 0, so the
    // order holds; it is not animated, as it would race through half the strip.
    const bool isAtEnd = currentItem + 1 == dataNum * groupCount;
    show(isAtEnd ? dataNum * groupCount / 2 : currentItem + 1, !isAtEnd);
}

void HorizontalCycleGalleryView::followUser() {
    if (!isStopTiming) return;
    const auto visible = collectionView->visibleItems();
    if (visible.empty()) return;
    currentItem = visible.back();
    pagingControl->setCurrentPage(int(currentItem % dataNum));
}
