/*
 * Types amounts and taps presets in the amount cell, then checks the field, the highlight and the
 * message about limits. The fixture closes the loop a screen would: the cell reports an amount
 * through amountCallBack, and the callback hands it back with limits of 10,000 and 1,000,000.
 * Setup comes before the tap on the field, which gives it the focus that typing needs.
 */
#include "Features/Bases/Amounts/TransferAmountCell.h"

#include "Support/ViewsLooksTest.h"

namespace {

class TransferAmountCellTest : public KitScreenTest {
protected:
    TransferAmountCellTest() {
        show(cell, {375, TransferAmountCell::height})->setupData(presets, TransferType::withdraw, 0, 500'000);
        cell->amountCallBack = [this](qint64 amount) {
            heard += amount;
            cell->updateLimit(amount, 10'000, 1'000'000);
        };
        tap(&field());
    }

    UITextField& field() { return static_cast<UITextField&>(*outlet("amountTextField")); }
    QString message() { return static_cast<UILabel*>(outlet("lblAmountLimit"))->text(); }
    // Presets count from 0, so 1 stands for 200,000. An item is highlighted when its first subview
    // isn't white.
    bool isHighlighted(int preset) {
        const auto item = static_cast<UICollectionView*>(outlet("certainAmountCollection"))->cellForItem(preset);
        return item->subviews()[0]->backgroundColor() != UIColor::white;
    }

    const QList<qint64> presets{100'000, 200'000, 2'000'000};
    const std::shared_ptr<TransferAmountCell> cell = loadView<TransferAmountCell>();
    QList<qint64> heard;
};

TEST_F(TransferAmountCellTest, ThePresetFollowsWhatIsTyped) {
    type("200000");
    EXPECT_EQ(field().text(), "200.000");
    // Every keystroke is reported as a plain number, without the dots that the field shows.
    EXPECT_EQ(heard, (QList<qint64>{2, 20, 200, 2'000, 20'000, 200'000}));
    EXPECT_TRUE(isHighlighted(1));
    press(Qt::Key_Backspace);
    EXPECT_FALSE(isHighlighted(1));

    // Setting up again without an amount keeps what was typed, here 20.000 after the backspace.
    cell->setupData(presets, TransferType::withdraw);
    EXPECT_EQ(field().text(), "20.000");

    tap("2.000.000");
    EXPECT_EQ(heard.last(), 2'000'000);
    EXPECT_EQ(field().text(), "2.000.000");
    EXPECT_TRUE(isHighlighted(2));
}

TEST_F(TransferAmountCellTest, SaysWhatSpeaksAgainstAnAmount) {
    using enum TransferType;
    // Both limits are inclusive: 10,000 and 1,000,000 pass, 9,999 and 1,000,001 don't. The balance
    // of 500,000 counts for withdraw but not for transfer, and above both bounds the maximum is
    // named. An amount of 0 brings no message, nor does a payment of 1.
    const std::tuple<TransferType, qint64, QString> cases[] = {
        {topup, 9'999, "Số tiền tối thiểu 10.000đ"},
        {topup, 10'000, ""},
        {transfer, 1'000'000, ""},
        {withdraw, 1'000'001, "Số tiền tối đa 1.000.000đ"},
        {withdraw, 0, ""},
        {withdraw, 500'000, ""},
        {withdraw, 500'001, "Số dư không đủ"},
        {payment, 1, ""},
    };
    for (const auto& [kind, amount, expected] : cases) {
        cell->setupData(presets, kind, 0, 500'000);
        // Calls the callback directly, so the amount goes to the limit check without passing
        // through the field.
        cell->amountCallBack(amount);
        EXPECT_EQ(message(), expected) << amount;
    }
}

using TransferAmountCellLooks = ViewsLooksTest;
IN_BOTH_LANGUAGES(TransferAmountCellLooks);

TEST_P(TransferAmountCellLooks, EmptyAndAboveTheBalance) {
    const auto cell = add<TransferAmountCell>(0);
    cell->setHeight(TransferAmountCell::height);
    cell->setupData({100'000, 200'000, 300'000, 500'000, 1'000'000, 2'000'000}, TransferType::withdraw);
    look("amount-empty");
    tap("500.000");
    look("amount-above-balance");
}

}
