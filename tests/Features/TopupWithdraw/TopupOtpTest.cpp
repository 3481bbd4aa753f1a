/*
 * Two cases around the code of a top-up: a second press on the pay button while the code's sheet
 * is closing, and an answer after Face ID that makes the code needless.
 */
#include "TopupTest.h"

namespace {

using TopupOtpTest = TopupTest;

TEST_F(TopupOtpTest, APressWhileTheSheetFadesPaysNothingMore) {
    reach(100'000, DirectBank);
    tapAndSettle(screen().button);
    enterPin();
    type("123456");
    tap("Tiếp tục");
    ASSERT_TRUE(waitUntil([this] { return topScreen() == "TopupViewController"; }));
    // The top-up screen is on top again but the sheet is still fading; this press must not send a
    // second ZPAY_TOPUP.
    advance(0.1);
    tap(screen().button);
    settle();
    EXPECT_EQ(shown(), Shown::Success);
    EXPECT_EQ(backend().requests("ZPAY_TOPUP").size(), 1);
}

TEST_F(TopupOtpTest, BeingProcessedAfterFaceIdAsksForNoCode) {
    reach(100'000, DirectBank);
    switchFaceIdOn();
    backend().change("BiometricTopup", R"({"resCode": "900"})");
    tapAndSettle(screen().button);
    EXPECT_FALSE(shows("Nhập mã OTP"));
    EXPECT_EQ(shown(), Shown::Pending);
}

}
