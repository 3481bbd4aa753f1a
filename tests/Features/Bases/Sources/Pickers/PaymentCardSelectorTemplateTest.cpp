/*
 * Checks that the sheet closes and then reports to its owner, and that the end of a top-up is
 * first shown as a toast. The helper openSheet empties the owner's list, fills in the banks and
 * opens the sheet with the owner as delegate. Tests then tap a row or call onCloseController, as a
 * screen opened from the sheet would.
 */
#include "Features/Bases/Sources/Pickers/PaymentCardSelectorTemplate.h"

#include "Features/Bases/Sources/SourcesTest.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/Dictionary+Value.h"

namespace {

struct Opener : ViewControllerStateProtocol {
    // Appends instead of replacing, so that a report made twice shows in the size.
    void onCloseController(const Dictionary& data) override { heard += data; }
    QList<Dictionary> heard;
};

class PaymentCardSelectorTemplateTest : public SourcesTest {
protected:
    std::shared_ptr<PaymentCardSelectorTemplate> openSheet(SourcePickerInput input) {
        owner->heard.clear();
        // Leaves out the first source of the fixture, so sources[1] is the first bank in the
        // sheet.
        input.listBank = sources.mid(1);
        const auto sheet = std::make_shared<PaymentCardSelectorTemplate>();
        sheet->inputData = input;
        sheet->delegate = owner;
        sheet->modalPresentationStyle = UIModalPresentationStyle::OverCurrentContext;
        return open(sheet);
    }

    const std::shared_ptr<Opener> owner = std::make_shared<Opener>();
};

using PaymentCardSelectorTemplateLooks = LooksTest<PaymentCardSelectorTemplateTest>;

}

TEST_F(PaymentCardSelectorTemplateTest, ClosesAndThenReports) {
    openSheet({.needAmount = 50'000});
    tapAndSettle("****5678");
    ASSERT_EQ(owner->heard.size(), 1);
    EXPECT_EQ(value<QString>(owner->heard[0], "from"), "PaymentCardSelectorTemplate");
    EXPECT_EQ(value<ListSof::BankData>(owner->heard[0], "card").value().id, "C2");

    // An answer about linking is passed on with its key unchanged, even when linking failed.
    openSheet({})->onCloseController({{"linkBankSuccess", false}});
    settle();
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(owner->heard.value(0).keys(), QStringList("linkBankSuccess"));
}

TEST_F(PaymentCardSelectorTemplateTest, SaysHowATopupEndedAndGoesASecondLater) {
    using enum TransactionStatus;
    // The last two values are the number of reports and whether the report carries the selected
    // card. A failed top-up tells the owner nothing, and just the one in progress keeps the card.
    const std::tuple<TransactionStatus, const char*, int, bool> cases[]{
        {SUCCESS, "Nạp tiền vào ví thành công", 1, false},
        {INPROGRESS, "Giao dịch đang xử lý", 1, true},
        {FAIL, "Nạp tiền vào ví không thành công", 0, false},
    };
    for (const auto& [status, toast, answers, keepsCard] : cases) {
        SCOPED_TRACE(toast);
        openSheet({.selectedCard = sources[1]})->onCloseController({{"topupSuccess", status}});
        // At 0.8 the toast has replaced the rows but the owner has heard nothing yet; two more
        // seconds cover the closing and the report.
        wait(0.8);
        EXPECT_TRUE(shows(toast));
        EXPECT_FALSE(shows("****1234"));
        EXPECT_TRUE(owner->heard.isEmpty());
        wait(2);
        EXPECT_EQ(topScreen(), "");
        EXPECT_EQ(owner->heard.size(), answers);
        // For an empty list value(0) gives an empty dictionary, so this line also holds for the
        // case without a report.
        EXPECT_EQ(owner->heard.value(0).value("card").has_value(), keepsCard);
    }
}

IN_BOTH_LANGUAGES(PaymentCardSelectorTemplateLooks);

TEST_P(PaymentCardSelectorTemplateLooks, UnderThePoints) {
    signIn();
    openSheet({.needAmount = 50'000, .points = std::make_shared<PointsPrice>()});
    settle();
    look("sources-template", givenColours);
}
