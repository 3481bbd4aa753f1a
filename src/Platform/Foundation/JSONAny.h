#pragma once

#include "Platform/Foundation/JSON.h"

#include <any>

// A null inside a JSONAny.
struct JSONNull {
    bool operator==(const JSONNull&) const = default;
    friend size_t qHash(JSONNull, size_t = 0) { return 0; }
};
bool readJson(const Json& json, JSONNull& value);
void writeJson(Json& json, const JSONNull& value);

// A value whose shape no record fixes: a bool, qint64, double, QString, JSONNull, QList<std::any> or
// QMap<QString, std::any>, nested to any depth. Only reading makes one, so that it can always be written.
class JSONAny {
public:
    const std::any& value() const { return held; }

    friend bool readJson(const Json& json, JSONAny& value);
    friend void writeJson(Json& json, const JSONAny& value);

private:
    std::any held = JSONNull();
};

namespace JSON {

// A list or a map of values of any kind as text. Nothing for another value, or when one inside has no form in JSON.
std::optional<QByteArray> encodeAny(const std::any& value, bool indented = false);

}
