#pragma once

#include <QByteArray>
#include <optional>

// RSA keys as PEM texts: private ones in PKCS#1 form, public ones as SubjectPublicKeyInfo.
namespace RSAKey {

struct Pair {
    QByteArray privateKey;
    QByteArray publicKey;
};

std::optional<Pair> make(int bits = 2048);

// RSASSA-PKCS1-v1_5 with SHA-256.
std::optional<QByteArray> sign(const QByteArray& message, const QByteArray& privateKey);

// RSAES-PKCS1-v1_5. Bad padding gives nothing.
std::optional<QByteArray> decrypt(const QByteArray& encrypted, const QByteArray& privateKey);

}
