/*
 * Turns the arguments of a channel call into the types that the facade takes. The constructor
 * fills one map of texts, and the other methods read from it, so a missing key gives an empty text
 * or the caller's fallback. Bank details are parsed from JSON inside one of those texts.
 */
#include "ChannelArguments.h"

#include <QRegularExpression>
#include <nlohmann/json.hpp>

namespace {

// Reads a record's `fields`, all of which must be there with the right type.
struct Reader {
    const nlohmann::json& object;
    // Once false it stays false, and later fields are neither looked up nor assigned. Text that
    // isn't JSON ends here too, since `contains` is false for anything but an object.
    bool isWhole = true;

    void operator()(const char* key, QString& value) {
        isWhole = isWhole && object.contains(key) && object[key].is_string();
        if (isWhole) value = QString::fromStdString(object[key]);
    }
    void operator()(const char* key, bool& value) {
        isWhole = isWhole && object.contains(key) && object[key].is_boolean();
        if (isWhole) value = object[key];
    }
};

}

ChannelArguments::ChannelArguments(const QVariant& arguments) {
    const auto map = arguments.toMap();
    const auto isText = [](const QVariant& value) { return value.typeId() == QMetaType::QString; };
    // One number among the texts leaves the whole map empty, so even the session's keys then read
    // as empty.
    if (!std::all_of(map.begin(), map.end(), isText)) return;
    for (const auto& [key, value] : map.asKeyValueRange()) texts.insert(key, value.toString());
}

qint64 ChannelArguments::integer(const QString& key, qint64 fallback) const {
    static const QRegularExpression digits(QRegularExpression::anchoredPattern("[+-]?[0-9]+"));
    bool fits = false;
    const auto number = text(key).toLongLong(&fits);
    // The conversion checks the range and the pattern the form: "+500" gives 500, while
    // "9223372036854775808" is one too large and gives the fallback.
    return fits && digits.match(text(key)).hasMatch() ? number : fallback;
}

std::optional<BaseBankObjectValue> ChannelArguments::bankDetail() const {
    const auto object = nlohmann::json::parse(text("bankDetail").toStdString(), nullptr, false);
    Reader read{object};
    BaseBankObjectValue bank;
    BaseBankObjectValue::fields(read, bank);
    QString status; // required of the host, but nothing that the facade takes
    read("status", status);
    return read.isWhole ? std::optional(bank) : std::nullopt;
}

ZPay::Texts ChannelArguments::sessionTexts() const {
    return {{"phone", text("phone")},
            {"accessToken", text("accessToken")},
            {"clientKey", text("clientKey")},
            {"tenantId", text("tenantID")},
            {"language", text("language")}};
}

ZPay::Dictionary ChannelArguments::session(ZPay::Dictionary more) const {
    const auto session = sessionTexts();
    // Inserted last, so the session's value replaces one of the same key in `more`.
    for (const auto& [key, value] : session.asKeyValueRange()) more.insert(key, value);
    return more;
}
