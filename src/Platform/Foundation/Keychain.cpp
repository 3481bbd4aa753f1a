#include "Platform/Foundation/Keychain.h"

#include "Platform/Foundation/PrivateFile.h"

#include <QCborArray>
#include <QCborValue>
#include <QFile>
#include <openssl/evp.h>
#include <openssl/rand.h>

namespace {

// AES-256-GCM: format mark, nonce, encrypted content, tag. The mark is authenticated too.
constexpr int keySize = 32, nonceSize = 12, tagSize = 16;
const QByteArray mark = "ZPK1";

using Cipher = std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)>;

const uchar* bytes(const QByteArray& array) { return reinterpret_cast<const uchar*>(array.constData()); }
uchar* bytes(QByteArray& array) { return reinterpret_cast<uchar*>(array.data()); }

QByteArray randomBytes(int size) {
    QByteArray random(size, 0);
    return RAND_bytes(bytes(random), size) == 1 ? random : QByteArray();
}

std::optional<QByteArray> encrypt(const QByteArray& clear, const QByteArray& key) {
    const auto nonce = randomBytes(nonceSize);
    QByteArray encrypted(clear.size(), 0), tag(tagSize, 0);
    Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int size = 0;
    const bool done = !nonce.isEmpty() &&
                      EVP_EncryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, bytes(key), bytes(nonce)) == 1 &&
                      EVP_EncryptUpdate(cipher.get(), nullptr, &size, bytes(mark), mark.size()) == 1 &&
                      EVP_EncryptUpdate(cipher.get(), bytes(encrypted), &size, bytes(clear), clear.size()) == 1 &&
                      EVP_EncryptFinal_ex(cipher.get(), bytes(encrypted) + size, &size) == 1 &&
                      EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_GET_TAG, tagSize, tag.data()) == 1;
    return done ? std::optional(mark + nonce + encrypted + tag) : std::nullopt;
}

std::optional<QByteArray> decrypt(const QByteArray& file, const QByteArray& key) {
    const auto start = mark.size() + nonceSize;
    if (!file.startsWith(mark) || file.size() < start + tagSize) return std::nullopt;
    const auto nonce = file.mid(mark.size(), nonceSize);
    const auto encrypted = file.mid(start, file.size() - start - tagSize);
    auto tag = file.right(tagSize);
    QByteArray clear(encrypted.size(), 0);
    Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int size = 0;
    const bool done = EVP_DecryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, bytes(key), bytes(nonce)) == 1 &&
                      EVP_DecryptUpdate(cipher.get(), nullptr, &size, bytes(mark), mark.size()) == 1 &&
                      EVP_DecryptUpdate(cipher.get(), bytes(clear), &size, bytes(encrypted), encrypted.size()) == 1 &&
                      EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_SET_TAG, tagSize, tag.data()) == 1 &&
                      EVP_DecryptFinal_ex(cipher.get(), bytes(clear) + size, &size) == 1;
    return done ? std::optional(clear) : std::nullopt;
}

}

Keychain& Keychain::standard() {
    static Keychain keychain(PrivateFile::dataFolder());
    keychain.path = PrivateFile::dataFolder() + "/keychain"; // the host may have given itself a name meanwhile
    return keychain;
}

Keychain::Keychain(const QString& folder) : path(folder + "/keychain") {}

Keychain::Status Keychain::find(const QString& service, const QString& account, QByteArray* data) {
    const PrivateFile::Lock lock(path);
    const bool isCurrent = read();
    const auto found = items.constFind({service, account});
    if (found == items.cend()) return isCurrent ? Status::notFound : Status::failed;
    if (data) *data = *found;
    return Status::ok;
}

Keychain::Status Keychain::set(const QString& service, const QString& account, const QByteArray& data) {
    const PrivateFile::Lock lock(path);
    if (!read()) return Status::failed;
    auto changed = items;
    changed.insert({service, account}, data);
    return changed == items || write(changed) ? Status::ok : Status::failed;
}

Keychain::Status Keychain::remove(const QString& service, const QString& account) {
    const PrivateFile::Lock lock(path);
    const bool isCurrent = read();
    // What must go is gone from here on, also when the file can't be written.
    const bool wasThere = items.remove({service, account});
    if (!isCurrent) return Status::failed;
    if (!wasThere) return Status::notFound;
    return write(items) ? Status::ok : Status::failed;
}

// Takes over what other processes of the host have written. False when the files can't be read.
bool Keychain::read() {
    auto storedKey = PrivateFile::read(path + ".key");
    const auto storedContent = PrivateFile::read(path);
    if (!storedKey || !storedContent) return false;
    if (storedKey->size() != keySize) {
        storedKey = randomBytes(keySize);
        if (storedKey->isEmpty() || !PrivateFile::write(path + ".key", *storedKey)) return false;
    }
    if (*storedKey == key && *storedContent == content) return true;

    key = *storedKey;
    content = *storedContent;
    items.clear();
    if (const auto clear = decrypt(content, key)) {
        for (const auto& entry : QCborValue::fromCbor(*clear).toArray()) {
            items.insert({entry[0].toString(), entry[1].toString()}, entry[2].toByteArray());
        }
    } else if (QFile::exists(path)) {
        PrivateFile::setAside(path);
    }
    return true;
}

bool Keychain::write(const Items& changed) {
    QCborArray list;
    for (auto item = changed.begin(); item != changed.end(); ++item) {
        list.append(QCborArray{item.key().first, item.key().second, *item});
    }
    const auto encrypted = encrypt(QCborValue(list).toCbor(), key);
    if (!encrypted || !PrivateFile::write(path, *encrypted)) return false;
    content = *encrypted;
    items = changed;
    return true;
}
