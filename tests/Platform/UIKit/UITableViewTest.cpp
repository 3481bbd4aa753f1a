/*
 * Checks a table that keeps cells for the rows in view and uses them again while scrolling. Rows
 * answers as the delegate, one row per entry of heights, and logs what the table asks and tells;
 * BoxCell counts living cells and their reuse. Fixture holds both in a window. Changed heights
 * take effect through a reload and the layout after it, so show() and scroll() lay out before a
 * test looks.
 */
#include "Platform/UIKit/UITableView.h"

#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIControl.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

namespace {

// As high as its content.
struct BoxCell : UITableViewCell {
    // The counter covers living cells, made here and lost in the destructor, so it shows how many
    // the table really keeps.
    BoxCell() {
        box->setHeight(1);
        addSubview(box);
        ++made;
    }
    ~BoxCell() override { --made; }
    void prepareForReuse() override { ++reused; }
    // Notes the order as well: "+-" is a cell that was selected and then deselected.
    void setSelected(bool selected, bool animated) override {
        UITableViewCell::setSelected(selected, animated);
        selections += selected ? "+" : "-";
    }

    std::shared_ptr<UIView> box = std::make_shared<UIView>();
    int reused = 0;
    QString selections;
    static inline int made = 0;
};

// The section is ignored, so a table with several sections shows the same rows in each. The logs
// keep growing until a test clears them.
struct Rows : NSObject, UITableViewDelegate {
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return heights.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override {
        filled.append(at.row);
        // The cell may have served another row before, so tag and height are set on every fill.
        const auto cell = table.dequeueReusableCell<BoxCell>();
        cell->setTag(at.row);
        cell->box->setHeight(heights.at(at.row));
        // Runs before the table gets the cell, so a reload from here arrives in the middle of a
        // fill.
        if (onFill) onFill(at);
        return cell;
    }
    double heightForRowAt(UITableView& table, IndexPath at) override {
        // Without a fixed height the inherited answer applies, and the cell's content decides.
        return fixedHeight ? fixedHeight(table) : UITableViewDelegate::heightForRowAt(table, at);
    }
    void willDisplay(UITableView&, UITableViewCell& cell, IndexPath at) override {
        displayed.append(at.row);
        // Read at the moment of display, to show that the cell has its final height by then.
        displayedHeight = cell.frame().height();
    }
    void didSelectRowAt(UITableView&, IndexPath at) override { chosen.append(at.row); }

    QList<double> heights;
    std::function<double(UITableView&)> fixedHeight;
    std::function<void(IndexPath)> onFill;
    QList<qsizetype> filled, displayed, chosen;
    double displayedHeight = 0;
};

struct Fixture : testing::Test {
    Fixture() {
        table->setFrame({0, 0, 100, 200});
        window->addSubview(table);
        table->setDelegate(rows);
    }
    void show(const QList<double>& heights) {
        rows->heights = heights;
        table->reloadData();
        window->layoutIfNeeded();
    }
    void scroll(double y) {
        table->setContentOffset({0, y});
        window->layoutIfNeeded();
    }
    void tap(const QPointF& point) {
        window->touchBegan(point);
        window->touchEnded(point);
    }
    QList<double> tops() const {
        QList<double> tops;
        // Cells that are used again need not stand in the order of their rows, hence the sorting.
        // Header views would be listed too.
        for (const auto& cell : table->subviews()) tops.append(cell->frame().top());
        std::sort(tops.begin(), tops.end());
        return tops;
    }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QSizeF(100, 400));
    std::shared_ptr<UITableView> table = std::make_shared<UITableView>();
    std::shared_ptr<Rows> rows = std::make_shared<Rows>();
};
using UITableViewTest = Fixture;

}

TEST_F(UITableViewTest, OnlyVisibleRowsHaveCellsAndTheyAreUsedAgain) {
    show(QList<double>(10000, 40));
    // Rows of 40 in a view of 200 make five cells, however many rows there are.
    EXPECT_EQ(rows->filled, (QList<qsizetype>{0, 1, 2, 3, 4}));
    EXPECT_EQ(rows->displayed, rows->filled);
    EXPECT_EQ(table->contentSize().height(), 400000);
    scroll(200000);
    EXPECT_EQ(tops(), (QList<double>{200000, 200040, 200080, 200120, 200160}));
    scroll(200030);
    // From 200030 to 200230 the view touches rows 5000 to 5005, so a sixth cell joins the five.
    // Back at 0 five are in use, and the spare one is no longer a subview.
    EXPECT_EQ(BoxCell::made, 6);
    EXPECT_EQ(table->cellForRow({5001})->tag(), 5001);
    EXPECT_EQ(table->indexPath(*table->cellForRow({5001})), IndexPath{5001});
    EXPECT_FALSE(table->cellForRow({0}));
    scroll(0);
    EXPECT_EQ(table->subviews().size(), 5);
    EXPECT_GT(std::static_pointer_cast<BoxCell>(table->cellForRow({0}))->reused, 0);
}

TEST_F(UITableViewTest, AppendingLeavesTheRowsThatAreThereAlone) {
    show({40, 40});
    int asked = 0;
    // Set after the first rows were laid out, so it counts just the questions about the two new
    // ones.
    rows->fixedHeight = [&](UITableView&) {
        ++asked;
        return UITableView::automaticDimension;
    };
    // The delegate has to know the new rows before the table is told of them.
    rows->heights += {10, 20};
    table->appendRows(0);
    window->layoutIfNeeded();
    EXPECT_EQ(asked, 2);
    EXPECT_EQ(rows->filled, (QList<qsizetype>{0, 1, 2, 3}));
    EXPECT_EQ(tops(), (QList<double>{0, 40, 80, 90}));
    EXPECT_EQ(table->contentSize().height(), 110);
}

TEST_F(UITableViewTest, RowsAreAsHighAsTheirContent) {
    show({30, 50, 0, 20.5, 300, 10});
    // Row 2 is 0 high and gets no cell, so the 80 belongs to row 3. Row 4 starts at 100.5 and
    // fills the view, which leaves row 5 without a cell.
    EXPECT_EQ(tops(), (QList<double>{0, 30, 80, 100.5}));
    EXPECT_EQ(rows->displayedHeight, 300);

    // Also when it changes later, in a layout hook or after a reload.
    std::static_pointer_cast<BoxCell>(table->cellForRow({0}))->box->constraint("height")->setConstant(40);
    window->layoutIfNeeded();
    EXPECT_EQ(tops(), (QList<double>{0, 40, 90, 110.5}));
    show({10, 50});
    EXPECT_EQ(tops(), (QList<double>{0, 10}));
    EXPECT_EQ(table->contentSize().height(), 60);
}

TEST_F(UITableViewTest, WhatIsInViewStaysWhileRowsAboveAreMeasured) {
    QList<double> heights;
    for (int i = 0; i < 100; ++i) heights.append(20 + i % 7 * 10);
    show(heights);
    // Jumps past rows that have not been measured, so their heights are still unknown to the
    // table.
    table->scrollToRow({99}, ScrollPosition::End, false);
    EXPECT_EQ(table->cellForRow({99})->frame().bottom(), table->bounds().bottom());
    EXPECT_EQ(table->contentSize().height(), table->bounds().bottom());
    // The last four rows are 70, 80, 20 and 30 high, exactly the 200 of the view. Row 96 is thus
    // the first one in view, and the loop starts with the row above it.
    for (qsizetype row = 95; row >= 0; --row) {
        const auto above = table->cellForRow({row + 1});
        ASSERT_TRUE(above) << row;
        // Positions are compared relative to the offset, since measuring a row above may shift
        // frames and offset together.
        const double y = above->frame().top() - table->contentOffset().y();
        // Puts the top of the row already measured 10 below the upper edge, which brings the next
        // one into view. Whatever height that one turns out to have, its bottom must meet the same
        // 10.
        scroll(table->contentOffset().y() + y - 10);
        ASSERT_TRUE(table->cellForRow({row})) << row;
        EXPECT_NEAR(table->cellForRow({row})->frame().bottom() - table->contentOffset().y(), 10, 0.01) << row;
    }
    scroll(0);
    // Once the way up has measured everything, no error may be left over: the first row is at 0
    // and the sum is exact.
    EXPECT_EQ(table->cellForRow({0})->frame().top(), 0);
    EXPECT_EQ(table->contentSize().height(), std::accumulate(heights.begin(), heights.end(), 0.0));
}

TEST_F(UITableViewTest, HeightsAreAskedAgainWhenTheFrameChanges) {
    // A row is as high as the table itself, so two rows make 400 and just the first is in view.
    rows->fixedHeight = [](auto& table) { return table.frame().height(); };
    show({0, 0});
    EXPECT_EQ(table->contentSize().height(), 400);
    table->setFrame({0, 0, 100, 150});
    window->layoutIfNeeded();
    EXPECT_EQ(table->cellForRow({0})->frame(), QRectF(0, 0, 100, 150));
    // New heights do not need a new fill.
    EXPECT_EQ(rows->filled.size(), 1);
}

TEST_F(UITableViewTest, AReloadWaitsUntilTheCellIsFilled) {
    int reloads = 0;
    rows->onFill = [&](IndexPath at) {
        // Acts on the first fill of row 3 and leaves reloads at 1, which arms the second half of
        // the test.
        if (at.row != 3 || reloads++) return;
        rows->heights = {40, 40};
        table->reloadData();
    };
    show({40, 40, 40, 40, 40});
    // The fill of row 3 is completed, row 4 is dropped, and the new data starts again from 0.
    EXPECT_EQ(rows->filled, (QList<qsizetype>{0, 1, 2, 3, 0, 1}));
    EXPECT_EQ(table->subviews().size(), 2);

    rows->filled.clear();
    rows->onFill = [&](IndexPath at) {
        // The exchange disarms the hook, or a row that reloads itself would be filled forever.
        if (std::exchange(reloads, 0)) table->reloadRow(at);
    };
    table->reloadData();
    window->layoutIfNeeded();
    EXPECT_EQ(rows->filled, (QList<qsizetype>{0, 0, 1}));
}

TEST_F(UITableViewTest, AReloadKeepsThePositionAndTheCells) {
    show(QList<double>(50, 40));
    scroll(400);
    const auto cell = table->cellForRow({12});
    table->reloadData();
    // The size is known before the layout, so the offset of 400 is not cut in between.
    EXPECT_EQ(table->contentSize().height(), 2000);
    window->layoutIfNeeded();
    EXPECT_EQ(table->contentOffset().y(), 400);
    // The same row gets the same cell object back.
    EXPECT_EQ(table->cellForRow({12}), cell);
    show(QList<double>(6, 40));
    // Six rows make 240, so 40 is as far as the view of 200 can scroll.
    EXPECT_EQ(table->contentOffset().y(), 40);

    rows->filled.clear();
    rows->heights[2] = 60;
    table->reloadRow({2});
    window->layoutIfNeeded();
    // The other rows are not filled again, though those below move by 20.
    EXPECT_EQ(rows->filled, QList<qsizetype>{2});
    EXPECT_EQ(table->contentSize().height(), 260);
}

TEST_F(UITableViewTest, ATapSelectsUnlessSomethingElseTakesIt) {
    show({40, 40, 40, 40});
    const auto cell = [&](int row) { return std::static_pointer_cast<BoxCell>(table->cellForRow({row})); };
    tap({10, 10});
    tap({10, 50});
    EXPECT_EQ(rows->chosen, (QList<qsizetype>{0, 1}));
    // Choosing row 1 deselects row 0 by itself: the first cell notes "+-", the second "+".
    EXPECT_EQ(cell(0)->selections + cell(1)->selections, "+-+");
    table->deselectRow({1});
    EXPECT_FALSE(cell(1)->isSelected());

    cell(2)->setUserInteractionEnabled(false);
    const auto control = std::make_shared<UIControl>();
    // Covers the left half of row 3, so x 10 hits the control and x 80 the cell beside it.
    control->setFrame({0, 0, 50, 40});
    cell(3)->addSubview(control);
    tap({10, 90});
    tap({10, 130});
    EXPECT_EQ(rows->chosen.size(), 2);
    tap({80, 130});
    EXPECT_EQ(rows->chosen.last(), 3);

    // The rows vanish between touch and release, so the release must choose nothing.
    window->touchBegan({10, 10});
    rows->heights.clear();
    table->reloadData();
    window->touchEnded({10, 10});
    EXPECT_EQ(rows->chosen.size(), 3);
}

TEST_F(UITableViewTest, HeadersStandAboveTheirRowsAndRowsComeAndGo) {
    struct Sections : Rows {
        qsizetype numberOfSections(UITableView&) override { return 2; }
        // Section 0 has a header of height 0, which must not be shown although the delegate offers
        // the same view for both sections.
        double heightForHeaderInSection(UITableView&, qsizetype section) override { return section ? 60 : 0; }
        std::shared_ptr<UIView> viewForHeaderInSection(UITableView&, qsizetype) override { return header; }
        std::shared_ptr<UIView> header = std::make_shared<UIView>();
    };
    const auto sections = std::make_shared<Sections>();
    table->setDelegate(sections);
    window->layoutIfNeeded();
    EXPECT_EQ(sections->header->frame(), QRectF(0, 0, 100, 60));
    sections->heights = {20};
    table->reloadData();
    window->layoutIfNeeded();
    // The row of section 0 ends at 20, the header of section 1 takes 60, and that section's row
    // follows at 80. An IndexPath names the row first, then the section.
    EXPECT_EQ(sections->header->frame(), QRectF(0, 20, 100, 60));
    EXPECT_EQ(table->cellForRow({0, 1})->frame().top(), 80);
    sections->heights.clear();
    table->reloadData();
    window->layoutIfNeeded();
    EXPECT_EQ(table->subviews().size(), 1);
}

// The whole list takes part in the pass of the screen around it: a row that grows in a hook moves the rows below.
TEST_F(UITableViewTest, ARowMayHoldAListThatIsAsTallAsItsContent) {
    struct ListCell : UITableViewCell {
        ListCell() {
            // Creates the height constraint that layoutSubviews() changes afterwards.
            list->setHeight(1);
            addSubview(list);
        }
        void layoutSubviews() override { list->constraint("height")->setConstant(list->contentSize().height()); }
        std::shared_ptr<UITableView> list = std::make_shared<UITableView>();
    };
    struct Outer : NSObject, UITableViewDelegate {
        qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return 2; }
        std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath) override {
            const auto cell = table.dequeueReusableCell<ListCell>();
            cell->list->setDelegate(inner);
            return cell;
        }
        std::shared_ptr<Rows> inner = std::make_shared<Rows>();
    };
    const auto outer = std::make_shared<Outer>();
    outer->inner->heights = {30, 30};
    outer->inner->fixedHeight = [](auto&) { return 30; };
    table->setDelegate(outer);
    window->layoutIfNeeded();
    // Two inner rows of 30 make an outer row of 60, although the inner height is set during the
    // layout pass itself.
    EXPECT_EQ(tops(), (QList<double>{0, 60}));
    // 100 is 40 into the second outer row, which is row 1 of its inner list. Both inner lists
    // share one delegate.
    tap({10, 100});
    EXPECT_EQ(outer->inner->chosen, QList<qsizetype>{1});
}
