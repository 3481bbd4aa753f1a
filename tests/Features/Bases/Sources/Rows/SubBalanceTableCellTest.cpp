/*
 * Checks when a row of points can be tapped and what it says while their price is missing, refused
 * or known. The price is a PointsPrice the test fills by hand; its onAnswer leads to the row's
 * updateOrvaneAfterAsync, which draws the row again. The row learns of the price through
 * updateView, so a test calls that once before the first answer.
 */
#include "Features/Bases/Sources/Rows/SubBalanceTableCell.h"

#include "Support/ScreenTest.h"

namespace {

class SubBalanceTableCellTest : public KitScreenTest {
protected:
    SubBalanceTableCellTest() {
        row->updateOrvaneAfterAsync = [this] {
            ++answers;
            row->updateView(*price, 150'000);
        };
    }

    // Plays the end of a request. All fields are set before onAnswer, because the callback reads
    // the price again at once. No quote and no error together stand for a missing network.
    void answer(const std::optional<PointsPrice::Quote>& quote, const std::optional<AppError>& error = {}) {
        price->isAwaited = false;
        price->quote = quote;
        price->error = error;
        price->onAnswer();
    }

    const std::shared_ptr<PointsPrice> price = std::make_shared<PointsPrice>();
    const std::shared_ptr<SubBalanceTableCell> row = show(loadView<SubBalanceTableCell>());
    int answers = 0;
};

}

TEST_F(SubBalanceTableCellTest, PointsPayWhenTheyCoverTheWholePrice) {
    // 15,000 points needed and 15,000 available is just enough, while 14,999 is one short. An
    // unknown number on either side leaves a gap in its text and blocks the row, but doesn't count
    // as still updating.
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
    row->updateView(*price, 150'000);
    for (const auto& [needed, available, pays, balance, rate] : cases) {
        answer(PointsPrice::Quote{.maxPoint = needed, .availablePoint = available});
        EXPECT_EQ(row->isUserInteractionEnabled(), pays) << balance;
        EXPECT_TRUE(shows(balance)) << balance;
        EXPECT_TRUE(shows(rate)) << rate;
        EXPECT_FALSE(shows("Đang cập nhật"));
    }
}

TEST_F(SubBalanceTableCellTest, SaysWhyThereIsNoPrice) {
    row->updateView(*price, 150'000);
    EXPECT_TRUE(shows("Đang cập nhật"));
    EXPECT_FALSE(row->isUserInteractionEnabled());

    answer({}, AppError{"1", "Điểm tạm khóa"});
    EXPECT_EQ(answers, 1);
    EXPECT_TRUE(shows("Điểm tạm khóa"));
    EXPECT_FALSE(row->isUserInteractionEnabled());

    answer({}); // there is no network
    EXPECT_TRUE(shows("Đang cập nhật"));
    // A quote after an error has to clear the old message and let the row be tapped again.
    answer(PointsPrice::Quote{.maxPoint = 1, .availablePoint = 2});
    EXPECT_FALSE(shows("Đang cập nhật"));
    EXPECT_TRUE(row->isUserInteractionEnabled());
}
