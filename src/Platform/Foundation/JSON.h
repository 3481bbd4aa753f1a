#pragma once

#include <QByteArray>
#include <QList>
#include <QMap>
#include <QString>
#include <memory>
#include <nlohmann/json_fwd.hpp>
#include <optional>

// One reader and one writer for everything that crosses the wire.
//
// A record is a plain struct whose `fields` names each member once, for both directions:
//
//     struct LinkedCard {
//         QString bankID;
//         std::optional<QString> cardName;
//
//         static void fields(auto& json, auto& card) {
//             json("bankId", card.bankID);
//             json("cardName", card.cardName);
//         }
//     };
//
// The member's type is the rule: a plain member must be there with the right type or the whole record fails; an
// optional one may be missing or null, and is left out when absent; Lenient takes a wrong type as absent.

using Json = nlohmann::ordered_json;

class JsonReader;
class JsonWriter;

template <class T>
struct Lenient : std::optional<T> {
    using std::optional<T>::optional;
};

template <class T>
concept JsonRecord = requires(JsonReader& reader, T& record) { T::fields(reader, record); };

// A type with a form of its own: `bool readJson(const Json&, T&)` and `void writeJson(Json&, const T&)`, found by its namespace.
template <class T>
concept CustomJson = requires(const Json& json, T& value) { readJson(json, value); };

namespace JSON {

// Reads a whole text: any value may stand at the top. Malformed text, or more than 512 levels, give nothing.
std::shared_ptr<const Json> parse(const QByteArray& text);

// Compact: no spaces, "/" as "\/", other characters as UTF-8. Indented: two spaces a level.
QByteArray text(const Json& json, bool indented = false);

bool read(const Json& json, QString& value);
bool read(const Json& json, bool& value);
bool read(const Json& json, qint64& value);
bool read(const Json& json, int& value);
bool read(const Json& json, double& value);
void write(Json& json, const QString& value);
void write(Json& json, bool value);
void write(Json& json, qint64 value);
void write(Json& json, int value);
void write(Json& json, double value);

bool isNull(const Json& json);
bool isObject(const Json& json);
const Json* member(const Json& object, const char* key);
std::optional<QList<const Json*>> elements(const Json& array);
std::optional<QList<std::pair<QString, const Json*>>> members(const Json& object);
void makeObject(Json& json);
void makeArray(Json& json);
Json& add(Json& array);
Json& add(Json& object, const QString& key);

// Declared before any is defined, so that each finds all others.
template <JsonRecord T> bool read(const Json& json, T& value);
template <JsonRecord T> void write(Json& json, const T& value);
template <CustomJson T> bool read(const Json& json, T& value);
template <CustomJson T> void write(Json& json, const T& value);
template <class T> bool read(const Json& json, QList<T>& list);
template <class T> void write(Json& json, const QList<T>& list);
template <class T> bool read(const Json& json, QMap<QString, T>& map);
template <class T> void write(Json& json, const QMap<QString, T>& map);
template <class T> bool read(const Json& json, std::shared_ptr<T>& value);
template <class T> void write(Json& json, const std::shared_ptr<T>& value);

template <CustomJson T> bool read(const Json& json, T& value) { return readJson(json, value); }
template <CustomJson T> void write(Json& json, const T& value) { writeJson(json, value); }

template <class T> bool read(const Json& json, QList<T>& list) {
    const auto items = elements(json);
    if (!items) return false;
    list.clear();
    list.reserve(items->size());
    for (const auto* item : *items) {
        T value{};
        if (!read(*item, value)) return false;
        list.append(std::move(value));
    }
    return true;
}
template <class T> void write(Json& json, const QList<T>& list) {
    makeArray(json);
    for (const auto& value : list) write(add(json), value);
}

template <class T> bool read(const Json& json, QMap<QString, T>& map) {
    const auto items = members(json);
    if (!items) return false;
    map.clear();
    for (const auto& [key, item] : *items) {
        T value{};
        if (!read(*item, value)) return false;
        map.insert(key, std::move(value));
    }
    return true;
}
template <class T> void write(Json& json, const QMap<QString, T>& map) {
    makeObject(json);
    for (auto entry = map.cbegin(); entry != map.cend(); ++entry) write(add(json, entry.key()), entry.value());
}

// Records that several holders share.
template <class T> bool read(const Json& json, std::shared_ptr<T>& value) {
    auto made = std::make_shared<T>();
    if (!read(json, *made)) return false;
    value = std::move(made);
    return true;
}
template <class T> void write(Json& json, const std::shared_ptr<T>& value) { write(json, *value); }

template <class T> std::optional<T> decode(const Json& json) {
    T value{};
    if (!read(json, value)) return std::nullopt;
    return value;
}

template <class T> std::optional<T> decode(const QByteArray& text) {
    const auto json = parse(text);
    return json ? decode<T>(*json) : std::nullopt;
}

template <class T> std::optional<T> decode(const QString& text) { return decode<T>(text.toUtf8()); }

// Records are written in the order of their fields.
template <class T> QByteArray encode(const T& value, bool indented = false);

}

class JsonReader {
public:
    static constexpr bool reading = true;

    explicit JsonReader(const Json& object) : object(object), ok(JSON::isObject(object)) {}

    template <class T> void operator()(const char* key, T& value) {
        if (!ok) return;
        const auto* json = JSON::member(object, key);
        ok = json && JSON::read(*json, value);
    }

    template <class T> void operator()(const char* key, std::optional<T>& value) {
        if (!ok) return;
        value.reset();
        const auto* json = JSON::member(object, key);
        if (json && !JSON::isNull(*json)) ok = JSON::read(*json, value.emplace(T{}));
    }

    template <class T> void operator()(const char* key, Lenient<T>& value) {
        if (!ok) return;
        value.reset();
        const auto* json = JSON::member(object, key);
        if (json && !JSON::isNull(*json) && !JSON::read(*json, value.emplace(T{}))) value.reset();
    }

    const Json& object;
    bool ok;
};

class JsonWriter {
public:
    static constexpr bool reading = false;

    explicit JsonWriter(Json& object) : object(object) { JSON::makeObject(object); }

    template <class T> void operator()(const char* key, const T& value) {
        JSON::write(JSON::add(object, QString::fromUtf8(key)), value);
    }
    template <class T> void operator()(const char* key, const std::optional<T>& value) {
        if (value) (*this)(key, *value);
    }
    template <class T> void operator()(const char* key, const Lenient<T>& value) {
        if (value) (*this)(key, *value);
    }

    Json& object;
};

template <JsonRecord T> bool JSON::read(const Json& json, T& value) {
    JsonReader reader(json);
    if (reader.ok) T::fields(reader, value);
    return reader.ok;
}

template <JsonRecord T> void JSON::write(Json& json, const T& value) {
    JsonWriter writer(json);
    T::fields(writer, value);
}

namespace JSON {
// A document under construction, so that encode needs no complete Json type.
class Document {
public:
    Document();
    ~Document();
    Json& root();
    QByteArray text(bool indented) const;

private:
    std::unique_ptr<Json> json;
};
}

template <class T> QByteArray JSON::encode(const T& value, bool indented) {
    Document document;
    write(document.root(), value);
    return document.text(indented);
}
