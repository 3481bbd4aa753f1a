/*
 * Keeps secrets in one encrypted CBOR file and a copy of them in memory. Lookups use memory alone;
 * set and remove go through change, which locks the folder, reads the file afresh, applies the
 * edit and writes the result back. Reading also makes the key on first use and sets aside a file
 * that it can't decrypt. read and write take no lock themselves: their callers hold it, and a
 * second Lock on the same folder would wait for the first without end.
 */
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

// GCM must not use a nonce twice under one key, so each call draws a new one and stores it before
// the content. The first update has no output buffer, which makes the mark authenticated but not
// encrypted. The tag can be fetched only after the final step.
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
    // The mark takes 4 bytes, so the content starts at 16 and the shortest file has 32. A file of
    // 100 bytes holds 100 - 16 - 16 = 68 encrypted bytes. Without this check the lengths below
    // could be negative.
    if (!file.startsWith(mark) || file.size() < start + tagSize) return std::nullopt;
    const auto nonce = file.mid(mark.size(), nonceSize);
    const auto encrypted = file.mid(start, file.size() - start - tagSize);
    auto tag = file.right(tagSize);
    QByteArray clear(encrypted.size(), 0);
    Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int size = 0;
    // The final call compares the tag, so the tag must be set before it. Until then the decrypted
    // bytes are unverified, and they are dropped when it fails.
    const bool done = EVP_DecryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, bytes(key), bytes(nonce)) == 1 &&
                      EVP_DecryptUpdate(cipher.get(), nullptr, &size, bytes(mark), mark.size()) == 1 &&
                      EVP_DecryptUpdate(cipher.get(), bytes(clear), &size, bytes(encrypted), encrypted.size()) == 1 &&
                      EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_SET_TAG, tagSize, tag.data()) == 1 &&
                      EVP_DecryptFinal_ex(cipher.get(), bytes(clear) + size, &size) == 1;
    return done ? std::optional(clear) : std::nullopt;
}

}

Keychain& Keychain::standard() {
    return PrivateFile::ofHost<Keychain>([] { return Keychain(PrivateFile::dataFolder()); });
}

Keychain::Keychain(const QString& folder) : path(folder + "/keychain") {
    const PrivateFile::Lock lock(path);
    if (const auto stored = read()) items = stored->items;
}

Keychain::Status Keychain::find(const QString& service, const QString& account, QByteArray* data) const {
    if (!items) return Status::failed;
    const auto found = items->find({service, account});
    if (found == items->end()) return Status::notFound;
    if (data) *data = *found;
    return Status::ok;
}

Keychain::Status Keychain::set(const QString& service, const QString& account, const QByteArray& data) {
    // The file comes first: if it can't be written, memory keeps the old data, and find doesn't
    // report a secret that was not stored.
    if (!items || !change([&](Items& stored) { stored.insert({service, account}, data); })) return Status::failed;
    items->insert({service, account}, data);
    return Status::ok;
}

Keychain::Status Keychain::remove(const QString& service, const QString& account) {
    if (!items) return Status::failed;
    // What must go is gone from here on, also when the file can't be written.
    bool wasThere = items->remove({service, account});
    // An item that another process added is only in the file, and removing it there counts too.
    if (!change([&](Items& stored) { wasThere |= stored.remove({service, account}) > 0; })) return Status::failed;
    return wasThere ? Status::ok : Status::notFound;
}

// Other processes of the host share the file, so it is changed as it is now. Their items are not taken over: their
// token is among them.
bool Keychain::change(const std::function<void(Items&)>& edit) const {
    const PrivateFile::Lock lock(path);
    const auto stored = read();
    if (!stored) return false;
    auto changed = stored->items;
    edit(changed);
    // An edit without effect succeeds without a write.
    return changed == stored->items || write({stored->key, changed});
}

std::optional<Keychain::Stored> Keychain::read() const {
    auto key = PrivateFile::read(path + ".key");
    const auto content = PrivateFile::read(path);
    if (!key || !content) return std::nullopt;
    // A missing key file reads as an empty array, so first use comes here. Content from before
    // can't be decrypted with the new key and is set aside below.
    if (key->size() != keySize) {
        key = randomBytes(keySize);
        if (key->isEmpty() || !PrivateFile::write(path + ".key", *key)) return std::nullopt;
    }
    Stored stored{*key, {}};
    // A missing file fails here too, as empty content has no mark, but then there is nothing to
    // set aside.
    if (const auto clear = decrypt(*content, *key)) {
        for (const auto& entry : QCborValue::fromCbor(*clear).toArray()) {
            stored.items.insert({entry[0].toString(), entry[1].toString()}, entry[2].toByteArray());
        }
    } else if (QFile::exists(path)) {
        PrivateFile::setAside(path);
    }
    return stored;
}

bool Keychain::write(const Stored& stored) const {
    QCborArray list;
    for (auto item = stored.items.begin(); item != stored.items.end(); ++item) {
        // read takes the fields by index, so their order must stay service, account, data.
        list.append(QCborArray{item.key().first, item.key().second, *item});
    }
    const auto content = encrypt(QCborValue(list).toCbor(), stored.key);
    return content && PrivateFile::write(path, *content);
}
