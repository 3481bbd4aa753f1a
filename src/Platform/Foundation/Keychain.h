#pragma once

#include <QByteArray>
#include <QMap>
#include <QString>
#include <functional>
#include <optional>

// The host app's secrets, each unique by service and account: an encrypted file whose key lies beside it, both readable
// by their owner only. Kept in memory and written through. The device always counts as unlocked.
class Keychain {
public:
    enum class Status { ok, notFound, failed };

    static Keychain& standard();

    // A file that was tampered with is refused as a whole and set aside.
    explicit Keychain(const QString& folder);

    // Adds the item or replaces its data.
    Status set(const QString& service, const QString& account, const QByteArray& data);
    Status remove(const QString& service, const QString& account);
    Status find(const QString& service, const QString& account, QByteArray* data = nullptr) const;

private:
    using Items = QMap<std::pair<QString, QString>, QByteArray>;
    struct Stored {
        QByteArray key;
        Items items;
    };

    bool change(const std::function<void(Items&)>& edit) const;
    std::optional<Stored> read() const;
    bool write(const Stored& stored) const;

    QString path;
    std::optional<Items> items; // none: the files can't be read
};
