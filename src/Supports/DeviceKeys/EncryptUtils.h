#pragma once

#include "Platform/Foundation/RSAKey.h"

#include <QString>

// The device's identity and its RSA key, behind every payment that is authorised by biometrics. The public key goes to
// the back end; the private one never leaves the keychain.
namespace EncryptUtils {

QString getDeviceID();

// Keeps a new key pair in place of the old one and gives its public key, as the Base64 body of its PEM text. Empty when
// the pair could not be made or kept.
QString getPublicKey(const std::optional<RSAKey::Pair>& pair = RSAKey::make());
QString getPrivateKey();

// Base64 of the signature of a text; nothing without a key.
std::optional<QString> signature(const QString& text);

// Each throws the biometric registration away when it can no longer be trusted: after a new installation, on another
// device, or when faces or fingers were enrolled or removed.
void checkDeviceID();
bool isBioChanged();

void clearBiometric(bool removeDeviceId);

}

// A PEM text without its marker lines and line breaks.
QString trimPublicKey(const QString& pem);

// Decrypts Base64 with the device's private key, into Base64.
std::optional<QString> decryptedWithRSAPemToBase64(const QString& text);
