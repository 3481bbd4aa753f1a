#pragma once

#include "Platform/Foundation/UserDefaults.h"
#include "Supports/Stores/PreferencesKey.h"

struct LastestTransferModel;

// The settings that outlive the process, in the host app's own defaults. The two entries that hold tokens live in the
// keychain under the same keys, whichever way they are named.
class Preferences {
public:
    // A key text, or a case of `PreferencesKey` completed with the phone of the signed-in user where it needs one.
    struct Key {
        Key(const QString& text) : text(text) {}
        Key(const char* text) : text(QString::fromUtf8(text)) {}
        Key(PreferencesKey key);

        QString text;
    };

    static Preferences& instance();

    bool isKeyPresentInUserDefaults(const Key& key) const { return !get(key).isUndefined(); }
    std::optional<QString> getString(const Key& key) const;
    QString getString(const Key& key, const QString& otherwise) const { return getString(key).value_or(otherwise); }
    QString getStringOrEmpty(const Key& key) const { return getString(key, {}); }
    std::optional<QString> getVolatileString(const Key& key); // reads it for the last time
    bool getBool(const Key& key, bool otherwise = false) const;
    bool getBoolean(const Key& key, bool otherwise = false) const { return getBool(key, otherwise); }

    // No text removes the entry.
    void setString(const Key& key, const std::optional<QString>& text);
    void setBool(const Key& key, bool value) { set(key, value); }
    void setBoolean(const Key& key, bool value) { set(key, value); }
    void clear(const Key& key) { set(key, {}); }

    // The undefined value stands for none.
    static QCborValue get(const Key& key);
    static void set(const Key& key, const QCborValue& value);

    QList<LastestTransferModel> getLatestTransfers() const;
    void setLatestTransfers(const QList<LastestTransferModel>& transfers);

    // A per-user key is completed with the phone stored under BIOMETRIC_PHONE.
    void clearBiometricPhone(PreferencesKey key);
    void clearSignInData();
    void clearSessionData();
    void clearAppLockData();
    void clearAllUserData() {}
};
