/*
 * Makes RSA key pairs and uses a private key to sign or decrypt, through OpenSSL's EVP functions.
 * Keys come and go as PEM texts, so a signature or decryption parses its key anew and keeps
 * nothing for the next call. An unreadable key or a failed operation ends in an empty optional.
 */
#include "Platform/Foundation/RSAKey.h"

#include <memory>
#include <openssl/err.h>
#include <openssl/evp.h>
#include <openssl/pem.h>
#include <openssl/rsa.h>

namespace {

// The freeing function is part of the type, so the deleter needs no state and can't be mixed up
// with that of another type.
template <class T, auto release> struct Release {
    void operator()(T* object) const { release(object); }
};
using Key = std::unique_ptr<EVP_PKEY, Release<EVP_PKEY, EVP_PKEY_free>>;
using KeyContext = std::unique_ptr<EVP_PKEY_CTX, Release<EVP_PKEY_CTX, EVP_PKEY_CTX_free>>;
using Digest = std::unique_ptr<EVP_MD_CTX, Release<EVP_MD_CTX, EVP_MD_CTX_free>>;
using Buffer = std::unique_ptr<BIO, Release<BIO, BIO_free>>;

// Errors left in OpenSSL's queue would be taken for those of the next connection.
struct ErrorQueue {
    ~ErrorQueue() { ERR_clear_error(); }
};

const uchar* bytes(const QByteArray& array) { return reinterpret_cast<const uchar*>(array.constData()); }
uchar* bytes(QByteArray& array) { return reinterpret_cast<uchar*>(array.data()); }

QByteArray content(const Buffer& buffer) {
    char* start = nullptr;
    const auto size = BIO_get_mem_data(buffer.get(), &start);
    // The bytes belong to the buffer, so they are copied out before it is freed.
    return {start, qsizetype(size)};
}

Key read(const QByteArray& pem) {
    // Without a password callback of its own, the reader would ask for one on the terminal.
    const auto noPassword = [](char*, int, int, void*) { return 0; };
    // This reads the PEM text in place, without a copy, so `pem` has to outlive the buffer.
    Buffer buffer(BIO_new_mem_buf(pem.constData(), int(pem.size())));
    return Key(PEM_read_bio_PrivateKey(buffer.get(), nullptr, noPassword, nullptr));
}

}

std::optional<RSAKey::Pair> RSAKey::make(int bits) {
    // Declared first, so it is destroyed last: errors raised while the key and the buffers are
    // freed are cleared too.
    const ErrorQueue errors;
    const Key key(EVP_RSA_gen(bits));
    const Buffer privatePem(BIO_new(BIO_s_mem())), publicPem(BIO_new(BIO_s_mem()));
    // With no cipher given, the private key is written unencrypted.
    if (!key ||
        PEM_write_bio_PrivateKey_traditional(privatePem.get(), key.get(), nullptr, nullptr, 0, nullptr, nullptr) != 1 ||
        PEM_write_bio_PUBKEY(publicPem.get(), key.get()) != 1) {
        return std::nullopt;
    }
    return Pair{content(privatePem), content(publicPem)};
}

std::optional<QByteArray> RSAKey::sign(const QByteArray& message, const QByteArray& privateKey) {
    const ErrorQueue errors;
    const auto key = read(privateKey);
    const Digest digest(EVP_MD_CTX_new());
    size_t size = 0;
    // Without an output buffer, the first EVP_DigestSign only tells the largest size of a
    // signature: 256 bytes for a 2048-bit key.
    if (!key || EVP_DigestSignInit(digest.get(), nullptr, EVP_sha256(), nullptr, key.get()) != 1 ||
        EVP_DigestSign(digest.get(), nullptr, &size, bytes(message), size_t(message.size())) != 1) {
        return std::nullopt;
    }
    QByteArray signature(qsizetype(size), 0);
    if (EVP_DigestSign(digest.get(), bytes(signature), &size, bytes(message), size_t(message.size())) != 1) {
        return std::nullopt;
    }
    return signature.first(qsizetype(size));
}

std::optional<QByteArray> RSAKey::decrypt(const QByteArray& encrypted, const QByteArray& privateKey) {
    const ErrorQueue errors;
    const auto key = read(privateKey);
    if (!key) return std::nullopt;
    const KeyContext context(EVP_PKEY_CTX_new(key.get(), nullptr));
    if (EVP_PKEY_decrypt_init(context.get()) != 1 ||
        EVP_PKEY_CTX_set_rsa_padding(context.get(), RSA_PKCS1_PADDING) != 1) {
        return std::nullopt;
    }
    // Newer versions answer bad padding with random bytes unless told not to; older ones don't know the option.
    EVP_PKEY_CTX_ctrl_str(context.get(), "rsa_pkcs1_implicit_rejection", "0");

    // Room for the whole modulus, 256 bytes for a 2048-bit key. The padding takes at least 11 of
    // them, so at most 245 are left for the text, and `size` comes back with its real length.
    QByteArray clear(EVP_PKEY_get_size(key.get()), 0);
    auto size = size_t(clear.size());
    if (EVP_PKEY_decrypt(context.get(), bytes(clear), &size, bytes(encrypted), size_t(encrypted.size())) != 1) {
        return std::nullopt;
    }
    return clear.first(qsizetype(size));
}
