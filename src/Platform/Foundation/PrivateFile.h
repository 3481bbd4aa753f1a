#pragma once

#include <QByteArray>
#include <QCoreApplication>
#include <QString>
#include <optional>

// Small files that only their owner can read. A write replaces the whole file at once: a reader, also after a crash,
// finds the old content or the new, never a part.
namespace PrivateFile {

// The kit's folders inside the host app's own, by the name that the app has at the moment.
QString dataFolder();
QString configFolder();

// The one store of its kind. It is opened anew when the host gives itself a name after it has first reached the kit.
template <class Store> Store& ofHost(Store (*open)()) {
    static std::pair<QString, QString> opened;
    static std::optional<Store> store;
    std::pair host(QCoreApplication::organizationName(), QCoreApplication::applicationName());
    if (!store || host != opened) {
        store = open();
        opened = host;
    }
    return *store;
}

// Empty when there is no file; nothing when it can't be read.
std::optional<QByteArray> read(const QString& path);
bool write(const QString& path, const QByteArray& content);

// Makes room for a new file in the place of a damaged one, and says so on standard error.
void setAside(const QString& path);

// While it lives, other processes wait for their lock on the file's folder. Two must not be nested.
class Lock {
public:
    explicit Lock(const QString& path);
    ~Lock();
    Lock(const Lock&) = delete;

private:
    int folder = -1;
};

}
