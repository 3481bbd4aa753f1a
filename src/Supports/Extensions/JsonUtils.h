#pragma once

#include "Cores/Networking/BaseResponse.h"
#include "Platform/Foundation/JSON.h"

#include <any>

// Between records, JSON text and maps. None of these reports an error: a failure gives nothing, or something empty.

namespace JsonUtils {
template <class T> std::optional<T> parse(const std::optional<QString>& text) {
    return text ? JSON::decode<T>(*text) : std::nullopt;
}
}

template <class T> QString model2String(const T& value) { return QString::fromUtf8(JSON::encode(value)); }

// The data in an answer of the back end.
template <class T> std::optional<T> responseWith(const QString& text) {
    const auto response = JSON::decode<BaseResponse<T>>(text);
    return response ? response->resData : std::nullopt;
}

// The values are those of a JSONAny.
std::optional<QMap<QString, std::any>> toDictionary(const QString& text);

// A record's members, if all of them are texts; a single other one empties the map.
template <class T> QMap<QString, QString> asDictionary(const T& record) {
    return JSON::decode<QMap<QString, QString>>(JSON::encode(record)).value_or(QMap<QString, QString>());
}

// "key=value&key=value", as they stand: nothing is escaped.
QString queryString(const QMap<QString, QString>& map);

// Indented.
QString parseToJsonString(const QMap<QString, std::any>& map);
