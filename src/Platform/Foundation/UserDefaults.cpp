#include "Platform/Foundation/UserDefaults.h"

#include "Platform/Foundation/PrivateFile.h"

#include <QStandardPaths>

UserDefaults& UserDefaults::standard() {
    static UserDefaults defaults(QStandardPaths::writableLocation(QStandardPaths::AppConfigLocation) +
                                 "/ZuvelaPaySDK/defaults");
    return defaults;
}

UserDefaults::UserDefaults(const QString& path)
    : path(path), entries(QCborValue::fromCbor(PrivateFile::read(path).value_or(QByteArray())).toMap()) {}

void UserDefaults::set(const QString& key, const QCborValue& value) {
    if (value == object(key)) return;
    if (value.isUndefined() || value.isNull()) {
        entries.remove(key);
    } else {
        entries.insert(key, value);
    }
    PrivateFile::write(path, QCborValue(entries).toCbor());
}

std::optional<QByteArray> UserDefaults::data(const QString& key) const {
    const auto value = object(key);
    return value.isByteArray() ? std::optional(value.toByteArray()) : std::nullopt;
}

std::optional<QString> UserDefaults::text(const QCborValue& value) {
    if (value.isString()) return value.toString();
    if (value.isBool()) return value.toBool() ? "1" : "0";
    if (value.isInteger()) return QString::number(value.toInteger());
    if (value.isDouble()) return QString::number(value.toDouble(), 'g', QLocale::FloatingPointShortest);
    return std::nullopt;
}

bool UserDefaults::truth(const QCborValue& value) {
    if (value.isString()) {
        const auto text = value.toString().toLower();
        return text == "yes" || text == "true" || text.toInt() != 0;
    }
    return value.toBool() || value.toDouble() != 0;
}
