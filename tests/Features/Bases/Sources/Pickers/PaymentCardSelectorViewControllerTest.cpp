/*
 * Opens the picker through WireframeService and checks which rows it shows, which of them can be
 * picked for an amount, and what its opener hears. The fixture supplies the banks, openPicker
 * forgets the last answer before it presents, and pick taps a row and turns the report into a
 * short name. Screens reached from the picker are replaced by Opened, through whose delegate a
 * test answers in their place. The last test goes through the picker's forms and compares their
 * looks in both languages.
 */
#include "Features/Bases/Sources/Pickers/PaymentCardSelectorViewController.h"

#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Sources/SourcesTest.h"
#include "Support/LooksTest.h"
#include "Support/StandIns.h"
#include "Supports/Extensions/Dictionary+Value.h"

namespace {

struct Opener : ViewControllerStateProtocol {
    void onCloseController(const Dictionary& data) override { heard = data; }
    // Optional, because no report and an empty report are different outcomes here: the first
    // follows a tap on the background, the second the close button.
    std::optional<Dictionary> heard;
};

// Gives a test access to the screen the picker has opened, without owning it. Just one may live at
// a time, since the destructor of an older one would clear the pointer to a newer.
struct Opened : UIViewController, ScreenInput {
    Opened() { last = this; }
    ~Opened() override { last = nullptr; }
    QString name;
    inline static Opened* last = nullptr;
};

class PickerTest : public SourcesTest {
protected:
    PickerTest() {
        sources.removeFirst();
        // A copy of the last bank that differs in id, number and being inactive, so a refusal to
        // pick it comes from that state and not from its limits.
        auto closed = sources.last();
        closed.id = "C3";
        closed.cardNumber = "970901xxxxxx9999";
        closed.active = false;
        sources.append(closed);
    }

    void openPicker(SourcePickerInput input, bool withBanks = true) {
        // Without this an answer from an earlier opening would pass for the new one.
        opener->heard.reset();
        if (withBanks) input.listBank = sources;
        WireframeService::openModal(ModalServiceType::selectorBankCard{input, opener});
        advance(1);
    }
    void close() {
        window->rootViewController()->dismiss(false);
        advance(1);
    }
    // Who was picked by a tap on that text; none when the picker is still open.
    std::optional<QString> pick(const QString& text) {
        tap(text);
        advance(1);
        if (!opener->heard) return std::nullopt;
        EXPECT_EQ(value<QString>(*opener->heard, "from"), "PaymentCardSelectorViewController");
        const auto card = opener->heard->value("card");
        const auto* bank = std::any_cast<ListSof::BankData>(&card);
        // A value of another type than a bank stands for points, and no value at all for the
        // wallet.
        return bank ? bank->id : card.has_value() ? "points" : "wallet";
    }

    const std::shared_ptr<Opener> opener = std::make_shared<Opener>();
};

using PickerLooks = LooksTest<PickerTest>;

constexpr const char* walletRow = "Ví Zuvela Pay";

}

TEST_F(PickerTest, OnlyWhatCanPayTheAmountIsPicked) {
    using enum TypeTransaction;
    // The amounts lie on both sides of the limits. The wallet pays its whole balance of 5.000.000
    // but not one more, and nothing below 1.000. C1 takes 10.000 up to 50.000.000, both included.
    // A top-up can't come from the wallet, and a recharge of 10.000 can't come from C1 although it
    // is within the limits.
    const struct {
        qint64 amount;
        TypeTransaction type;
        // A null reason means that no text is looked for, not that the row must show none.
        const char *row, *reason;
        std::optional<QString> picked;
    } cases[]{
        {5'000'000, PAYMENT, walletRow, nullptr, "wallet"},
        {5'000'001, PAYMENT, walletRow, "Số dư không đủ: 5.000.000đ", {}},
        {999, PAYMENT, walletRow, "GD dưới 1.000đ", {}},
        {999, TOPUP, walletRow, nullptr, {}},
        {10'000, PAYMENT, "****1234", nullptr, "C1"},
        {9'999, PAYMENT, "****1234", "GD dưới 10.000đ", {}},
        {50'000'000, TRANSFER, "****1234", nullptr, "C1"},
        {50'000'001, TRANSFER, "****1234", "GD trên 50.000.000đ", {}},
        {10'000, PAYMENT, "****9999", "Ngân hàng đang bảo trì", {}},
        {10'000, RECHARGE, "****1234", nullptr, {}},
        {0, RECHARGE, "****1234", nullptr, "C1"},
    };
    for (const auto& [amount, type, row, reason, picked] : cases) {
        SCOPED_TRACE(std::to_string(amount) + " by " + row);
        openPicker({.transactionType = type, .needAmount = amount});
        EXPECT_TRUE(!reason || shows(reason));
        EXPECT_EQ(pick(row), picked);
        close();
    }
}

TEST_F(PickerTest, ShowsTheRowsThatItIsAskedFor) {
    openPicker({}, false);
    // With no amount given the wallet row already carries the notice about the minimum.
    EXPECT_EQ(texts(), QStringList({"Nguồn tiền giao dịch", walletRow, "Số dư: 5.000.000đ", "GD dưới 1.000đ",
                                    "Liên kết tài khoản ngân hàng"}));
    close();
    openPicker({.showZPWallet = false, .showLinkBank = false}, false);
    EXPECT_EQ(texts(), QStringList("Nguồn tiền giao dịch"));
    close();
    openPicker({.needAmount = 10'000, .points = std::make_shared<PointsPrice>()});
    EXPECT_EQ(texts().first(), "Dùng điểm");
    // Points get a heading of their own above the list; the usual one must not be repeated for it.
    EXPECT_EQ(texts().count("Nguồn tiền giao dịch"), 1);
    EXPECT_EQ(pick("Tài khoản Orvane"), std::nullopt) << "their price isn't known";
}

TEST_F(PickerTest, APriceInPointsMayComeAfterThePickerHasGone) {
    const auto price = std::make_shared<PointsPrice>();
    // Two pickers have shared this price and gone before it is loaded, so its arrival must not
    // depend on either of them.
    for (int opening = 0; opening < 2; ++opening) {
        openPicker({.needAmount = 10'000, .points = price});
        close();
    }
    price->load(10'000);
    advance(1);
    EXPECT_TRUE(waitUntil([&] { return price->quote.has_value(); }));
}

TEST_F(PickerTest, WithoutABalanceTheWalletCannotBePicked) {
    // No balance means that it is unknown, which is not the same as zero: the tap brings up a
    // notice instead of a pick.
    setBalance(std::nullopt);
    openPicker({.needAmount = 10'000});
    EXPECT_EQ(pick(walletRow), std::nullopt);
    EXPECT_TRUE(shows("Đóng")) << "the notice about it";
}

TEST_F(PickerTest, ClosesWithoutAnAnswerUnlessTheButtonIsUsed) {
    openPicker({}, false);
    tap(outlet("dimBackground"));
    advance(1);
    EXPECT_FALSE(window->rootViewController()->presentedViewController());
    EXPECT_FALSE(opener->heard);
    openPicker({});
    tap(outlet("btnClose"));
    advance(1);
    ASSERT_TRUE(opener->heard);
    EXPECT_TRUE(opener->heard->isEmpty());
}

// The top-up screen stands alone on the screen by then.
TEST_F(PickerTest, PassesOnHowATopupEnded) {
    const StandIns<Opened> screens({"TopupViewController"});
    using enum TransactionStatus;
    // After a success "card" is among the keys but holds no value, which is how the wallet is
    // reported: the money is there now. A failure has no such key, and a top-up not yet finished
    // keeps the bank.
    const std::tuple<TransactionStatus, QStringList, bool> cases[]{
        {SUCCESS, {"card", "from", "topupState"}, false},
        {FAIL, {"topupState"}, false},
        {INPROGRESS, {"card", "from", "topupState"}, true},
        {NEW, {"card", "from", "topupState"}, true},
    };
    for (const auto& [status, keys, keepsBank] : cases) {
        openPicker({.needAmount = 6'000'000, .selectedCard = sources[0]});
        tap("Nạp ngay");
        advance(1);
        ASSERT_TRUE(Opened::last);
        const auto* input = std::any_cast<TopupViewData>(&Opened::last->inputData);
        ASSERT_TRUE(input);
        // The top-up is for what is missing: 6.000.000 needed less the balance of 5.000.000.
        EXPECT_EQ(input->amount, 1'000'000);
        EXPECT_TRUE(input->isNotiTopupSuccess);

        // A weak pointer, so that the test can answer through the picker without keeping it alive,
        // and can see at the end of the round that nothing else does.
        const auto picker = Opened::last->delegate;
        ASSERT_FALSE(picker.expired());
        picker.lock()->onCloseController({{"topupSuccess", status}});
        advance();
        ASSERT_TRUE(opener->heard);
        EXPECT_EQ(opener->heard->keys(), keys);
        EXPECT_EQ(opener->heard->value("card").has_value(), keepsBank);
        EXPECT_EQ(value<TransactionStatus>(*opener->heard, "topupState"), status);
        close();
        EXPECT_TRUE(picker.expired());
    }
}

TEST_F(PickerTest, PassesOnThatABankWasLinked) {
    const StandIns<Opened> screens({"AddLinkBankViewController"});
    openPicker({});
    tap("Liên kết tài khoản ngân hàng");
    advance(1);
    ASSERT_TRUE(Opened::last);
    const auto picker = Opened::last->delegate.lock();
    ASSERT_TRUE(picker);
    picker->onCloseController({{"linkBankSuccess", true}});
    // Read without letting time pass, so the news of a linked bank has to be handed on within the
    // call.
    ASSERT_TRUE(opener->heard);
    EXPECT_EQ(opener->heard->keys(), QStringList("linkBankSuccess"));
}

IN_BOTH_LANGUAGES(PickerLooks);

TEST_P(PickerLooks, EachForm) {
    signIn();
    const auto price = std::make_shared<PointsPrice>(), refused = std::make_shared<PointsPrice>();
    // Set before the forms are built, because the form named "points" takes its selected balance
    // from this quote.
    price->quote = {.maxPoint = 500, .availablePoint = 2'000};
    refused->error = {"1", "Điểm tạm khóa"};
    // Marks both prices as settled, one with a quote and one with an error. The form named
    // "waiting" gets a fresh price that is left as it was made.
    price->isAwaited = refused->isAwaited = false;
    const std::pair<const char*, SourcePickerInput> forms[]{
        {"wallet", {.needAmount = 100'000}},
        {"short", {.needAmount = 6'000'000, .selectedCard = sources[0]}},
        {"limits", {.needAmount = 200'000'000}},
        {"points", {.needAmount = 100'000, .points = price, .selectedSubBalance = price->quote}},
        {"waiting", {.needAmount = 100'000, .points = std::make_shared<PointsPrice>()}},
        {"refused", {.needAmount = 100'000, .points = refused}},
    };
    for (const auto& [name, input] : forms) {
        openPicker(input);
        settle();
        look(QString("sources-picker-") + name, givenColours);
        close();
    }
}
