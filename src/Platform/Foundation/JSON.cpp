#include "Platform/Foundation/JSON.h"

#include <cmath>
#include <nlohmann/json.hpp>

namespace {

constexpr size_t deepest = 512;

// Builds a value while it is parsed. The library's own builder does not limit the depth, though everything that later
// walks the value recurses, and it spends most of its time on growing small objects.
class Builder {
public:
    Json root;

    bool null() { return add(nullptr); }
    bool boolean(bool value) { return add(value); }
    bool number_integer(qint64 value) { return add(value); }
    bool number_unsigned(quint64 value) { return add(value); }
    bool number_float(double value, const std::string&) { return add(value); }
    bool string(std::string& value) { return add(std::move(value)); }
    bool binary(Json::binary_t&) { return false; }

    bool start_object(size_t) {
        if (!open(Json::value_t::object)) return false;
        containers.back()->get_ref<Json::object_t&>().reserve(8);
        return true;
    }
    bool key(std::string& name) {
        member = &(*containers.back())[std::move(name)];
        return true;
    }
    bool end_object() { return close(); }
    bool start_array(size_t) { return open(Json::value_t::array); }
    bool end_array() { return close(); }
    bool parse_error(size_t, const std::string&, const Json::exception&) { return false; }

private:
    Json& slot() {
        if (containers.empty()) return root;
        return containers.back()->is_object() ? *member : containers.back()->emplace_back(nullptr);
    }
    bool add(Json value) {
        slot() = std::move(value);
        return true;
    }
    bool open(Json::value_t type) {
        if (containers.size() == deepest) return false;
        auto& container = slot();
        container = type;
        containers.push_back(&container);
        return true;
    }
    bool close() {
        containers.pop_back();
        return true;
    }

    std::vector<Json*> containers;
    Json* member = nullptr;
};

}

namespace JSON {

std::shared_ptr<const Json> parse(const QByteArray& text) {
    Builder builder;
    if (!Json::sax_parse(text.cbegin(), text.cend(), &builder)) return nullptr;
    return std::make_shared<Json>(std::move(builder.root));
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
