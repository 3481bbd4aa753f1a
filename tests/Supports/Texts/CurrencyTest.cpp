#include "Supports/Texts/Currency.h"

#include "ZuvelaPay.h"

#include <gtest/gtest.h>

TEST(Currency, PointsFollowTheLanguage) {
    const Currency currency;
    const auto before = ZPay::shared()->language;
    EXPECT_EQ(currency.unit(), "đ");
    ZPay::shared()->language = Language::vi;
    EXPECT_EQ(currency.unit(Currency::Unit::point), "điểm");
    ZPay::shared()->language = Language::en;
    EXPECT_EQ(currency.unit(Currency::Unit::point), "point");
    ZPay::shared()->language = before;
}
