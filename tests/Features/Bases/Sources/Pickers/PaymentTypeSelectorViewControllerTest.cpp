/*
 * Opens the payment source selector through its route, against a backend whose answers a test can
 * alter, and checks what the screen shows and what it hands back. Its answers arrive in reports as
 * dictionaries, and the tests read the chosen source from the key "card". Backend answers, network
 * state and sign-in are set before openRoute, because the screen loads while it opens. Screens the
 * selector would lead to are replaced by Detour, so a test decides what is reported on the way
 * back.
 */
#include "Features/Bases/Sources/Pickers/PaymentTypeSelectorViewController.h"

#include "Support/LooksTest.h"
#include "Support/StandIns.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"

namespace {

struct Detour : BaseViewController {
    QString name;
};

class PaymentTypeSelectorTest : public FlowTest {
protected:
    // Closes the Detour on top and reports only once the dismissal has completed. The lambda
    // copies the shared pointer, which keeps the detour alive until then. A failed ASSERT_TRUE
    // leaves just this helper, so the calling test would go on.
    void leaveDetour(const Dictionary& report) {
        const auto detour = shared(dynamic_cast<Detour*>(getTopViewController()));
        ASSERT_TRUE(detour);
        detour->dismissViewController(false, [=] { detour->sendToDelegate(report); });
        settle();
    }

    const StandIns<Detour> detours{{"TopupViewController", "AddLinkBankViewController"}};
};

using PaymentTypeSelectorLooks = LooksTest<>;

}

TEST_F(PaymentTypeSelectorTest, OnlyAnAcceptedCardIsChosen) {
    backend().change("ZPAY_LIST_SOF_PAYMENT",
                     R"({"resData": [{"id": "C1", "active": false}, {"id": "C2", "active": true}]})");
    openRoute(Route::PAYMENT_SELECTOR, Dictionary{{"merchantID", QString("M7")}, {"service", QString("BILL")}});
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").value(0).path.contains("merchantId=M7"));
    tapAndSettle("****1234");
    // ****1234 belongs to C1, made inactive above, so the tap reports nothing. ****5678 is C2.
    EXPECT_TRUE(reports.isEmpty());
    tapAndSettle("****5678");
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<QString>(reports[0], "from"), "PaymentTypeSelectorViewController");
    EXPECT_EQ(value<PaymentTypeSelectorViewController::CardData>(reports[0], "card").value().id, "C2");
    EXPECT_EQ(topScreen(), "");
}

TEST_F(PaymentTypeSelectorTest, AnUnknownBalanceIsNotZero) {
    backend().refuse("BALANCE", "028");
    openRoute(Route::PAYMENT_SELECTOR, Dictionary{{"needAmount", 50'000}});
    EXPECT_TRUE(shows("Đang cập nhật"));
    EXPECT_FALSE(shows("Nạp ngay"));
    tapAndSettle("Ví Zuvela Pay");
    ASSERT_EQ(reports.size(), 1);
    // The key is present but its value is empty, which stands for the wallet. A report without the
    // key makes no choice.
    EXPECT_TRUE(reports[0].contains("card") && !reports[0]["card"].has_value());
}

TEST_F(PaymentTypeSelectorTest, WithoutANetworkNoCoverStays) {
    signIn();
    setOnline(false);
    openRoute(Route::PAYMENT_SELECTOR);
    EXPECT_FALSE(isCovered());
    EXPECT_TRUE(shows("Đang cập nhật"));
}

TEST_F(PaymentTypeSelectorTest, AnUnverifiedUserIsSentBack) {
    backend().refuse("PROFILE", "028");
    openRoute(Route::PAYMENT_SELECTOR);
    EXPECT_TRUE(shows("Vui lòng xác thực tài khoản trước khi thực hiện giao dịch"));
    tapAndSettle("Đóng");
    settle();
    ASSERT_EQ(reports.size(), 1);
    EXPECT_TRUE(reports[0].isEmpty());
    // The user is turned away before the sources are asked for.
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").isEmpty());
}

TEST_F(PaymentTypeSelectorTest, LoadsAgainWhatADetourMayHaveChanged) {
    openRoute(Route::PAYMENT_SELECTOR, Dictionary{{"needAmount", 90'000'000}});
    tapAndSettle("Nạp ngay");
    // Changed before the report goes out, since the report is what makes the selector ask for its
    // balance again.
    backend().change("BALANCE", R"({"resData": {"balance": 90000000}})");
    leaveDetour({{"topupSuccess", TransactionStatus::SUCCESS}});
    EXPECT_TRUE(shows("Nạp tiền vào ví thành công"));
    // Right after the report the old balance still counts as short of 90,000,000. The new one
    // appears during the wait below.
    EXPECT_TRUE(shows("Nạp ngay"));
    wait(2);
    EXPECT_TRUE(shows("Số dư: 90.000.000đ"));
    // A top-up changes no cards, so the first request for them is still the only one. Linking a
    // bank below brings the second.
    EXPECT_EQ(backend().requests("GET_LIST_LINK_BANK_CARD").size(), 1);

    tapAndSettle("Liên kết tài khoản ngân hàng");
    leaveDetour({{"linkBankSuccess", true}});
    EXPECT_EQ(backend().requests("GET_LIST_LINK_BANK_CARD").size(), 2);
    EXPECT_TRUE(reports.isEmpty());
}

IN_BOTH_LANGUAGES(PaymentTypeSelectorLooks);

TEST_P(PaymentTypeSelectorLooks, WithAShortBalance) {
    openRoute(Route::PAYMENT_SELECTOR, Dictionary{{"needAmount", 90'000'000}});
    look("sources-selector", {"#ff7a45"}); // the given colour of an obstacle
}
