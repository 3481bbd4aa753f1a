/*
 * Checks which source a SofCell settles on, whom it tells, and how it takes new amounts and the
 * answers of other screens. A test hands sources, amount and transaction type to setupData or
 * setupSingleData, then compares the texts with what Payment and calledBack have recorded. The
 * wallet's balance is no argument but shared state, so setBalance has to come before the fill it
 * should affect. Later fills work on the state the row already has; newCell gives a row without a
 * past.
 */
#include "Features/Bases/Sources/SofCell.h"

#include "Features/Bases/Sources/SourcesTest.h"
#include "Support/LooksTest.h"

namespace {

using enum TypeTransaction;

// Hosts the row and writes down what its delegate hears: the ID of a bank, or "wallet" for a value
// that holds no BankData.
struct Payment : UIViewController, SofCellDelegate {
    void updateSelectedBank(const std::any& bank) override {
        const auto* linked = std::any_cast<ListSof::BankData>(&bank);
        chosen += linked ? linked->id : "wallet";
    }
    void onLinkbankState(const ZPay::Dictionary& data) override { passedOn += data.keys().join(' '); }

    QStringList chosen, passedOn;
};

class SofCellTest : public SourcesTest {
protected:
    SofCellTest() { cell = newCell(); }

    // Clears the records of choices and takes the old row out of the view, so that neither earlier
    // choices nor its texts can satisfy a later check.
    std::shared_ptr<SofCell> newCell() {
        payment->chosen.clear();
        calledBack.clear();
        while (!payment->view()->subviews().empty()) payment->view()->subviews().front()->removeFromSuperview();
        const auto row = loadView<SofCell>();
        payment->view()->setBackgroundColor(UIColor::white);
        payment->view()->addSubview(row);
        row->setTranslatesAutoresizingMaskIntoConstraints(false);
        row->setHeight(SofCell::height);
        row->delegate = payment;
        row->selectedBankCallBack = [this](const auto& bank) { calledBack += bank ? bank->id : "none"; };
        return row;
    }
    // Reads the label itself, so that a test can also tell that there is no obstacle.
    QString obstacle() const { return dynamic_cast<UILabel*>(outlet("sofStatusLabel"))->text(); }

    const std::shared_ptr<Payment> payment = open(std::make_shared<Payment>());
    QStringList calledBack;
    std::shared_ptr<SofCell> cell;
};

using SofCellLooks = LooksTest<SofCellTest>;

}

TEST_F(SofCellTest, TheWalletGivesWayOnlyWhenItCannotPay) {
    // The wallet pays 5,000,000 exactly, but one less brings C1, unless the banks are inactive. An
    // amount of 100,000,001 is over the wallet's own limit, so C1 is proposed despite the large
    // balance and then shows its lower limit of 50,000,000. Too small an amount is an obstacle but
    // no reason to switch. An amount of 0 raises no obstacle, and neither does an unknown balance.
    const struct {
        std::optional<qint64> balance;
        qint64 amount;
        bool isBankActive;
        const char *source, *chosen, *obstacle;
    } cases[]{
        {5'000'000, 5'000'000, true, "Ví Zuvela Pay: 5.000.000đ", "", ""},
        {4'999'999, 5'000'000, true, "HDBank: **** 1234", "C1", ""},
        {4'999'999, 5'000'000, false, "Ví Zuvela Pay: 4.999.999đ", "", "Số dư không đủ"},
        {900'000'000, 100'000'001, true, "HDBank: **** 1234", "C1", "GD trên 50.000.000đ"},
        {5'000'000, 999, true, "Ví Zuvela Pay: 5.000.000đ", "", "GD dưới 1.000đ"},
        {5'000'000, 0, true, "Ví Zuvela Pay: 5.000.000đ", "", ""},
        {std::nullopt, 999, true, "Đang cập nhật", "", ""},
    };
    for (const auto& [balance, amount, isBankActive, source, chosen, reason] : cases) {
        SCOPED_TRACE(source + std::to_string(amount));
        cell = newCell();
        for (auto& bank : sources) bank.active = isBankActive;
        setBalance(balance);
        // The second fill must not announce the choice again: C1 is expected once, not twice.
        for (int fill = 0; fill < 2; ++fill) cell->setupData(sources, amount, true, true, TRANSFER);
        EXPECT_TRUE(shows(source));
        EXPECT_EQ(obstacle(), reason);
        EXPECT_EQ(payment->chosen.join(' '), chosen);
        EXPECT_EQ(calledBack.join(' '), chosen);
    }
}

TEST_F(SofCellTest, TheWayToChangeComesBackWithTheBalance) {
    setBalance(std::nullopt);
    cell->setupData(sources, 10'000, true, true, TRANSFER);
    EXPECT_FALSE(shows("Thay đổi"));
    setBalance(20'000);
    cell->setupData(sources, 10'000, true, true, TRANSFER);
    EXPECT_TRUE(shows("Thay đổi"));
}

TEST_F(SofCellTest, ACardOfTheCardSwitchTakesNoWithdrawal) {
    const auto card = sources[2];
    // For a withdrawal this card is passed over, which leaves nothing to change to. The same list
    // with TOPUP chooses it.
    cell->setupData({sources[0], card}, 50'000, false, false, WITHDRAW);
    EXPECT_EQ(payment->chosen, QStringList());
    EXPECT_FALSE(shows("Thay đổi"));
    cell->setupData({sources[0], card}, 50'000, false, true, TOPUP);
    EXPECT_EQ(payment->chosen, QStringList("C2"));
    // Here the delegate hears of the choice but selectedBankCallBack doesn't, unlike in the
    // transfers above.
    EXPECT_EQ(calledBack, QStringList());
    EXPECT_TRUE(shows("Tài khoản liên kết: An Phú"));
}

TEST_F(SofCellTest, AGivenBankIsChosenAndCheckedAgainstEachAmount) {
    // A bank that isn't in the list leaves nothing chosen.
    cell->setupSingleData(sources, "none", 50'000, false, true, TOPUP);
    EXPECT_EQ(payment->chosen, QStringList());
    cell->setupSingleData(sources, "HDB", 50'000, false, true, TOPUP);
    EXPECT_EQ(payment->chosen, QStringList("C1"));
    // A new amount is checked against the limits of the chosen bank without another fill: 5,000 is
    // under its 10,000, and 0 clears the obstacle.
    cell->updateAmount(5'000);
    EXPECT_EQ(obstacle(), "GD dưới 10.000đ");
    cell->updateAmount(0);
    EXPECT_EQ(obstacle(), "");

    // This ID has no entry among the supported banks, so the name has to come from the card's own
    // bankShortName.
    auto unknown = sources[1];
    unknown.bankId = "NEW";
    unknown.bankShortName = "Tân Lập";
    unknown.status = "INACTIVE";
    cell->setupSingleData({unknown}, "NEW", 50'000, false, true, TOPUP);
    EXPECT_TRUE(shows("Tài khoản liên kết: Tân Lập"));
    EXPECT_EQ(obstacle(), "Ngân hàng đang bảo trì");
}

TEST_F(SofCellTest, APickOutlivesTheNextFill) {
    cell->setupData(sources, 6'000'000, true, true, TRANSFER);
    tapAndSettle("Thay đổi");
    tapAndSettle("****5678");
    // The wallet is still short of 6,000,000, so a fill that forgot the pick would propose C1
    // again and add a third entry.
    cell->setupData(sources, 6'000'000, true, true, TRANSFER);
    EXPECT_TRUE(shows("An Phú: **** 5678"));
    EXPECT_EQ(payment->chosen, QStringList({"C1", "C2"}));
    EXPECT_EQ(calledBack, payment->chosen);
}

TEST_F(SofCellTest, AsksOnceForTheSourcesOfANewAmount) {
    QStringList heard;
    cell->showLoading = [&](bool show) { heard += show ? "cover" : "bare"; };
    cell->showErrorSof = [&](const QString& message) { heard += message; };
    cell->setupData(sources, 50'000, false, true, TOPUP);

    backend().refuse("ZPAY_LIST_SOF_PAYMENT", "028", "Thử lại sau");
    // The list is fetched on the tap, not here. When it is refused, the cover is lifted before the
    // message comes, and the picker stays closed.
    cell->updateAmount(60'000);
    tapAndSettle("Thay đổi");
    EXPECT_EQ(heard, QStringList({"cover", "bare", "Thử lại sau"}));
    EXPECT_FALSE(payment->presentedViewController());

    backend().reset();
    cell->updateAmount(70'000);
    // The second round opens the picker with the list from the first, as the amount hasn't
    // changed.
    for (int round = 0; round < 2; ++round) {
        tapAndSettle("Thay đổi");
        EXPECT_TRUE(payment->presentedViewController());
        back();
    }
    const auto requests = backend().requests("ZPAY_LIST_SOF_PAYMENT");
    ASSERT_EQ(requests.size(), 1);
    // A TOPUP is asked for under the service name CASHIN.
    EXPECT_TRUE(requests[0].path.contains("service=CASHIN") && requests[0].path.contains("amount=70000"));
}

TEST_F(SofCellTest, AfterATopupTheWalletPays) {
    int topups = 0;
    cell->onTopup = [&] { ++topups; };
    cell->setupData(sources, 6'000'000, true, true, TRANSFER);
    // The balance already covers the amount when the report arrives. The empty card in the report
    // is the wallet, which selectedBankCallBack records as "none".
    setBalance(6'000'000);
    cell->onCloseController({{"from", QString("PaymentCardSelectorViewController")},
                             {"card", {}},
                             {"topupState", TransactionStatus::SUCCESS}});
    advance();
    EXPECT_TRUE(shows("Ví Zuvela Pay: 6.000.000đ"));
    EXPECT_TRUE(shows("Nạp tiền vào ví thành công"));
    EXPECT_EQ(calledBack, QStringList({"C1", "none"}));
    EXPECT_EQ(topups, 1);

    // Reports of this kind are passed to the delegate, including a failed link. Both keys of the
    // first one arrive in a single call, in alphabetical order.
    cell->onCloseController({{"popTopHomeTokenExprire", true}, {"exitSDK", true}});
    cell->onCloseController({{"linkBankSuccess", false}});
    EXPECT_EQ(payment->passedOn, QStringList({"exitSDK popTopHomeTokenExprire", "linkBankSuccess"}));
}

IN_BOTH_LANGUAGES(SofCellLooks);

TEST_P(SofCellLooks, ABankThatCannotPay) {
    signIn();
    // The row made in the constructor is older than the sign-in, so a new one is needed for the
    // picture.
    cell = newCell();
    cell->setupData(sources, 60'000'000, false, true, TOPUP);
    settle();
    look("sources-row");
}
