/*
 * Parses JSON text into a tree, writes trees as text and gives the header's templates their access
 * to single values. Parsing feeds the library's events to a builder, which gathers finished values
 * on a stack and wraps them up when their container ends. The readers refuse a value of the wrong
 * type and report it by returning false. Pointers to members and elements lead into the tree, so
 * it must outlive them.
 */
#include "Platform/Foundation/JSON.h"

#include "Platform/Foundation/UTF8.h"

#include <QHash>
#include <charconv>
#include <cmath>
#include <nlohmann/json.hpp>
#include <span>

namespace {

constexpr size_t deepest = 512;
constexpr double withoutFractions = 0x1p52; // no double from here on has one

// The value of a number such as "5.0" or "1e3", when it is exactly an integer of 64 bits.
std::optional<qint64> exactInteger(const std::string& number) {
    // Drops the point and moves the exponent to match: "1.50e2" becomes "150" with exponent 0,
    // then "15" with exponent 1, and so 150. "5.5" becomes "55" with exponent -1, which is no
    // integer.
    const auto e = number.find_first_of("eE");
    auto digits = number.substr(0, e);
    double exponent = e == std::string::npos ? 0 : std::atof(&number[e + 1]);
    if (const auto point = digits.find_first_not_of("-0123456789"); point != std::string::npos) {
        digits.erase(point, 1);
        exponent -= double(digits.size() - point);
    }
    // Zero leaves early, since the next loop could strip all its digits and then look at an empty
    // string.
    if (digits.find_first_not_of("-0") == std::string::npos) return 0;
    for (; digits.back() == '0'; ++exponent) digits.pop_back();
    // The last digit is not 0 here, so 19 more zeros would exceed 64 bits. The limit also keeps
    // "1e999999999" from filling memory.
    if (exponent < 0 || exponent > 18) return std::nullopt;
    digits.append(size_t(exponent), '0');
    qint64 value = 0;
    const bool fits = std::from_chars(digits.data(), digits.data() + digits.size(), value).ec == std::errc();
    return fits ? std::optional(value) : std::nullopt;
}

// Rounding to a double must neither change an integer nor make one of a fraction.
Json withoutFalseInteger(double rounded, const std::string& number) {
    if (std::trunc(rounded) != rounded) return rounded;
    const auto integer = exactInteger(number);
    // 9007199254740993.0 has no double of its own, so it is kept as an integer.
    if (std::abs(rounded) >= withoutFractions) return integer ? Json(*integer) : Json(rounded);
    // "0.99999999999999999999" rounds to 1. The next double above has a fraction again, so reading
    // it as an integer fails as it should.
    return integer ? rounded : std::nextafter(rounded, withoutFractions);
}

// Builds a value while it is parsed. The library's own builder does not limit the depth, though everything that later
// walks the value recurses, and its objects search all members for each new one and copy them whenever they grow. So
// what is read waits on a stack until its container ends.
class Builder {
public:
    explicit Builder(size_t bytes) { values.reserve(bytes / 2); } // the most that so many bytes can hold

    // Only after a successful parse, when the root is the one value left on the stack.
    Json takeRoot() { return std::move(values.back()); }

    bool null() { return add(nullptr); }
    bool boolean(bool value) { return add(value); }
    bool number_integer(qint64 value) { return add(value); }
    bool number_unsigned(quint64 value) { return add(value); }
    bool number_float(double value, const std::string& text) { return add(withoutFalseInteger(value, text)); }
    bool string(std::string& value) { return add(std::move(value)); }
    bool binary(Json::binary_t&) { return false; }
    // False from a handler ends the parse, and `parse` then returns nothing.
    bool parse_error(size_t, const std::string&, const Json::exception&) { return false; }

    bool start_array(size_t) { return open(); }
    bool end_array() {
        const auto items = innermost();
        return close(Json::array_t(std::move_iterator(items.begin()), std::move_iterator(items.end())));
    }

    bool start_object(size_t) { return open(); }
    bool key(std::string& name) {
        names.push_back(std::move(name));
        return true;
    }
    bool end_object() {
        // All open objects share `names`. Inner objects have already removed theirs, so the last
        // names belong to these values, one each and in the same order.
        const auto items = innermost();
        auto object = objectOf(std::span(names).last(items.size()), items);
        names.resize(names.size() - items.size());
        return close(std::move(object));
    }

private:
    // Of two members with one name, the place of the first and the value of the last count.
    static Json::object_t objectOf(std::span<std::string> names, std::span<Json> values) {
        constexpr size_t fasterWithoutIndex = 32;
        Json::object_t object;
        object.reserve(names.size());
        if (names.size() <= fasterWithoutIndex) {
            for (size_t i = 0; i < names.size(); ++i) object[names[i]] = std::move(values[i]);
            return object;
        }
        // The index holds views of `names` and pointers into `object`. Names are therefore copied,
        // not moved, and the space reserved above must suffice for all members, or growing would
        // leave the pointers dangling.
        QHash<QByteArrayView, Json*> index;
        index.reserve(qsizetype(names.size()));
        for (size_t i = 0; i < names.size(); ++i) {
            auto*& member = index[names[i]];
            if (!member) member = &object.emplace_back(names[i], nullptr).second;
            *member = std::move(values[i]);
        }
        return object;
    }

    bool add(Json value) {
        values.push_back(std::move(value));
        return true;
    }
    bool open() {
        starts.push_back(values.size());
        // The 513th open container ends the parse.
        return starts.size() <= deepest;
    }
    std::span<Json> innermost() { return std::span(values).subspan(starts.back()); }
    bool close(Json container) {
        // The items must have been moved into `container` before they are cut off here. With a
        // start of 1, the stack x, 1, 2 becomes x, [1, 2].
        values.resize(starts.back());
        starts.pop_back();
        return add(std::move(container));
    }

    std::vector<Json> values;
    std::vector<std::string> names;
    std::vector<size_t> starts; // of the open containers, in `values`
};

// The library, which knows no limit of depth, would first copy all values to a stack.
void empty(Json& json) {
    if (!json.is_structured()) return;
    // Children go first, so that clearing a container finds nothing nested in it. The recursion is
    // bounded by the depth that the builder allows.
    for (auto& item : json) empty(item);
    json.clear();
}

}

namespace JSON {

std::shared_ptr<const Json> parse(const QByteArray& text) {
    Builder builder(size_t(text.size()));
    // The library also fails on anything but white space after the first value.
    if (!Json::sax_parse(text.cbegin(), text.cend(), &builder)) return nullptr;
    return {new Json(builder.takeRoot()), [](Json* json) {
                empty(*json);
                delete json;
            }};
}

QByteArray text(const Json& json, bool indented) {
    // Invalid UTF-8 is replaced, where the library would otherwise throw. In JSON a slash occurs
    // only inside strings, so all of them can be escaped afterwards.
    const auto dumped = json.dump(indented ? 2 : -1, ' ', false, Json::error_handler_t::replace);
    return QByteArray::fromStdString(dumped).replace("/", "\\/");
}

bool read(const Json& json, QString& value) {
    if (!json.is_string()) return false;
    value = UTF8::text(json.get_ref<const std::string&>());
    return true;
}

bool read(const Json& json, bool& value) {
    if (!json.is_boolean()) return false;
    value = json.get<bool>();
    return true;
}

bool read(const Json& json, qint64& value) {
    // Comes first because the library counts unsigned numbers as integers too, and those above the
    // signed range would wrap. `value` is changed even when the result is false.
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
    // "1e3" is read as 1000. Larger whole numbers that fit 64 bits were already made integers by
    // the parser.
    if (std::trunc(number) != number || std::abs(number) >= withoutFractions) return false;
    value = qint64(number);
    return true;
}

bool read(const Json& json, int& value) {
    qint64 number = 0;
    // 3000000000 changes when narrowed to an int, so it is refused.
    if (!read(json, number) || number != int(number)) return false;
    value = int(number);
    return true;
}

bool read(const Json& json, double& value) {
    // Integers are welcome as well: 5 is read as 5.0.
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

// Null also when `object` is not an object, as the library then finds nothing.
const Json* member(const Json& object, const char* key) {
    const auto found = object.find(key);
    return found == object.end() ? nullptr : &*found;
}

std::optional<QList<const Json*>> elements(const Json& array) {
    if (!array.is_array()) return std::nullopt;
    QList<const Json*> list;
    for (const auto& item : array) list.append(&item);
    return list;
}

std::optional<QList<std::pair<QString, const Json*>>> members(const Json& object) {
    if (!object.is_object()) return std::nullopt;
    QList<std::pair<QString, const Json*>> list;
    list.reserve(qsizetype(object.size()));
    for (const auto& [key, item] : object.get_ref<const Json::object_t&>()) list.append({UTF8::text(key), &item});
    return list;
}

void makeObject(Json& json) { json = Json::object(); }
void makeArray(Json& json) { json = Json::array(); }
// The reference holds until the next `add` to the same container, which may move its items. So
// each value is written in full before another is added.
Json& add(Json& array) { return array.emplace_back(nullptr); }
Json& add(Json& object, const QString& key) { return object[key.toStdString()]; }

// Constructor and destructor stand here because the header only knows Json by a forward
// declaration, and deleting it needs the complete type.
Document::Document() : json(std::make_unique<Json>()) {}
Document::~Document() = default;
Json& Document::root() { return *json; }
QByteArray Document::text(bool indented) const { return JSON::text(*json, indented); }

}
