#include "Supports/Stores/Preferences.h"

#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Stores/LastestTransferModel.h"
#include "ZuvelaPay.h"

namespace {

bool isPerUser(const QString& text) { return text.endsWith('_'); }

bool isToken(const QString& text) {
    static const QString access = rawValue(PreferencesKey::BEAR_TOKEN),
                         refresh = rawValue(PreferencesKey::REFRESH_TOKEN);
    return text == access || text == refresh;
}

}

// Only per-user keys may ask the session: reaching it reads the stored token.
Preferences::Key::Key(PreferencesKey key) : text(rawValue(key)) {
    if (isPerUser(text)) text += ZPay::shared()->currentSessionPhone;
}

Preferences& Preferences::instance() {
    static Preferences preferences;
    return preferences;
}

QCborValue Preferences::get(const Key& key) {
    if (!isToken(key.text)) return UserDefaults::standard().object(key.text);
    const auto token = GlobalServices::keychainServices().string(key.text);
    return token ? QCborValue(*token) : QCborValue();
}

// Asked for the access token at every access to the session, so it takes the short way.
std::optional<QString> Preferences::getString(const Key& key) const {
    return isToken(key.text) ? GlobalServices::keychainServices().string(key.text)
                             : UserDefaults::standard().string(key.text);
}

void Preferences::set(const Key& key, const QCborValue& value) {
    if (!isToken(key.text)) return UserDefaults::standard().set(key.text, value);
    auto& keychain = GlobalServices::keychainServices();
    const auto token = UserDefaults::text(value);
    bool stored = false;
    if (token) keychain.set(*token, key.text, [&](bool success) { stored = success; });
    // Also when it can't be replaced: a new session must never run on the previous user's token.
    if (!stored) keychain.remove(key.text);
}

void Preferences::setString(const Key& key, const std::optional<QString>& text) {
    set(key, text ? QCborValue(*text) : QCborValue());
}

std::optional<QString> Preferences::getVolatileString(const Key& key) {
    auto text = getString(key);
    clear(key);
    return text;
}

bool Preferences::getBool(const Key& key, bool otherwise) const {
    const auto value = get(key);
    return value.isUndefined() ? otherwise : UserDefaults::truth(value);
}

void Preferences::clearBiometricPhone(PreferencesKey key) {
    auto text = rawValue(key);
    if (isPerUser(text)) text += getStringOrEmpty(PreferencesKey::BIOMETRIC_PHONE);
    clear(text);
}

void Preferences::clearSignInData() {
    using enum PreferencesKey;
    for (const auto key : {SESSION_KEY, MEMBER_INFO, AUTO_LOGIN, USER_ID, USER_PASSWORD}) clear(key);
}

void Preferences::clearSessionData() {
    using enum PreferencesKey;
    for (const auto key : {SESSION_KEY, NOTIFICATION, AUTO_LOGIN}) clear(key);
}

void Preferences::clearAppLockData() {
    using enum PreferencesKey;
    for (const auto key : {ACTIVATED_APP_LOCK, APP_LOCKED, APP_LOCK_CODE}) clear(key);
}

QList<LastestTransferModel> Preferences::getLatestTransfers() const {
    const auto stored = get(PreferencesKey::LATEST_USER_TRANSFERS).toByteArray();
    return JSON::decode<QList<LastestTransferModel>>(stored).value_or(QList<LastestTransferModel>());
}

void Preferences::setLatestTransfers(const QList<LastestTransferModel>& transfers) {
    set(PreferencesKey::LATEST_USER_TRANSFERS, JSON::encode(transfers));
}
