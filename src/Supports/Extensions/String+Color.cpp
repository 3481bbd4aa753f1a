/*
 * Packs the digits into one RGBA integer and unpacks that into four components from 0 to 1.
 */
#include "Supports/Extensions/String+Color.h"

#include <QRegularExpression>

UIColor hex2UIColor(const QString& text) {
    auto digits = text.trimmed();
    if (digits.startsWith('#')) digits.remove(0, 1);
    const bool hasAlpha = digits.size() == 8;
    if (digits.size() != 6 && !hasAlpha) return UIColor::gray;

    // Read up to the first character that is no digit.
    static const QRegularExpression hexadecimal("^[0-9A-Fa-f]+");
    const auto readable = hexadecimal.match(digits).captured();
    // Six characters without a leading digit go on as 0, which is opaque black; only eight give
    // grey.
    if (hasAlpha && readable.isEmpty()) return UIColor::gray;
    const uint value = readable.toUInt(nullptr, 16);
    // Six digits get a full alpha byte: "FF8000" becomes 0xFF8000FF, so the same shifts serve both
    // forms.
    const uint rgba = hasAlpha ? value : value << 8 | 0xFF;
    const auto component = [&](int shift) { return float(rgba >> shift & 0xFF) / 255; };
    return {component(24), component(16), component(8), component(0)};
}
