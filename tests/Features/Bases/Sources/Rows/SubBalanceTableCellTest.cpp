#include "Features/Bases/Sources/Rows/SubBalanceTableCell.h"

#include "Features/Bases/Sources/SofView.h"
#include "Support/ScreenTest.h"

namespace {

class SubBalanceTableCellTest : public KitScreenTest {
protected:
    using Quote = Orvane::ResponseOrvaneExchange;

    std::shared_ptr<SubBalanceTableCell> add() {
        const auto row = show(loadView<SubBalanceTableCell>());
        row->updateOrvaneAfterAsync = [this, row = row.get()](const auto& quote) {
            ++answers;
            row->updateView(quote ? std::any(*quote) : std::any(), 150'000);
        };
        return row;
    }

    int answers = 0;
};

}

TEST_F(SubBalanceTableCellTest, PointsPayWhenTheyCoverTheWholePrice) {
    const struct {
        std::optional<qint64> price, available;
        bool pays;
        const char *balance, *rate;
    } cases[]{
        {15'000, 15'000, true, "Số dư: 15.000 điểm", "150.000đ = 15.000 điểm"},
        {15'000, 14'999, false, "Số dư: 14.999 điểm", "150.000đ = 15.000 điểm"},
        {15'000, {}, false, "Số dư:  điểm", "150.000đ = 15.000 điểm"},
        {{}, 15'000, false, "Số dư: 15.000 điểm", "150.000đ =  điểm"},
    };
    const auto row = add();
    for (const auto& [price, available, pays, balance, rate] : cases) {
        row->updateView(Quote{.maxPoint = price, .availablePoint = available}, 150'000);
        EXPECT_EQ(row->isUserInteractionEnabled(), pays) << balance;
        EXPECT_TRUE(shows(balance)) << balance;
        EXPECT_TRUE(shows(rate)) << rate;
        EXPECT_FALSE(shows("Đang cập nhật"));
    }
}

TEST_F(SubBalanceTableCellTest, TheLastRowThatWaitsHearsTheAnswer) {
    const auto first = add();
    first->updateView({}, 150'000);
    first->removeFromSuperview();
    const auto row = add();
    row->updateView({}, 150'000);
    EXPECT_TRUE(shows("Đang cập nhật"));
    EXPECT_FALSE(row->isUserInteractionEnabled());

    SofView::observeOrvane(AppError{"1", "Điểm tạm khóa"}, 150'000);
    advance();
    EXPECT_EQ(answers, 1);
    EXPECT_TRUE(shows("Điểm tạm khóa"));
    EXPECT_FALSE(row->isUserInteractionEnabled());

    SofView::observeOrvane(Quote{.maxPoint = 1, .availablePoint = 2}, 150'000);
    advance();
    EXPECT_EQ(answers, 2);
    EXPECT_FALSE(shows("Điểm tạm khóa"));
    EXPECT_TRUE(row->isUserInteractionEnabled());
}

TEST_F(SubBalanceTableCellTest, ARowThatIsGoneHearsNothing) {
    auto row = loadView<SubBalanceTableCell>();
    row->updateView({}, 1);
    const std::weak_ptr<UIView> weak = row;
    row.reset();
    EXPECT_TRUE(weak.expired());
    SofView::observeOrvane({}, 1);
    advance();
}
