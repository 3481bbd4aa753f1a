#pragma once

#include <QByteArray>

// What a server does with the public key of a device, given as the Base64 of its key info.
namespace DeviceKey {

QByteArray encrypt(const QByteArray& key, const QByteArray& text);
bool hasSigned(const QByteArray& key, const QByteArray& text, const QByteArray& signature);

}
