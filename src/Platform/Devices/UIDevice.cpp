#include "Platform/Devices/UIDevice.h"

#include "Platform/Foundation/PrivateFile.h"

#include <QUuid>
#include <sys/utsname.h>

QString UIDevice::identifierForVendor() {
    static const auto identifier = [] {
        const auto path = PrivateFile::dataFolder() + "/vendor-identifier";
        const PrivateFile::Lock lock(path); // two first starts agree on one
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
