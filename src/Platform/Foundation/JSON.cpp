#include "Platform/Foundation/JSON.h"

#include <cmath>
#include <nlohmann/json.hpp>

namespace {

constexpr int deepest = 512;

// The parser recurses nowhere, but everything that later walks the value does.
bool isTooDeep(const QByteArray& text) {
    int depth = 0;
    bool quoted = false;
    for (int i = 0; i < text.size(); ++i) {
        const char c = text[i];
        if (quoted) {
            if (c == '\\')
                ++i;
            else if (c == '"')
                quoted = false;
        } else if (c == '"') {
            quoted = true;
        } else if (c == '[' || c == '{') {
            if (++depth > deepest) return true;
        } else if (c == ']' || c == '}') {
            --depth;
        }
    }
    return false;
}

}

namespace JSON {

std::shared_ptr<const Json> parse(const QByteArray& text) {
    if (isTooDeep(text)) return nullptr;
    auto json = std::make_shared<Json>(Json::parse(text.cbegin(), text.cend(), nullptr, false));
    if (json->is_discarded()) return nullptr;
    return json;
}

QByteArray text(const Json& json, bool indented) {
    const auto dumped = json.dump(indented ? 2 : -1, ' ', false, Json::error_handler_t::replace);
    return QByteArray::fromStdString(dumped).replace("/", "\\/");
}

bool read(const Json& json, QString& value) {
    if (!json.is_string()) return false;
    const auto& text = json.get_ref<const std::string&>();
    value = QString::fromUtf8(text.data(), qsizetype(text.size()));
    return true;
}

bool read(const Json& json, bool& value) {
    if (!json.is_boolean()) return false;
    value = json.get<bool>();
    return true;
}

bool read(const Json& json, qint64& value) {
    if (json.is_number_unsigned()) {
        const auto number = json.get<quint64>();
        value = qint64(number);
        return number <= quint64(std::numeric_limits<qint64>::max());
    }
    if (json.is_number_integer()) {
        value = json.get<qint64>();
        return true;
    }
    if (!json.is_number_float()) return false;
    const double number = json.get<double>();
    if (std::trunc(number) != number || number < -0x1p63 || number >= 0x1p63) return false;
    value = qint64(number);
    return true;
}

bool read(const Json& json, int& value) {
    qint64 number = 0;
    if (!read(json, number) || number != int(number)) return false;
    value = int(number);
    return true;
}

bool read(const Json& json, double& value) {
    if (!json.is_number()) return false;
    value = json.get<double>();
    return true;
}

void write(Json& json, const QString& value) { json = value.toStdString(); }
void write(Json& json, bool value) { json = value; }
void write(Json& json, qint64 value) { json = value; }
void write(Json& json, int value) { json = value; }
void write(Json& json, double value) { json = value; }

bool isNull(const Json& json) { return json.is_null(); }
bool isObject(const Json& json) { return json.is_object(); }

const Json* member(const Json& object, const char* key) {
    const auto found = object.find(key);
    return found == object.end() ? nullptr : &*found;
}

std::optional<QList<const Json*>> elements(const Json& array) {
    if (!array.is_array()) return std::nullopt;
    QList<const Json*> list;
    for (const auto& item : array)
        list.append(&item);
    return list;
}

std::optional<QList<std::pair<QString, const Json*>>> members(const Json& object) {
    if (!object.is_object()) return std::nullopt;
    QList<std::pair<QString, const Json*>> list;
    for (const auto& [key, item] : object.items())
        list.append({QString::fromStdString(key), &item});
    return list;
}

void makeObject(Json& json) { json = Json::object(); }
void makeArray(Json& json) { json = Json::array(); }
Json& add(Json& array) { return array.emplace_back(nullptr); }
Json& add(Json& object, const QString& key) { return object[key.toStdString()]; }

Document::Document() : json(std::make_unique<Json>()) {}
Document::~Document() = default;
Json& Document::root() { return *json; }
QByteArray Document::text(bool indented) const { return JSON::text(*json, indented); }

}
