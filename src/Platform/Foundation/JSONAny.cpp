#include "Platform/Foundation/JSONAny.h"

namespace {

using List = QList<std::any>;
using Map = QMap<QString, std::any>;

template <class T> bool readAs(const Json& json, std::any& value) {
    T held{};
    if (!JSON::read(json, held)) return false;
    value = std::move(held);
    return true;
}

std::any read(const Json& json) {
    std::any value = JSONNull();
    if (const auto items = JSON::elements(json)) {
        List list;
        for (const auto* item : *items)
            list.append(read(*item));
        value = list;
    } else if (const auto members = JSON::members(json)) {
        Map map;
        for (const auto& [key, item] : *members)
            map.insert(key, read(*item));
        value = map;
    } else {
        // A whole number is an integer first.
        readAs<bool>(json, value) || readAs<qint64>(json, value) || readAs<double>(json, value) ||
            readAs<QString>(json, value);
    }
    return value;
}

template <class T> bool writeAs(Json& json, const std::any& value) {
    const auto* held = std::any_cast<T>(&value);
    if (held) JSON::write(json, *held);
    return held;
}

void write(Json& json, const std::any& value) {
    if (const auto* list = std::any_cast<List>(&value)) {
        JSON::makeArray(json);
        for (const auto& item : *list)
            write(JSON::add(json), item);
    } else if (const auto* map = std::any_cast<Map>(&value)) {
        JSON::makeObject(json);
        for (auto entry = map->cbegin(); entry != map->cend(); ++entry)
            write(JSON::add(json, entry.key()), *entry);
    } else {
        writeAs<bool>(json, value) || writeAs<qint64>(json, value) || writeAs<double>(json, value) ||
            writeAs<QString>(json, value) || writeAs<JSONNull>(json, value);
    }
}

}

bool readJson(const Json& json, JSONNull&) { return JSON::isNull(json); }
void writeJson(Json& json, const JSONNull&) { json = nullptr; }

bool readJson(const Json& json, JSONAny& value) {
    value.held = read(json);
    return true;
}
void writeJson(Json& json, const JSONAny& value) { write(json, value.held); }
