#include "Platform/Foundation/PrivateFile.h"

#include <QDir>
#include <QFileInfo>
#include <QSaveFile>

std::optional<QByteArray> PrivateFile::read(const QString& path) {
    QFile file(path);
    if (!file.exists()) return QByteArray();
    if (!file.open(QFile::ReadOnly)) return std::nullopt;
    return file.readAll();
}

bool PrivateFile::write(const QString& path, const QByteArray& content) {
    const QString folder = QFileInfo(path).path();
    if (!QFileInfo::exists(folder)) {
        if (!QDir().mkpath(folder)) return false;
        QFile::setPermissions(folder, QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
    }
    QSaveFile file(path);
    return file.open(QFile::WriteOnly) && file.setPermissions(QFile::ReadOwner | QFile::WriteOwner) &&
           file.write(content) == content.size() && file.commit();
}
