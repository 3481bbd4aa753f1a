#include "Features/Bases/ViewModels/NotificationViewModel.h"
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
    back();
    EXPECT_EQ(topScreen(), "HomeWalletViewController");
    qsizetype stored = 0;
    NotificationViewModel().fetchListNotification({}, [&](const auto& items) { stored = items.size(); });
    EXPECT_EQ(stored, 1);
}

TEST_F(HomeWithOtherFeaturesTest, AnotherPhonesPushOpensTheInboxWithItsMessage) {
    start(RouteExport::HOME);
    push(R"({"id":"7","phone":"0911111111","action":"MY_QR"})");
    EXPECT_TRUE(shows("Dữ liệu tin nhắn không hợp lệ"));
}
