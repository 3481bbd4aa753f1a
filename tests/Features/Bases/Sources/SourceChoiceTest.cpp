/*
 * Checks the rules for choosing a source on a SourceChoice alone, without a view. Type, amount and
 * fee are plain fields that a test may change between calls, and the answers follow their latest
 * values. The balance of 5,000,000 comes from shared state set up by SourcesTest.
 */
#include "Features/Bases/Sources/SourceChoice.h"

#include "Features/Bases/Sources/SourcesTest.h"

namespace {

using enum TypeTransaction;

class SourceChoiceTest : public SourcesTest {
protected:
    const std::shared_ptr<SourceChoice> choice = std::make_shared<SourceChoice>();
};

}

TEST_F(SourceChoiceTest, SaysWhyTheWalletCannotPay) {
    // The fee counts towards the balance: 4,999,000 and 1,000 just fit, and 1,001 is one too much.
    // A PAYMENT isn't held against the balance here, so 6,000,000 passes, but unlike a transfer it
    // refuses 0.
    const struct {
        TypeTransaction type;
        qint64 amount, fee;
        const char* obstacle;
    } cases[]{
        {TRANSFER, 4'999'000, 1'000, ""},
        {TRANSFER, 4'999'000, 1'001, "Số dư không đủ"},
        {TRANSFER, 0, 0, ""},
        {TRANSFER, 999, 0, "GD dưới 1.000đ"},
        {PAYMENT, 6'000'000, 0, ""},
        {PAYMENT, 0, 0, "GD dưới 1.000đ"},
    };
    for (const auto& [type, amount, fee, obstacle] : cases) {
        choice->transactionType = type;
        choice->needAmount = amount;
        choice->fee = fee;
        EXPECT_EQ(choice->obstacle().value_or(""), obstacle) << amount;
    }
}

TEST_F(SourceChoiceTest, TheWalletGivesWayWhenItLacksTheFee) {
    choice->needAmount = 4'999'000;
    choice->setSources(sources);
    choice->proposeBank();
    EXPECT_TRUE(choice->isWalletChosen());
    // The amount alone fits, but with this fee the total is 5,000,001.
    choice->fee = 1'001;
    choice->proposeBank();
    EXPECT_EQ(choice->selectedCard.value().id, "C1");
}

TEST_F(SourceChoiceTest, TheHostsTopupComesFromABankThatIsLinked) {
    EXPECT_TRUE(choice->pickerInput().showZPWallet && choice->pickerInput().showLinkBank);
    // The route is read when pickerInput is called, so the same choice now offers neither the
    // wallet nor a new link.
    ZPay::shared()->flow->exportRouter = RouteExport::ZP_TOPUP;
    EXPECT_FALSE(choice->pickerInput().showZPWallet || choice->pickerInput().showLinkBank);
}
