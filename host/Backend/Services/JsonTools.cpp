/*
 * Reads JSON by dotted paths, with member() as the base of the other readers, and makes the hashes
 * and amounts that services send.
 */
#include "Backend/Services/JsonTools.h"

#include <QCryptographicHash>
#include <QLocale>

const Json& member(const Json& object, const QString& path) {
    // Shared by all failed look-ups. Otherwise the reference points into the object, which must
    // outlive it; copy the result when the object is a temporary.
    static const Json none;
    const auto* value = &object;
    for (const auto& name : path.split('.')) {
        const auto found = value->find(name.toStdString());
        if (found == value->end()) return none;
        value = &*found;
    }
    return *value;
}

QString text(const Json& object, const QString& path) {
    return JSON::decode<QString>(member(object, path)).value_or("");
}

qint64 number(const Json& object, const QString& path) {
    return JSON::decode<qint64>(member(object, path)).value_or(0);
}

bool flag(const Json& object, const QString& path) { return member(object, path) == true; }

Json itemWith(const Json& list, const QString& name, const QString& value) {
    // A missing field reads as "", so an empty value finds the first item without that field.
    for (const auto& item : list)
        if (text(item, name) == value) return item;
    return {};
}

void removeItems(Json& list, const QString& name, const QStringList& values) {
    // The list must be an array, as get_ref throws for any other type, null included.
    std::erase_if(list.get_ref<Json::array_t&>(), [&](const Json& item) { return values.contains(text(item, name)); });
}

QString sha256Hex(const QString& text) {
    return QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Sha256).toHex();
}

QString dong(qint64 amount) { return QLocale(QLocale::Vietnamese).toString(amount) + "\u00a0₫"; }
