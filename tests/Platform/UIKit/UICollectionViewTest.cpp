/*
 * Checks how the collection view and its flow layout place, size, reuse and scroll cells. The
 * Items delegate supplies a count, optional sizes and Tile cells, and Tile counts its living
 * instances so that tests can tell how few are made. The layout is first tested alone with plain
 * rectangles. After that a shared fixture puts a view of 375 by 200 into a window, where
 * reloadData() and layoutIfNeeded() bring the cells in.
 */
#include "Platform/UIKit/UICollectionView.h"

#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

namespace {

struct Tile : UICollectionViewCell {
    Tile() {
        addSubview(box);
        box->setHeight(20);
        ++made;
    }
    ~Tile() override { --made; }
    std::shared_ptr<UIView> box = std::make_shared<UIView>();
    static inline int made = 0;
};

struct Items : NSObject, UICollectionViewDelegate {
    qsizetype numberOfItems(UICollectionView&) override {
        // Runs while the view is counting, so that a test can change constraints at that moment.
        if (onCount) onCount();
        return count;
    }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& view, qsizetype item) override {
        const auto tile = view.dequeueReusableCell<Tile>();
        tile->box->setWidth(double(10 * (item + 1)));
        return tile;
    }
    std::optional<QSizeF> sizeForItemAt(UICollectionView& view, qsizetype item) override {
        return size ? size(view) : UICollectionViewDelegate::sizeForItemAt(view, item);
    }
    void didSelectItemAt(UICollectionView&, qsizetype item) override { chosen = item; }

    qsizetype count = 0;
    std::function<void()> onCount;
    std::function<QSizeF(UICollectionView&)> size;
    qsizetype chosen = -1;
};

struct UICollectionViewTest : testing::Test {
    UICollectionViewTest() {
        view->setFrame({0, 0, 375, 200});
        window->addSubview(view);
        view->setDelegate(items);
    }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QSizeF(375, 400));
    std::shared_ptr<UICollectionView> view = std::make_shared<UICollectionView>();
    std::shared_ptr<Items> items = std::make_shared<Items>();
};

// Takes the items by value because the layout writes their places into them. A negative index asks
// for the size of the whole content, as a rectangle at the origin.
QRectF place(const UICollectionViewFlowLayout& layout, int index, std::vector<QRectF> items, const QSizeF& room) {
    const auto size = layout.place(items, room);
    return index < 0 ? QRectF(QPointF(), size) : items[size_t(index)];
}

}

TEST(UICollectionViewFlowLayout, FillsLines) {
    const std::vector<QRectF> tiles(5, QRectF(0, 0, 80, 50));
    UICollectionViewFlowLayout grid;
    grid.sectionInset = {5, 10, 7, 15};
    // Between the insets 280 remain: three tiles take 240 and the other 40 make two gaps of 20.
    // The second line begins at 5 + 50 + 10 = 65, and the height is 65 + 50 + 7 = 122.
    EXPECT_EQ(place(grid, 3, tiles, {305, 0}), QRectF(10, 65, 80, 50)); // three in a line, spread over the width
    EXPECT_EQ(place(grid, 4, tiles, {305, 0}), QRectF(110, 65, 80, 50));
    EXPECT_EQ(place(grid, -1, tiles, {305, 0}).size(), QSizeF(305, 122));

    UICollectionViewFlowLayout quarters;
    // Four quarters have to stay in one line even where the division leaves a rounding error.
    quarters.minimumInteritemSpacing = quarters.minimumLineSpacing = 0;
    for (const double width : {375.0, 320.0, 361.5, 1000.0 / 3})
        EXPECT_EQ(place(quarters, 3, std::vector<QRectF>(4, QRectF(0, 0, width / 4, 90)), {width, 0}).y(), 0) << width;

    UICollectionViewFlowLayout strip;
    strip.scrollDirection = UICollectionViewFlowLayout::Horizontal;
    strip.sectionInset = {0, 10, 0, 20};
    EXPECT_EQ(place(strip, 1, tiles, {300, 50}), QRectF(100, 0, 80, 50));
    EXPECT_EQ(place(strip, -1, tiles, {300, 50}).size(), QSizeF(470, 50));

    UICollectionViewFlowLayout rows;
    rows.isFullWidth = true;
    rows.sectionInset = {0, 16, 0, 8};
    EXPECT_EQ(place(rows, 1, tiles, {375, 0}), QRectF(16, 60, 351, 50));
}

TEST_F(UICollectionViewTest, TheContentSizeIsRightAtOnceAndInHooks) {
    struct Screen : UIView {
        void layoutSubviews() override { grid->constraint("height")->setConstant(grid->contentSize().height()); }
        std::shared_ptr<UICollectionView> grid;
    };
    items->size = [](auto& view) { return QSizeF(view.frame().width() / 4, 90); };
    items->count = 7;
    view->layout.minimumLineSpacing = view->layout.minimumInteritemSpacing = 0;
    view->reloadData();
    // Read before a layout pass: seven items, four to a line, make two lines of 90.
    EXPECT_EQ(view->contentSize().height(), 180);
    items->count = 9;
    view->reloadData();
    EXPECT_EQ(view->contentSize().height(), 270);

    const auto screen = std::make_shared<Screen>();
    screen->grid = view;
    screen->setFrame({0, 0, 200, 400});
    // Creates the height constraint that layoutSubviews() looks up by name.
    view->setHeight(1);
    screen->addSubview(view);
    window->addSubview(screen);
    window->layoutIfNeeded();
    EXPECT_EQ(view->frame(), QRectF(0, 0, 200, 270));
    EXPECT_EQ(view->subviews().size(), 9);
    window->touchBegan({60, 100});
    window->touchEnded({60, 100});
    EXPECT_EQ(items->chosen, 5);
}

TEST_F(UICollectionViewTest, CountingMayChangeTheHeight) {
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    view->setHeight(10);
    items->count = 9;
    items->size = [](auto&) { return QSizeF(80, 80); };
    // Three lines of 80 with two gaps of 10 need 260, so all nine cells show only if the layout
    // takes up the new height.
    items->onCount = [&] { view->constraint("height")->setConstant(264); };
    view->reloadData();
    window->layoutIfNeeded();
    EXPECT_EQ(view->frame().height(), 264);
    EXPECT_EQ(view->subviews().size(), 9);
}

TEST_F(UICollectionViewTest, ItemsMaySizeThemselves) {
    items->count = 5;
    view->reloadData();
    window->layoutIfNeeded();
    // The four before it take 10 + 20 + 30 + 40 and four gaps of 10.
    EXPECT_EQ(view->cellForItem(4)->frame(), QRectF(140, 0, 50, 20));
    EXPECT_EQ(Tile::made, 5);
}

TEST_F(UICollectionViewTest, CellsTakenOnlyToMeasureGoBack) {
    items->count = 30;
    items->size = [](auto& view) {
        return QSizeF(view.frame().width(), view.template dequeueReusableCell<Tile>()->box->style("height").value());
    };
    view->reloadData();
    window->layoutIfNeeded();
    // Rows repeat every 30 points, so seven begin within 200. No further cells exist, so the ones
    // dequeued for measuring are used again.
    EXPECT_EQ(view->subviews().size(), 7);
    EXPECT_EQ(Tile::made, 7);
}

TEST_F(UICollectionViewTest, GrowsWithItsContent) {
    const auto screen = std::make_shared<UIView>(QRectF(0, 0, 375, 400)), below = std::make_shared<UIView>();
    below->setHeight(10);
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    view->fitContent();
    view->layout.isFullWidth = true;
    view->layout.sectionInset = {5, 16, 5, 8};
    screen->addSubview(view);
    screen->addSubview(below);
    window->addSubview(screen);
    items->count = 3;
    view->reloadData();
    window->layoutIfNeeded();
    // 5 + 3 * 20 + 2 * 10 + 5 = 90. With five items it is 150, which pushes down the view below.
    EXPECT_EQ(view->frame(), QRectF(0, 0, 375, 90));
    EXPECT_EQ(view->cellForItem(1)->frame(), QRectF(16, 35, 351, 20));
    items->count = 5;
    view->reloadData();
    window->layoutIfNeeded();
    EXPECT_EQ(below->frame().y(), 150);
}

// An endless strip of banners.
TEST_F(UICollectionViewTest, PagesThroughManyItemsWithFewCells) {
    items->count = 3000;
    // An item of 365 and a gap of 10 make one page of 375.
    items->size = [](auto& view) { return QSizeF(view.frame().width() - 10, 144); };
    view->layout.scrollDirection = UICollectionViewFlowLayout::Horizontal;
    view->layout.sectionInset = {0, 5, 0, 5};
    view->isPagingEnabled = true;
    view->setFrame({});
    view->reloadData();
    view->scrollToItem(300, ScrollPosition::Start, false); // before it has a size
    view->setFrame({0, 0, 375, 144});
    window->layoutIfNeeded();
    EXPECT_EQ(view->contentOffset().x(), 300 * 375);
    EXPECT_EQ(view->visibleItems(), std::vector<qsizetype>{300});

    std::set<qsizetype> last;
    // Collects the last visible item of each scroll step, to show that no other item is passed on
    // the way.
    view->scrollViewDidScroll = [&] { last.insert(view->visibleItems().back()); };
    view->scrollToItem(301, ScrollPosition::Start, true);
    advance(2);
    EXPECT_EQ(view->contentOffset().x(), 301 * 375);
    window->touchBegan({250, 50});
    // Dragged 230 of 375 points, the strip shows two items and settles on the next page when
    // released.
    window->touchMoved({20, 50});
    EXPECT_EQ(view->visibleItems(), (std::vector<qsizetype>{301, 302}));
    window->touchEnded({20, 50});
    advance(2);
    EXPECT_EQ(view->contentOffset().x(), 302 * 375);
    EXPECT_EQ(last, (std::set<qsizetype>{301, 302}));
    EXPECT_LE(Tile::made, 3);

    view->scrollToItem(10, ScrollPosition::Center, false);
    EXPECT_EQ(view->visibleItems(), std::vector<qsizetype>{10});
}
