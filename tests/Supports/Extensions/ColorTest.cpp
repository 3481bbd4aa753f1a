/*
 * Pins how colour texts are read, including the fallback colours for malformed ones.
 */
#include "Supports/Extensions/String+Color.h"

#include <gtest/gtest.h>

TEST(StringColor, ReadsHexadecimalTexts) {
    const UIColor red(1, 0, 0);
    // The length must be six or eight digits, so #FFF is gray. In FFG000 reading stops at the G,
    // which leaves 0xFF, a pure blue.
    const struct {
        const char* text;
        UIColor color;
    } cases[] = {
        {"#FF0000", red},
        {" ff0000\n", red},
        {"FF0000", red},
        {"00000080", UIColor(0, 0, 0, 128.f / 255)},
        {"#336699FF", UIColor(0x33 / 255.f, 0x66 / 255.f, 0x99 / 255.f)},
        {"#FFF", UIColor::gray},
        {"", UIColor::gray},
        {"GGGGGG", UIColor::black},
        {"GGGGGGGG", UIColor::gray},
        {"FFG000", UIColor(0, 0, 1)},
    };
    for (const auto& test : cases)
        EXPECT_EQ(hex2UIColor(test.text), test.color) << test.text;
}
