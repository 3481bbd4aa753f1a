/*
 * Encrypts a text for a device and checks a device's signature, both with the public key that the
 * device gave. Each call reads the key afresh and keeps nothing, and smart pointers free the
 * OpenSSL objects on each way out.
 */
#include "Backend/DeviceKey.h"

#include <memory>
#include <openssl/evp.h>
#include <openssl/rsa.h>
#include <openssl/x509.h>

namespace {

using Key = std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)>;

// Gives null for bytes that are no key. Reading moves the pointer, so it isn't the array's own.
Key read(const QByteArray& key) {
    const auto der = QByteArray::fromBase64(key);
    auto* bytes = reinterpret_cast<const unsigned char*>(der.constData());
    return {d2i_PUBKEY(nullptr, &bytes, der.size()), EVP_PKEY_free};
}

const unsigned char* bytes(const QByteArray& data) { return reinterpret_cast<const unsigned char*>(data.constData()); }

}

// An empty result means no key or a failed encryption. The padding takes 11 bytes, so a key of
// 2048 bits takes at most 245 bytes of text.
QByteArray DeviceKey::encrypt(const QByteArray& key, const QByteArray& text) {
    const auto device = read(key);
    if (!device) return {};
    const std::unique_ptr<EVP_PKEY_CTX, decltype(&EVP_PKEY_CTX_free)> context(EVP_PKEY_CTX_new(device.get(), nullptr),
                                                                              EVP_PKEY_CTX_free);
    QByteArray encrypted(EVP_PKEY_get_size(device.get()), '\0');
    size_t size = size_t(encrypted.size());
    EVP_PKEY_encrypt_init(context.get());
    EVP_PKEY_CTX_set_rsa_padding(context.get(), RSA_PKCS1_PADDING);
    const bool isDone = EVP_PKEY_encrypt(context.get(), reinterpret_cast<unsigned char*>(encrypted.data()), &size,
                                         bytes(text), size_t(text.size())) == 1;
    return isDone ? encrypted : QByteArray();
}

bool DeviceKey::hasSigned(const QByteArray& key, const QByteArray& text, const QByteArray& signature) {
    const auto device = read(key);
    const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> context(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    // Errors may be negative, so only 1 counts as a match.
    return device && EVP_DigestVerifyInit(context.get(), nullptr, EVP_sha256(), nullptr, device.get()) == 1 &&
           EVP_DigestVerify(context.get(), bytes(signature), size_t(signature.size()), bytes(text),
                            size_t(text.size())) == 1;
}
