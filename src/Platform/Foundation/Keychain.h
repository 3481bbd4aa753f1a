#pragma once

#include <QByteArray>
#include <QMap>
#include <QString>

// The host app's secrets, each unique by service and account: an encrypted file whose key lies beside it, both readable
// by their owner only. All processes of the host share it. The device always counts as unlocked.
class Keychain {
public:
    enum class Status { ok, notFound, failed };

    static Keychain& standard();

    // A file that was tampered with is refused as a whole and set aside.
    explicit Keychain(const QString& folder);

    // Adds the item or replaces its data.
    Status set(const QString& service, const QString& account, const QByteArray& data);
    Status remove(const QString& service, const QString& account);
    Status find(const QString& service, const QString& account, QByteArray* data = nullptr);

private:
    using Items = QMap<std::pair<QString, QString>, QByteArray>;

    bool read();
    bool write(const Items& changed);

    QString path;
    QByteArray key;
    QByteArray content; // of the file, when it held `items`
    Items items;
};
