/*
 * Opens a system alert and checks that it appears on a later turn, and that closing it calls back
 * exactly once.
 */
#include "Features/Bases/Alerts/SystemAlert.h"

#include "Support/ScreenTest.h"

TEST_F(ScreenTest, ASystemAlertCallsBackOnceItIsClosed) {
    int closed = 0;
    showAlertTypeSystem("", [&] { ++closed; });
    EXPECT_FALSE(shows("Đóng")) << "not before a later turn";
    advance(1);
    EXPECT_EQ(texts(), QStringList({"Thông báo", "Đã có lỗi xảy ra. Vui lòng thử lại sau", "Đóng"}));
    tap("Đóng");
    advance(1);
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(texts(), QStringList());
}
