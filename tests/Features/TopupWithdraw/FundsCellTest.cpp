/*
 * Checks the list of banks for a top-up and for a withdrawal. The fixture shows one cell, fills it
 * twice and writes both kinds of tap, a chosen bank and the wish to link one, into the same list,
 * so one string shows what was heard and in which order.
 */
#include "Features/TopupWithdraw/FundsCell.h"

#include "Support/LooksTest.h"

namespace {

struct Owner : FundsCellDelegate {
    void showLinkBank() override { heard += "link"; }
    QStringList heard;
};

class FundsCellTest : public FlowTest {
protected:
    void showList(FundsType type) {
        signIn();
        const auto cell = show(loadView<FundsCell>(), {320, 320});
        cell->delegate = owner;
        cell->selectedBankCallBack = [this](const PaymentCard& card) { owner->heard += card.bankID; };
        // Filled first with the card in the last place and laid out, then again with nothing
        // there. A reused row that kept its old content would show the card twice.
        cell->setupData({hdBank, card, card}, type);
        window->layoutIfNeeded();
        cell->setupData({hdBank, card, std::nullopt}, type);
        settle();
    }

    const std::shared_ptr<Owner> owner = std::make_shared<Owner>();
    const PaymentCard hdBank{.bankID = "HDB", .cardNumber = "970437xxxxxx1234"};
    const PaymentCard card{.bankID = "APB", .cardNumber = "970401xxxxxx5678"};
};

using FundsCellLooks = LooksTest<FundsCellTest>;

}

IN_BOTH_LANGUAGES(FundsCellLooks);

TEST_F(FundsCellTest, TheLastRowOfATopupLinksABank) {
    showList(FundsType::topup);
    tap("****5678");
    tap("Liên kết tài khoản ngân hàng");
    EXPECT_EQ(owner->heard.join(' '), "APB link");
}

TEST_F(FundsCellTest, AnAbsentEntryShowsNoFormerBank) {
    showList(FundsType::withdraw);
    EXPECT_EQ(texts().count("****5678"), 1);
    EXPECT_TRUE(shows("Tài khoản nhận tiền") && !shows("Liên kết"));
}

TEST_P(FundsCellLooks, Topup) {
    showList(FundsType::topup);
    look("topup-funds-cell");
}
