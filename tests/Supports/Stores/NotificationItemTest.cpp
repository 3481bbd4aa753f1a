#include "Supports/Stores/NotificationItem.h"

#include <gtest/gtest.h>

TEST(NotificationItem, TakesOnlyValuesOfTheRightKind) {
    NotificationItem item{.notificationId = "1", .title = "old"};
    item.updateNotificationItem({{"id", qint64(2)}, {"isRead", QString("true")}, {"notificationId", QString("3")}});
    EXPECT_EQ(item.notificationId, "1");
    EXPECT_FALSE(item.isRead);

    item.updateNotificationItem({{"id", QString("2")}, {"isRead", true}, {"extra_data", QString("{}")}});
    EXPECT_EQ(item.notificationId, "2");
    EXPECT_EQ(item.extra_data, "{}");
    EXPECT_TRUE(item.isRead);
    EXPECT_EQ(item.title, "old");
}
