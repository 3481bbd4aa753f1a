#pragma once

#include <QString>
#include <algorithm>
#include <array>
#include <optional>

// Enums whose cases stand for texts. The texts are listed in the order of the cases, beside the enum:
//
//     enum class Fruit { APPLE, RED_BERRY };
//     constexpr auto rawValues(Fruit) { return std::to_array({"APPLE", "RED-BERRY"}); }

template <class Enum>
concept RawEnum = requires {
    rawValues(Enum{});
};

template <RawEnum Enum> QString rawValue(Enum value) { return QString::fromUtf8(rawValues(value)[size_t(value)]); }

// The case with exactly this text.
template <RawEnum Enum> std::optional<Enum> fromRawValue(const QString& text) {
    const auto texts = rawValues(Enum{});
    const auto found = std::ranges::find(texts, text);
    return found == texts.end() ? std::nullopt : std::optional(Enum(found - texts.begin()));
}
