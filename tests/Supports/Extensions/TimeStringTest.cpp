/*
 * Pins the clock text: without the hours flag, 3725 s shows only 02:05 and drops the full hour.
 */
#include "Supports/Extensions/TimeString.h"

#include <gtest/gtest.h>

TEST(TimeStringTest, CountsMinutesAndOnRequestHours) {
    EXPECT_EQ(timeString(0), "00:00");
    EXPECT_EQ(timeString(65), "01:05");
    EXPECT_EQ(timeString(3725), "02:05");
    EXPECT_EQ(timeString(3725, true), "01:02:05");
}
