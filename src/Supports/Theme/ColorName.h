/*
 * Holds fixed colours as 32-bit numbers with red in the highest byte and alpha in the lowest, and
 * splits them into the fractions that UIColor takes.
 */
#pragma once

#include "Platform/UIKit/UIColor.h"

// The kit's colours that are the same for every tenant.
struct ColorName {
    quint32 rgbaValue;

    // Only declared here, because the type is still incomplete inside its own body; the constexpr
    // definitions follow it.
    static const ColorName disableViewColor, disableTextColor, baseSelectedCellColor, baseBorderCellColor, redError,
        appNormalTextColor, iconSubWalletColor, purpleColor1;

    UIColor color() const {
        // For 0xE1484DFF a shift of 24 leaves 0xE1, 225 / 255 or about 0.88 of red, and a shift of
        // 0 leaves 0xFF, an alpha of 1.
        const auto component = [this](int shift) { return float(rgbaValue >> shift & 0xFF) / 255; };
        return {component(24), component(16), component(8), component(0)};
    }
};

inline constexpr ColorName ColorName::disableViewColor{0xD9DCDDFF};
inline constexpr ColorName ColorName::disableTextColor{0x797284FF};
inline constexpr ColorName ColorName::baseSelectedCellColor{0x2A195CFF};
inline constexpr ColorName ColorName::baseBorderCellColor{0xEDEDEEFF};
inline constexpr ColorName ColorName::redError{0xE1484DFF};
inline constexpr ColorName ColorName::appNormalTextColor{0x333333FF};
inline constexpr ColorName ColorName::iconSubWalletColor{0xFFB833FF};
inline constexpr ColorName ColorName::purpleColor1{0x6A5E8DFF};
