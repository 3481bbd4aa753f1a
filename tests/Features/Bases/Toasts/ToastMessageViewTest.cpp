/*
 * Shows toasts through the shared ToastMessageView and checks how long they stay.
 */
#include "Features/Bases/Toasts/ToastMessageView.h"

#include "Support/ScreenTest.h"

TEST_F(ScreenTest, AToastLeavesByItselfAndTakesALaterOneAlong) {
    ToastMessageView::shared()->addToParentView(*window, {.message = "Đã sao chép"});
    EXPECT_EQ(complaints(), QStringList());
    advance(1);
    ToastMessageView::shared()->addToParentView(*window, {"ic_close_white_bg", "Đóng"});
    EXPECT_EQ(texts(), QStringList("Đóng"));
    advance(0.9);
    EXPECT_TRUE(shows("Đóng"));
    // Two seconds after the first toast both are gone, though the second had just one.
    advance(0.1);
    EXPECT_EQ(texts(), QStringList());

    advance(5);
    ToastMessageView::shared()->addToParentView(*window, {"no such picture", "Thành công"});
    // A toast shown after a pause has its own two seconds, even if its picture is missing.
    advance(1.9);
    EXPECT_TRUE(shows("Thành công"));
}
