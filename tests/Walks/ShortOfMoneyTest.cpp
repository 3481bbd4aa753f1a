/*
 * Follows payments that cost more than the wallet holds, from the last screen before paying to the
 * result. The table of ways says how to reach that screen and what the payment costs, and the
 * fixture walks there in its constructor. Each test then finds the money differently, by a top-up
 * or a newly linked bank, and must come back to the same screen to pay. The ledger, the balance
 * and the host's answer show that it was paid once. Two more fixtures use the same ways for a
 * top-up that stays pending and a balance that did not load.
 */
#include "Walks/WalkTest.h"

namespace {

using enum RouteExport;

// A way to the last screen before a payment of more than the wallet holds.
struct Way {
    const char* name;
    std::function<void(WalkTest&)> walk;
    // Pays on the last screen, and must be the label as it stands there.
    QString button;
    QString serviceCode;
    qint64 cost;         // with its fee
    QString hostHears{}; // once the result has closed itself; nothing where the wallet's home goes on
    // Then no bank can be chosen for the payment itself, so a bank helps only by way of a top-up.
    bool onlyWalletPays = false;
};

void PrintTo(const Way& way, std::ostream* out) { *out << way.name; }

void toTicket(WalkTest& user) {
    user.enter(XQ_PAYMENT, {{"amount", 100'000}, {"orderId", QString("ORDER-1")}, {"bookingId", QString("BOOK42")}});
}

void toCode(WalkTest& user) {
    user.enter(QR_PAYMENT);
    user.scan(SampleCode::Dynamic);
}

void toBill(WalkTest& user) {
    user.enter(HOME);
    user.scrollDown();
    user.tapThrough({"Hoá đơn", "Cấp nước Cao Nguyên", "Tiếp tục"});
}

void toAirtime(WalkTest& user) {
    user.enter(HOME);
    user.tapThrough({"Nạp điện thoại", "100.000đ", "Nạp ngay"});
}

void toFriend(WalkTest& user) {
    user.enter(QR_PAYMENT);
    user.scan(SampleCode::Friend);
    user.tapThrough({"100.000", "Chuyển tiền"});
}

void toBankAccount(WalkTest& user) {
    user.enter(HOME);
    user.tapThrough({"Chuyển tiền", "Chuyển tiền đến Ngân hàng", "An Phú"});
    user.fill("Nhập số tài khoản", "0123456789");
    user.fill("Nhập số tiền", "100000");
    user.tapThrough({"Chuyển tiền"});
}

// Each cost lies above the 20'000 that the wallet starts with. The order matters too, as
// UnknownBalanceTest takes the first four.
const Way ways[]{
    {"Ticket", toTicket, "Thanh toán", "PAYMENT", 101'100, "false, 1, false, true, false"},
    {"Code", toCode, "Thanh toán", "MERCHANT_VNPAY", 85'000, "false, 1, false, true, false, false"},
    {"Bill", toBill, "Thanh toán", "BILL_WATTER", 128'000},
    {"Airtime", toAirtime, "Thanh toán", "TOPUP_MOBILE", 100'000},
    {"Friend", toFriend, "Chuyển tiền", "TRANSFER_MONEY", 101'100, "false, 1, false, true, false, false"},
    {"BankAccount", toBankAccount, "Chuyển tiền", "TRANSFER_IBFT", 101'100, {}, true},
};

class ShortOfMoneyTest : public WalkTest, public testing::WithParamInterface<Way> {
protected:
    explicit ShortOfMoneyTest(qint64 balance = 20'000) {
        // The balance must be set before the walk, since the screens load it on the way. The
        // member way is already bound when this body runs.
        setBalance(balance);
        way.walk(*this);
        payingScreen = topScreen();
    }

    QStringList wayToTopup() const {
        // A payment with several sources reaches the top-up through its list of them, and the
        // others have a button for it on the screen.
        return way.onlyWalletPays ? QStringList{"Nạp thêm"} : QStringList{"Thay đổi", "Nạp ngay"};
    }
    void openTopup() {
        tapThrough(wayToTopup());
        tapThrough({"200.000", "Nạp tiền"});
    }

    // Where only the wallet pays, the bank is linked from the top-up.
    void openLinking(const QString& bank) {
        if (way.onlyWalletPays) openTopup();
        tapThrough({"Thay đổi", "Liên kết tài khoản ngân hàng", bank});
    }

    void payFromWallet() {
        wait(3);
        ASSERT_EQ(topScreen(), payingScreen);
        // The 20.000 from the start and the top-up of 200.000.
        EXPECT_TRUE(shows("220.000đ")) << qPrintable(texts().join(" | "));
        EXPECT_EQ(hostStatus(), 2) << "a top-up is not what the host waits for";
        tapAndSettle(way.button);
        enterPin();
        // For the ticket, 220'000 less 101'100 leaves 118'900.
        EXPECT_EQ(balance(), 220'000 - way.cost);
    }

    void payFromLinked(const QString& bank, bool hasPage) {
        wait(4);
        tapThrough({"Thay đổi", bank, way.onlyWalletPays ? "Nạp tiền" : way.button});
        enterPin();
        if (hasPage) confirmAtBank();
        // Here the linked bank has only paid for the top-up, so the payment itself is still to
        // come. Otherwise the bank has paid directly, and the wallet keeps its 20'000.
        if (way.onlyWalletPays) return payFromWallet();
        EXPECT_EQ(balance(), 20'000);
    }

    void expectPaidOnce(QStringList before) {
        EXPECT_TRUE(shows("Giao dịch thành công")) << qPrintable(texts().join(" | "));
        // The payment's row is added behind those expected before it, so an extra or repeated row
        // fails here.
        EXPECT_EQ(ledger(), before << way.serviceCode + " SUCCESS");
        wait(10);
        // Joined into one text, no answer equals the empty hostHears, and a second answer would
        // show as a difference.
        EXPECT_EQ(hostHeard.join(" and "), way.hostHears);
    }

    // The flag serves as the count, which gives one row when it is true and none when it is false.
    QStringList topupIfNeeded() const { return QStringList(way.onlyWalletPays, "CASHIN SUCCESS"); }

    const Way& way = GetParam();
    QString payingScreen;
};

INSTANTIATE_TEST_SUITE_P(Walks, ShortOfMoneyTest, testing::ValuesIn(ways), testing::PrintToStringParamName());

TEST_P(ShortOfMoneyTest, TopsUpFromTheBankAndPays) {
    openTopup();
    tapAndSettle("Nạp tiền");
    enterPin();
    enterOtp();
    payFromWallet();
    expectPaidOnce({"CASHIN SUCCESS"});
}

TEST_P(ShortOfMoneyTest, TheProposedTopUpIsEnough) {
    // The proposed amount is kept as it stands. For the ticket that is 101'100 less 20'000, or
    // 81'100.
    tapThrough(wayToTopup() + QStringList{"Nạp tiền", "Nạp tiền"});
    enterPin();
    enterOtp();
    wait(3);
    tapAndSettle(way.button);
    enterPin();
    // The proposal covers just what is missing, so nothing is left over.
    EXPECT_EQ(balance(), 0);
    expectPaidOnce({"CASHIN SUCCESS"});
}

TEST_P(ShortOfMoneyTest, TopsUpFromTheCardAndPays) {
    openTopup();
    tapThrough({"Thay đổi", "An Phú", "Nạp tiền"});
    enterPin();
    confirmAtBank();
    payFromWallet();
    expectPaidOnce({"CASHIN SUCCESS"});
}

TEST_P(ShortOfMoneyTest, LinksAPartnerBankAndPays) {
    openLinking("BIDV");
    fill("Số thẻ / số tài khoản", "12340001");
    tapAndSettle("Liên kết ngay");
    enterOtp();
    payFromLinked("BIDV", false);
    // Linking a partner bank leaves no row of its own in the ledger, unlike the card's LINK_CARD.
    expectPaidOnce(topupIfNeeded());
}

TEST_P(ShortOfMoneyTest, LinksACardAndPays) {
    openLinking("Hạ Long");
    confirmAtBank();
    payFromLinked("Hạ Long", true);
    expectPaidOnce(QStringList{"LINK_CARD SUCCESS"} + topupIfNeeded());
}

TEST_P(ShortOfMoneyTest, ATokenThatExpiresOnTheWayEndsTheFlow) {
    openLinking("BIDV");
    fill("Số thẻ / số tài khoản", "12340001");
    // Expires only after the form is filled, so that sending the link is what runs into it.
    backend().expire("token");
    tapAndSettle("Liên kết ngay");
    wait(3);
    EXPECT_EQ(topScreen(), "");
    ASSERT_EQ(hostHeard.size(), 1);
    // Only the first five values are compared, because a ticket's answer ends there and the others
    // have a sixth.
    EXPECT_TRUE(hostHeard[0].startsWith("false, 2, false, false, true")) << qPrintable(hostHeard[0]);
}

TEST_P(ShortOfMoneyTest, APushOverTheBanksOverTheTopupIsFollowed) {
    openTopup();
    tapThrough({"Thay đổi", "Liên kết tài khoản ngân hàng"});
    push(R"({"id": "1", "phone": "0901234567", "action": "MY_QR"})");
    wait(3);
    // The ways that start from the wallet's home have no answer for the host in the table. Their
    // home can follow the push, while the other flows end and answer.
    const bool hasHome = way.hostHears.isEmpty();
    EXPECT_EQ(topScreen(), hasHome ? "MyQrViewController" : "");
    EXPECT_EQ(hostHeard.size(), hasHome ? 0 : 1);
}

// What is missing ends in 05: the top-up stays pending.
class PendingTopupTest : public ShortOfMoneyTest {
protected:
    // For the ticket, 101'100 less 20'095 leaves 81'005 to top up. The other costs end in 000 or
    // 100 as well, so the missing sum ends in 05 for each way.
    PendingTopupTest() : ShortOfMoneyTest(20'095) {}
};
INSTANTIATE_TEST_SUITE_P(Walks, PendingTopupTest, testing::ValuesIn(ways), testing::PrintToStringParamName());

TEST_P(PendingTopupTest, StaysUntilItIsReadAndIsNotProposedAgainOnceTheMoneyIsThere) {
    tapThrough(wayToTopup() + QStringList{"Nạp tiền", "Nạp tiền"});
    enterPin();
    enterOtp();
    // A pending result must not close itself, however long it waits to be read.
    wait(40);
    EXPECT_NE(topScreen(), payingScreen);
    setBalance(500'000);
    tapAndSettle("Hoàn thành");
    ASSERT_EQ(topScreen(), payingScreen);
    wait(3);
    EXPECT_EQ(hostStatus(), 2) << "a top-up is not what the host waits for";
    // A bank may still be the chosen source, so the wallet is picked by hand where there is a
    // choice.
    if (!way.onlyWalletPays) tapThrough({"Thay đổi", "Ví Zuvela Pay"});
    tapAndSettle(way.button);
    enterPin();
    EXPECT_EQ(balance(), 500'000 - way.cost);
    EXPECT_TRUE(shows("Giao dịch thành công"));
}

// The balance failed to load once, when the paying screen opened.
class UnknownBalanceTest : public WalkTest, public testing::WithParamInterface<Way> {};
// The first four ways only, which leaves out both transfers. A new way put in front of them would
// shift this choice.
INSTANTIATE_TEST_SUITE_P(Walks, UnknownBalanceTest, testing::ValuesIn(ways, ways + 4),
                         testing::PrintToStringParamName());

TEST_P(UnknownBalanceTest, ClosingItsNoticeLoadsItAndThePaymentGoesOn) {
    // Must come before the walk, as the paying screen asks for the balance when it opens.
    backend().refuse("BALANCE", "999");
    GetParam().walk(*this);
    tapAndSettle(GetParam().button);
    EXPECT_TRUE(shows("đang được cập nhật"));
    // From here on the balance loads, so closing the notice is what brings it in.
    backend().answer("BALANCE", {.body = R"({"resCode": "000", "resData": {"balance": 5000000}})"});
    tapThrough({"Đóng", "Thay đổi", "HDBank", GetParam().button});
    enterPin();
    enterOtp();
    EXPECT_EQ(ledger(), QStringList{GetParam().serviceCode + " SUCCESS"});
}
}
