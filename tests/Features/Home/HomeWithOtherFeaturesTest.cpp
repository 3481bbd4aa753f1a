/*
 * Runs the home together with the real history, inbox and terms page, to check what plain pages
 * cannot show. Pushed messages must reach the right screen and the store, quick taps must not
 * stack screens, and a late answer for one tab must not disturb another. The tests start the home
 * as the host does, then act through visible texts and outlets.
 */
#include "Features/Bases/ViewModels/NotificationViewModel.h"
#include "Platform/UIKit/UIScrollView.h"
#include "Support/FlowTest.h"

namespace {

// The tabs with the real screens in them.
using HomeWithOtherFeaturesTest = FlowTest;

}

TEST_F(HomeWithOtherFeaturesTest, APushOverTheHistoryIsStoredOnceAndOpensItsTransaction) {
    start(RouteExport::HOME);
    tapAndSettle("Lịch sử");
    tapAndSettle("Thanh toán tiền điện");
    EXPECT_FALSE(shows("Quản lý thẻ"));
    push(R"({"id":"7","icon":"i","body":"b","title":"t","subTitle":"s","time":"1700000000000","category":"c",)"
         R"("isStorage":"true","phone":"0901234567","action":"TRANS_DETAIL","extra_data":"{\"traceId\":\"900004\"}"})");
    EXPECT_TRUE(shows("Gửi tiền ăn trưa"));
    // One step back from the pushed transaction already reaches the home, so the one that was open
    // before must have made way and not stayed below.
    back();
    EXPECT_EQ(topScreen(), "HomeWalletViewController");
    qsizetype stored = 0;
    // The count is read right after the call, so the callback has to run before
    // fetchListNotification returns.
    NotificationViewModel().fetchListNotification({}, [&](const auto& items) { stored = items.size(); });
    EXPECT_EQ(stored, 1);
}

// They are no screens of the kit's kind, and hear of no message.
TEST_F(HomeWithOtherFeaturesTest, APushOverATermsPageWaitsInTheInbox) {
    start(RouteExport::HOME);
    ZPay::shared()->showTermAndCondition();
    settle();
    push(R"({"id":"7","icon":"i","body":"b","title":"Tin mới","subTitle":"s","time":"1700000000000","category":"c",)"
         R"("isStorage":"true","phone":"0901234567","action":"MY_QR"})");
    EXPECT_EQ(topScreen(), "TermAndConditionViewController");
    // The terms page stayed on top, so the inbox is opened by hand to see that the message was
    // kept.
    openRoute(Route::NOTIFICATION);
    EXPECT_TRUE(shows("Tin mới"));
}

TEST_F(HomeWithOtherFeaturesTest, AnotherPhonesPushOpensTheInboxWithItsMessage) {
    start(RouteExport::HOME);
    push(R"({"id":"7","phone":"0911111111","action":"MY_QR"})");
    EXPECT_TRUE(shows("Dữ liệu tin nhắn không hợp lệ"));
}

TEST_F(HomeWithOtherFeaturesTest, TwoQuickTapsOpenOneScreen) {
    start(RouteExport::HOME);
    const auto tapBoth = [this](UIView* first, UIView* second) {
        ASSERT_TRUE(first && second);
        // Both points are worked out before the first touch, since that one may move or cover the
        // second view. The second touch follows 0.05 later, while the first screen is still on its
        // way.
        const QPointF points[]{first->convert(first->bounds().center(), nullptr),
                               second->convert(second->bounds().center(), nullptr)};
        for (const auto& point : points) {
            window->touchBegan(point);
            window->touchEnded(point);
            advance(0.05);
        }
        settle();
        EXPECT_NE(topScreen(), "HomeWalletViewController");
        // A single step back has to reach the home; a second screen opened by the second tap would
        // still be there.
        back();
        EXPECT_EQ(topScreen(), "HomeWalletViewController");
    };
    tapBoth(withText("Tiền nước"), withText("Tiền nước"));
    tapBoth(withText("Xem thêm"), withText("Xem thêm"));
    tapBoth(withText("Nạp tiền"), withText("Chuyển tiền"));
    tapBoth(outlet("middleMenu"), outlet("middleMenu"));
    tapBoth(withText("Rút tiền"), outlet("middleMenu"));
}

TEST_F(HomeWithOtherFeaturesTest, ALatePageOfTheHistoryLeavesTheHomesCoverAlone) {
    start(RouteExport::HOME);
    tapAndSettle("Lịch sử");
    // Holds the home's own loading open, and its cover with it, long enough for the history's page
    // to arrive first.
    backend().answer("PROFILE", {.delay = 60});
    auto& table = dynamic_cast<UIScrollView&>(*outlet("tableBodyAll"));
    for (int step = 0; step < 3; ++step) {
        table.setContentOffset({0, table.contentSize().height() - table.frame().height()});
        window->layoutIfNeeded();
    }
    const auto height = table.contentSize().height();
    // Tapped without settling, which could wait for the profile and so end the very state under
    // test.
    tap("Trang chủ");
    ASSERT_TRUE(waitUntil([&] {
        table.layoutIfNeeded();
        // Growth by more than 500 is the sign that the late page has arrived. The cover is checked
        // after that.
        return table.contentSize().height() > height + 500;
    }));
    advance(0.1);
    EXPECT_TRUE(isCovered());
}

TEST_F(HomeWithOtherFeaturesTest, AWelcomeAndAMessageFromTheHostBothShow) {
    auto host = session();
    host.insert("isFirstInitZPApp", QString("10"));
    host.insert("payload", QString(R"({"action":"MY_QR"})"));
    ZPay::shared().showZPHomeWallet(host, {});
    settle();
    settle();
    QStringList seen;
    for (int step = 0; step < 2; ++step) {
        seen += topScreen();
        // The order of the two screens is left open: each is noted and then closed in its own way,
        // and the names are sorted before they are compared.
        shows("Tiếp tục") && topScreen() == "AlertV2ViewController" ? tapAndSettle("Tiếp tục") : back();
    }
    seen.sort();
    EXPECT_EQ(seen, (QStringList{"AlertV2ViewController", "NotificationViewController"}));
    EXPECT_EQ(topScreen(), "HomeWalletViewController");
}
