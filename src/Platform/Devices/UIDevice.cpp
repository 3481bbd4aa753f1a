#include "Platform/Devices/UIDevice.h"

#include "Platform/Foundation/PrivateFile.h"

#include <QStandardPaths>
#include <QUuid>
#include <sys/utsname.h>

QString UIDevice::identifierForVendor() {
    const QString path =
        QStandardPaths::writableLocation(QStandardPaths::AppDataLocation) + "/ZuvelaPaySDK/vendor-identifier";
    static const auto identifier = [&] {
        auto stored = QUuid::fromString(QString::fromLatin1(PrivateFile::read(path).value_or(QByteArray())));
        if (stored.isNull()) {
            stored = QUuid::createUuid();
            PrivateFile::write(path, stored.toByteArray());
        }
        return stored.toString(QUuid::WithoutBraces).toUpper();
    }();
    return identifier;
}

QString UIDevice::machine() {
    utsname names;
    return uname(&names) == 0 ? QString::fromLocal8Bit(names.machine) : QString();
}
