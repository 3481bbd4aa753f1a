/*
 * Keeps the host app's settings as a map in memory and in a private file. A change goes to memory
 * first; then, under the lock, the file is read again, changed in that one entry and written back
 * whole. A digest at the end of the file reveals damage, and a damaged file is set aside for an
 * empty map.
 */
#include "Platform/Foundation/UserDefaults.h"

#include "Platform/Foundation/PrivateFile.h"

#include <QCryptographicHash>
#include <QFile>

namespace {

// The file is the entries in CBOR and then their digest.
constexpr int digestSize = 32;
QByteArray digest(const QByteArray& content) { return QCryptographicHash::hash(content, QCryptographicHash::Sha256); }

// Nothing when the file can't be read.
std::optional<QCborMap> readEntries(const QString& path) {
    // No file means no entries yet, unlike an unreadable one, which `set` must not overwrite.
    if (!QFile::exists(path)) return QCborMap();
    const auto file = PrivateFile::read(path);
    if (!file) return std::nullopt;
    // Of 100 bytes, 68 are entries. A file under 32 bytes leaves none, can't equal a whole digest
    // and so counts as damaged.
    const auto content = file->left(file->size() - digestSize);
    if (*file == content + digest(content)) return QCborValue::fromCbor(content).toMap();
    PrivateFile::setAside(path);
    return QCborMap();
}

// False when that changes nothing.
bool put(QCborMap& entries, const QString& key, const QCborValue& value) {
    // Setting an undefined or null value removes the entry.
    const bool isNone = value.isUndefined() || value.isNull();
    if (isNone ? !entries.contains(key) : entries.value(key) == value) return false;
    if (isNone) {
        entries.remove(key);
    } else {
        entries.insert(key, value);
    }
    return true;
}

}

UserDefaults& UserDefaults::standard() {
    return PrivateFile::ofHost<UserDefaults>([] { return UserDefaults(PrivateFile::configFolder() + "/defaults"); });
}

UserDefaults::UserDefaults(const QString& path) : path(path) {
    const PrivateFile::Lock lock(path);
    // An unreadable file starts the session with no entries, and stays as it is.
    entries = readEntries(path).value_or(QCborMap());
}

// Other processes of the host share the file, so only this entry changes there. Theirs are not taken over: the session
// is among them.
void UserDefaults::set(const QString& key, const QCborValue& value) {
    put(entries, key, value);
    // Held from reading to writing: otherwise an entry that another process stores in between
    // would be lost.
    const PrivateFile::Lock lock(path);
    auto stored = readEntries(path);
    if (!stored || !put(*stored, key, value)) return;
    const auto content = QCborValue(*stored).toCbor();
    PrivateFile::write(path, content + digest(content));
}

std::optional<QByteArray> UserDefaults::data(const QString& key) const {
    const auto value = object(key);
    return value.isByteArray() ? std::optional(value.toByteArray()) : std::nullopt;
}

std::optional<QString> UserDefaults::text(const QCborValue& value) {
    if (value.isString()) return value.toString();
    if (value.isBool()) return value.toBool() ? "1" : "0";
    if (value.isInteger()) return QString::number(value.toInteger());
    // The shortest digits that read back as the same number: 0.1 gives "0.1".
    if (value.isDouble()) return QString::number(value.toDouble(), 'g', QLocale::FloatingPointShortest);
    return std::nullopt;
}

bool UserDefaults::truth(const QCborValue& value) {
    if (value.isString()) {
        const auto text = value.toString().toLower();
        // Text that is no whole number counts as 0: "2" is true, "abc" and "1.5" are not.
        return text == "yes" || text == "true" || text.toInt() != 0;
    }
    return value.toBool() || value.toDouble() != 0;
}
