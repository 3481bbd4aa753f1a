#include "Platform/Foundation/PrivateFile.h"

#include <QDir>
#include <QFileInfo>
#include <QSaveFile>
#include <QStandardPaths>
#include <cerrno>
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace {

QString kitFolder(QStandardPaths::StandardLocation location) {
    auto folder = QStandardPaths::writableLocation(location);
    // Before there is a QApplication, Qt answers with the folder of all apps. Later it takes this name too.
    if (QCoreApplication::applicationName().isEmpty()) folder += '/' + QFile::decodeName(program_invocation_short_name);
    return folder + "/ZuvelaPaySDK";
}

bool makeFolder(const QString& folder) {
    if (QFileInfo::exists(folder)) return true;
    if (!QDir().mkpath(folder)) return false;
    QFile::setPermissions(folder, QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
    return true;
}

}

QString PrivateFile::dataFolder() { return kitFolder(QStandardPaths::AppDataLocation); }
QString PrivateFile::configFolder() { return kitFolder(QStandardPaths::AppConfigLocation); }

std::optional<QByteArray> PrivateFile::read(const QString& path) {
    QFile file(path);
    if (!file.exists()) return QByteArray();
    if (!file.open(QFile::ReadOnly)) return std::nullopt;
    return file.readAll();
}

bool PrivateFile::write(const QString& path, const QByteArray& content) {
    QSaveFile file(path);
    return makeFolder(QFileInfo(path).path()) && file.open(QFile::WriteOnly) &&
           file.setPermissions(QFile::ReadOwner | QFile::WriteOwner) && file.write(content) == content.size() &&
           file.commit();
}

void PrivateFile::setAside(const QString& path) {
    qWarning("%s is damaged or was tampered with. It is set aside, and a new one is started.", qPrintable(path));
    QFile::remove(path + ".refused");
    QFile::rename(path, path + ".refused");
}

// The system lets go of this kind of lock when its process dies.
PrivateFile::Lock::Lock(const QString& path) {
    const auto name = QFileInfo(path).path();
    if (makeFolder(name)) folder = open(QFile::encodeName(name), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    while (folder >= 0 && flock(folder, LOCK_EX) != 0 && errno == EINTR) {
    }
}

PrivateFile::Lock::~Lock() {
    if (folder < 0) return;
    flock(folder, LOCK_UN); // a child that the host has forked meanwhile would keep it
    close(folder);
}
