/*
 * Converts between a JSON tree and nested std::any values by recursion. Reading turns arrays and
 * objects into List and Map and tries the scalar types in turn; writing tests what a std::any
 * holds and fills the given JSON node in place. A type that writeAny doesn't know makes it return
 * false, which writeList and writeMap pass up at once. encodeAny runs the same writing on a new
 * document and gives its text.
 */
#include "Platform/Foundation/JSONAny.h"

#include <algorithm>
#include <nlohmann/json.hpp>

namespace {

using List = QList<std::any>;
using Map = QMap<QString, std::any>;

// Leaves `value` alone when the JSON doesn't fit T, so that calls can be chained with || until one
// succeeds.
template <class T> bool readAs(const Json& json, std::any& value) {
    T held{};
    if (!JSON::read(json, held)) return false;
    value = std::move(held);
    return true;
}

std::any read(const Json& json) {
    // Stays the result when none of the types below fits.
    std::any value = JSONNull();
    if (const auto items = JSON::elements(json)) {
        List list;
        for (const auto* item : *items) list.append(read(*item));
        value = list;
    } else if (auto members = JSON::members(json)) {
        // A search in the growing map for the place of each of many keys takes far longer.
        std::ranges::sort(*members, {}, [](const auto& member) -> const QString& { return member.first; });
        Map map;
        // The keys come in ascending order, so the end is the right hint for each insert: b and a
        // are sorted to a, b, and b goes behind a.
        for (const auto& [key, item] : *members) map.insert(map.cend(), key, read(*item));
        value = map;
    } else {
        // A whole number is an integer first.
        readAs<bool>(json, value) || readAs<qint64>(json, value) || readAs<double>(json, value) ||
            readAs<QString>(json, value);
    }
    return value;
}

bool writeAny(Json& json, const std::any& value);

template <class T> bool writeAs(Json& json, const std::any& value) {
    // A cast of a pointer gives null for another type instead of throwing, and it converts
    // nothing: a held int is not found as a qint64.
    const auto* held = std::any_cast<T>(&value);
    if (held) JSON::write(json, *held);
    return held;
}

template <class... Kinds> bool writeAsOneOf(Json& json, const std::any& value) {
    return (writeAs<Kinds>(json, value) || ...);
}

bool writeList(Json& json, const List& list) {
    JSON::makeArray(json);
    return std::ranges::all_of(list, [&](const auto& item) { return writeAny(JSON::add(json), item); });
}

bool writeMap(Json& json, const Map& map) {
    JSON::makeObject(json);
    // The keys differ already: `JSON::add` would search for each, and copy all as the object grows.
    auto& members = json.get_ref<Json::object_t&>();
    members.reserve(size_t(map.size()));
    for (auto entry = map.cbegin(); entry != map.cend(); ++entry)
        if (!writeAny(members.emplace_back(entry.key().toStdString(), nullptr).second, *entry)) return false;
    return true;
}

// False for a value that has no form in JSON.
bool writeAny(Json& json, const std::any& value) {
    if (const auto* list = std::any_cast<List>(&value)) return writeList(json, *list);
    if (const auto* map = std::any_cast<Map>(&value)) return writeMap(json, *map);
    if (!value.has_value()) return writeAs<JSONNull>(json, JSONNull());
    return writeAsOneOf<bool, int, qint64, double, QString, JSONNull, QStringList, QMap<QString, QString>>(json, value);
}

}

bool readJson(const Json& json, JSONNull&) { return JSON::isNull(json); }
void writeJson(Json& json, const JSONNull&) { json = nullptr; }

bool readJson(const Json& json, JSONAny& value) {
    value.held = read(json);
    return true;
}
void writeJson(Json& json, const JSONAny& value) { writeAny(json, value.held); }

std::optional<QByteArray> JSON::encodeAny(const std::any& value, bool indented) {
    Document document;
    if (!writeAny(document.root(), value)) return std::nullopt;
    // A lone value such as true can be written, but it is neither array nor object and gives
    // nothing.
    const bool isNested = document.root().is_structured();
    return isNested ? std::optional(document.text(indented)) : std::nullopt;
}
