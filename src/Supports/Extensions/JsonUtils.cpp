/*
 * Converts JSON text to a map, and maps to JSON text or a query string.
 */
#include "Supports/Extensions/JsonUtils.h"

#include "Platform/Foundation/JSONAny.h"

std::optional<QMap<QString, std::any>> toDictionary(const QString& text) {
    const auto json = JSON::decode<JSONAny>(text);
    // The pointer form of any_cast gives null instead of throwing when the JSON is an array or a
    // single value.
    const auto* map = json ? std::any_cast<QMap<QString, std::any>>(&json->value()) : nullptr;
    return map ? std::optional(*map) : std::nullopt;
}

QString queryString(const QMap<QString, QString>& map) {
    QStringList pairs;
    // QMap runs in key order, so the result does not depend on the order of insertion.
    for (auto entry = map.cbegin(); entry != map.cend(); ++entry)
        pairs.append(entry.key() + '=' + *entry);
    return pairs.join('&');
}

QString parseToJsonString(const QMap<QString, std::any>& map) {
    return QString::fromUtf8(JSON::encodeAny(map, true).value_or(QByteArray()));
}
