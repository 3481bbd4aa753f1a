/*
 * Checks how a SofView proposes a source, says why it can't pay, and takes the answers of the
 * picker, the top-up and the bank linking. Sources and amount go in through updateData, followed
 * by updateView to show the result. Answers of other screens are fed straight into
 * onCloseController, which needs no updateView after it. The balance is read from shared state,
 * and Payment records what the delegate is told.
 */
#include "Features/Bases/Sources/SofView.h"

#include "Features/Bases/Sources/SourcesTest.h"
#include "Support/LooksTest.h"

namespace {

// A paying screen.
struct Payment : UIViewController, SofCellDelegate {
    void updateSelectedBank(const std::any& bank) override {
        // This form of any_cast gives null for another type instead of throwing. A value that is
        // neither empty nor a bank is therefore counted as points.
        const auto* linked = std::any_cast<ListSof::BankData>(&bank);
        chosen += linked ? linked->id : bank.has_value() ? "points" : "wallet";
    }
    void onLinkbankState(const ZPay::Dictionary& data) override { passedOn += data.keys().join(' '); }

    QStringList chosen, passedOn;
};

class SofViewTest : public SourcesTest {
protected:
    SofViewTest() { placeView(); }

    // The old view has to go first, or its texts would still be found beside those of the new one.
    void placeView() {
        if (view) view->removeFromSuperview();
        view = loadView<SofView>();
        view->showInView(*payment->view());
        view->delegate = payment;
    }

    void pay(qint64 amount, bool hasPoints = false) {
        view->updateData(sources, amount, hasPoints);
        view->updateView();
    }
    // Reports a choice as the picker would. The sender's name matters: a card from elsewhere is
    // ignored. An empty value picks the wallet.
    void pick(const std::any& card) {
        view->onCloseController({{"from", QString("PaymentCardSelectorViewController")}, {"card", card}});
    }

    const std::shared_ptr<Payment> payment = open(std::make_shared<Payment>());
    std::shared_ptr<SofView> view;
};

using SofViewLooks = LooksTest<SofViewTest>;

}

TEST_F(SofViewTest, ProposesABankWhenTheWalletCannotPay) {
    // The wallet takes 1,000 to 100,000,000 and the bank 10,000 to 50,000,000. With 900,000,000 in
    // the wallet, an amount of 100,000,000 stays there, while one more goes to C1, which then
    // shows its own limit. If the bank is inactive, the wallet stays and shows 100,000,000
    // instead. For 999, the limit named is that of the source shown: 10,000 for the bank, 1,000
    // for the wallet.
    const struct {
        qint64 balance, amount;
        bool isBankActive;
        const char *source, *chosen, *obstacle;
    } cases[]{
        {5'000'000, 5'000'000, true, "Ví Zuvela Pay: 5.000.000đ", "", ""},
        {4'999'999, 5'000'000, true, "HDBank: **** 1234", "C1", ""},
        {4'999'999, 5'000'000, false, "Ví Zuvela Pay: 4.999.999đ", "", ""},
        {900'000'000, 100'000'000, true, "Ví Zuvela Pay: 900.000.000đ", "", ""},
        {900'000'000, 100'000'001, true, "HDBank: **** 1234", "C1", "GD trên 50.000.000đ"},
        {900'000'000, 100'000'001, false, "Ví Zuvela Pay: 900.000.000đ", "", "GD trên 100.000.000đ"},
        {0, 50'000'000, true, "HDBank: **** 1234", "C1", ""},
        {0, 999, true, "HDBank: **** 1234", "C1", "GD dưới 10.000đ"},
        {5'000'000, 1'000, true, "Ví Zuvela Pay: 5.000.000đ", "", ""},
        {5'000'000, 999, true, "Ví Zuvela Pay: 5.000.000đ", "", "GD dưới 1.000đ"},
    };
    for (const auto& [balance, amount, isBankActive, source, chosen, obstacle] : cases) {
        SCOPED_TRACE(std::to_string(balance) + " for " + std::to_string(amount));
        pick({}); // the wallet, as at first
        // Comes after the pick, which itself tells the delegate about the wallet.
        payment->chosen.clear();
        for (auto& bank : sources) bank.active = isBankActive;
        setBalance(balance);
        pay(amount);
        EXPECT_TRUE(shows(source));
        EXPECT_EQ(payment->chosen.join(' '), chosen);
        EXPECT_EQ(dynamic_cast<UILabel*>(outlet("sofStatusLabel"))->text(), obstacle);
        EXPECT_EQ(outlet("dimView")->isHidden(), !*obstacle);
        // Leaves a state in which the wallet can pay. Otherwise the pick that opens the next round
        // would make the view propose a bank again.
        setBalance(900'000'000);
        view->updateData(std::nullopt, 1'000);
    }
}

TEST_F(SofViewTest, ABankThatCannotPaySaysWhy) {
    // The status doesn't keep a bank from being proposed, unlike the active flag. It is shown as
    // an obstacle instead.
    for (auto& bank : sources) bank.status = "INACTIVE";
    pay(6'000'000);
    EXPECT_TRUE(shows("Ngân hàng đang bảo trì"));
    sources[1].status = "ACTIVE";
    pick(sources[1]);
    EXPECT_FALSE(shows("Ngân hàng đang bảo trì"));
    // With nullopt for the sources the picked bank stays, and the new amount is held against its
    // limit.
    view->updateData(std::nullopt, 60'000'000);
    view->updateView();
    EXPECT_TRUE(shows("GD trên 50.000.000đ"));
}

TEST_F(SofViewTest, WithoutABalanceThereIsNothingToChange) {
    pay(999);
    EXPECT_TRUE(shows("GD dưới 1.000đ"));
    setBalance(std::nullopt);
    pay(10'000);
    EXPECT_TRUE(shows("Đang cập nhật"));
    EXPECT_FALSE(shows("GD dưới 1.000đ"));
    EXPECT_FALSE(shows("Thay đổi"));
    setBalance(20'000);
    // No new data is needed, because the view looks up the balance when it updates.
    view->updateView();
    EXPECT_TRUE(shows("Thay đổi"));
    view->showLinkBank(true);
    view->updateView();
    EXPECT_FALSE(shows("Thay đổi"));
    EXPECT_TRUE(shows("Liên kết"));
}

TEST_F(SofViewTest, TakesWhatThePickerAnswers) {
    pay(6'000'000);
    pick(sources[2]);
    EXPECT_TRUE(shows("An Phú: **** 5678"));
    pick(SofView::Quote{});
    EXPECT_TRUE(shows("Số dư: --"));
    pick({}); // the wallet is still short
    EXPECT_TRUE(shows("HDBank: **** 1234"));
    // C1 is proposed for the short wallet, C2 and the points are picked, and picking the wallet is
    // announced before the view goes back to C1.
    EXPECT_EQ(payment->chosen, QStringList({"C1", "C2", "points", "wallet", "C1"}));
}

TEST_F(SofViewTest, PassesOnHowOtherScreensEnded) {
    view->onCloseController({{"popTopHomeTokenExprire", true}, {"exitSDK", true}});
    EXPECT_EQ(payment->passedOn.size(), 1);
    // These three keys make three calls, which brings the count from 1 to 4. The pair above made
    // just one.
    view->onCloseController({{"linkBankSuccess", false}, {"popTopHome", true}, {"exitSDK", true}});
    EXPECT_EQ(payment->passedOn.size(), 4);
    // Nothing comes of this report: 1 is not a bool, and the card isn't sent by the picker.
    view->onCloseController({{"linkBankSuccess", 1}, {"from", QString("elsewhere")}, {"card", sources[1]}});
    EXPECT_EQ(payment->passedOn.size(), 4);
    EXPECT_EQ(payment->chosen, QStringList());
}

TEST_F(SofViewTest, SaysHowATopupEnded) {
    using enum TransactionStatus;
    const std::tuple<TransactionStatus, const char*, const char*> cases[]{
        {SUCCESS, "Nạp tiền vào ví thành công", "Ví Zuvela Pay: 9.000.000đ"},
        {FAIL, "Nạp tiền vào ví không thành công", "HDBank: **** 1234"},
        {INPROGRESS, "Giao dịch đang xử lý", "HDBank: **** 1234"},
        {NEW, "Giao dịch đang xử lý", "HDBank: **** 1234"},
    };
    int topups = 0;
    view->onTopup = [&] { ++topups; };
    for (const auto& [status, toast, source] : cases) {
        setBalance(5'000'000);
        pay(6'000'000);
        // Enough for 6,000,000 in all four cases, so the return to the wallet depends on the
        // status and not on the balance.
        setBalance(9'000'000);
        view->onCloseController({{"topupState", status}});
        advance();
        EXPECT_TRUE(shows(toast)) << toast;
        EXPECT_TRUE(shows(source)) << toast;
        // Lets the toast go before the next round. INPROGRESS and NEW share a text, so a leftover
        // would hide a missing one.
        advance(2);
    }
    EXPECT_EQ(topups, 3) << "not after a failure";
}

TEST_F(SofViewTest, AfterATopupTheBalanceIsAskedForUnlessTheAnswerHasBroughtIt) {
    pay(100'000);
    // With the balance expired, the lack of a request after the failure can't be put down to one
    // that is still fresh.
    balances().expire();
    view->onCloseController({{"topupState", TransactionStatus::FAIL}});
    settle();
    EXPECT_TRUE(backend().requests("BALANCE").isEmpty());
    backend().change("BALANCE", R"({"resData": {"balance": 7000000}})");
    for (int topup = 0; topup < 2; ++topup) view->onCloseController({{"topupState", TransactionStatus::INPROGRESS}});
    settle();
    EXPECT_TRUE(shows("Ví Zuvela Pay: 7.000.000đ"));
    view->onCloseController({{"topupState", TransactionStatus::INPROGRESS}});
    settle();
    // Two requests in all for the three top-ups in progress.
    EXPECT_EQ(backend().requests("BALANCE").size(), 2);
}

TEST_F(SofViewTest, WithNoOtherSourceOnlySomePaymentsOpenThePicker) {
    int asked = 0;
    view->selectedBankCallBack = [&] { ++asked; };
    // An empty list says that there are no other sources, while nullopt would leave that open.
    view->updateData(QList<ListSof::BankData>(), 10'000);
    view->updateView();
    view->transferType = TypeTransaction::TOPUP;
    tap("Thay đổi");
    advance(1);
    // A top-up hands the tap to the callback and opens no picker. A payment does the reverse, so
    // the count stays at 1 below.
    EXPECT_EQ(asked, 1);
    EXPECT_FALSE(payment->presentedViewController());
    view->transferType = TypeTransaction::PAYMENT;
    tap("Thay đổi");
    advance(1);
    EXPECT_EQ(asked, 1);
    EXPECT_TRUE(payment->presentedViewController());
}

TEST_F(SofViewTest, PaysWithPointsOnceTheirPriceIsKnown) {
    pay(100'000, true);
    view->fetchOrvane();
    tap("Thay đổi");
    // Long enough to open the picker but too short for the price, so the first tap on the points
    // must leave the picker open.
    advance(0.25);
    tap("Tài khoản Orvane");
    advance(1);
    ASSERT_TRUE(shows("Tài khoản Orvane")) << "the price isn't known yet";
    ASSERT_TRUE(waitUntil([&] { return shows("100.000đ = 500 điểm"); }));
    tap("Tài khoản Orvane");
    advance(1);
    EXPECT_EQ(payment->chosen, QStringList("points"));
    EXPECT_TRUE(shows("Số dư: 2.000 điểm"));
    // The picker waits for the request that fetchOrvane started instead of sending its own.
    EXPECT_EQ(backend().requests("ORVANE_EXCHANGE").size(), 1);
}

TEST_F(SofViewTest, APriceThatDidNotComeIsAskedForAgainByThePicker) {
    pay(100'000, true);
    backend().refuse("ORVANE_EXCHANGE", "999");
    view->fetchOrvane();
    advance(0.3);
    settle();
    // Ends the refusal, so the price can come only from a new request made once the picker opens.
    backend().reset();
    tapAndSettle("Thay đổi");
    wait(1);
    EXPECT_TRUE(shows("100.000đ = 500 điểm"));
}

IN_BOTH_LANGUAGES(SofViewLooks);

TEST_P(SofViewLooks, EachForm) {
    // The forms are shown one after another in the same view, so their order matters: "bonus", for
    // example, keeps the amount of 100,000 set by "wallet".
    const std::pair<const char*, std::function<void()>> forms[]{
        {"wallet", [this] { pay(100'000); }},
        {"bonus", [this] { view->setSubBalance(false, 50'000, 20'000), view->updateView(); }},
        {"bank", [this] { pay(6'000'000); }},
        {"limit", [this] { pay(60'000'000); }},
        {"points", [this] { pick(SofView::Quote{.availablePoint = 2'000}); }},
        {"link", [this] { view->showLinkBank(true); }},
        {"updating", [this] { setBalance(std::nullopt), pick({}); }},
    };
    signIn();
    placeView(); // in the language and the colours of this session
    for (const auto& [name, show] : forms) {
        show();
        settle();
        look(QString("sources-view-") + name, givenColours);
    }
}
