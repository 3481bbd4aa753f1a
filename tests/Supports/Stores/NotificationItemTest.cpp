#include "Supports/Stores/NotificationItem.h"

#include <gtest/gtest.h>

TEST(NotificationItem, TakesOnlyValuesOfTheRightKind) {
    NotificationItem item;
    item.notificationId = "1";
    item.title = "old";
    item.updateNotificationItem({{"id", qint64(2)}, {"isRead", QString("true")}, {"notificationId", QString("3")}});
    EXPECT_EQ(item.notificationId.value(), "1");
    EXPECT_FALSE(item.isRead);

    item.updateNotificationItem({{"id", QString("2")}, {"isRead", true}, {"extra_data", QString("{}")}});
    EXPECT_EQ(item.notificationId.value(), "2");
    EXPECT_EQ(item.extra_data.value(), "{}");
    EXPECT_TRUE(item.isRead);
    EXPECT_EQ(item.title.value(), "old");
}
