#pragma once

#include <QCborMap>
#include <QCborValue>
#include <QString>
#include <optional>

// The host app's small settings: texts, truth values, numbers, bytes, and lists and maps of these. Kept in memory and
// written through. `QCborValue` tells the kinds apart exactly; the undefined value stands for none.
class UserDefaults {
public:
    static UserDefaults& standard();

    explicit UserDefaults(const QString& path);

    QCborValue object(const QString& key) const { return entries.value(key); }
    void set(const QString& key, const QCborValue& value);
    void remove(const QString& key) { set(key, {}); }

    std::optional<QString> string(const QString& key) const { return text(object(key)); }
    bool boolean(const QString& key) const { return truth(object(key)); }
    std::optional<QByteArray> data(const QString& key) const;

    // Numbers read as texts too, and numbers and the texts "YES", "true" and "1" as truth values.
    static std::optional<QString> text(const QCborValue& value);
    static bool truth(const QCborValue& value);

private:
    QString path;
    QCborMap entries;
};
