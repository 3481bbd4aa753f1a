#pragma once

#include <QMap>
#include <QString>
#include <any>
#include <optional>

// The value under a key, if there is one of exactly this kind. A whole number may be an int or a qint64.
template <class T> std::optional<T> value(const QMap<QString, std::any>& dictionary, const QString& key) {
    const auto held = dictionary.value(key);
    if (const auto* found = std::any_cast<T>(&held)) return *found;
    if constexpr (std::is_same_v<T, qint64>) {
        if (const auto* found = std::any_cast<int>(&held)) return *found;
    }
    return std::nullopt;
}
