/*
 * Manages the device identifier, the RSA private key and the biometric registration, which are
 * spread over the keychain, the preferences and ZPay's shared state. getPublicKey stores a private
 * key, and signing and decryption read it back from the keychain at each use. checkDeviceID either
 * hands the stored registration to ZPay or ends in clearBiometric, which isBioChanged also calls
 * when the recorded biometric state differs from the present one.
 */
#include "Supports/DeviceKeys/EncryptUtils.h"

#include "Platform/Devices/LAContext.h"
#include "Platform/Devices/UIDevice.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Stores/Preferences.h"
#include "ZuvelaPay.h"

namespace {

KeychainServices& keychain() { return GlobalServices::keychainServices(); }

QByteArray privateKey() { return getString(keychain().string(Const::Keychain::ACTIVATED_PRIVATE_KEY())).toLatin1(); }

}

QString EncryptUtils::getDeviceID() {
    // The stored identifier wins over the current one, so it stays the same until
    // clearBiometric(true) removes it; the next call then stores the identifier of that moment.
    if (const auto stored = keychain().string(Const::Keychain::DEVICE_ID)) return *stored;
    const auto identifier = UIDevice::identifierForVendor();
    keychain().set(identifier, Const::Keychain::DEVICE_ID);
    return identifier;
}

QString EncryptUtils::getPublicKey(const std::optional<RSAKey::Pair>& pair) {
    bool isKept = false;
    if (pair) {
        // The callback writes to a local variable that is read right after, so this relies on the
        // keychain calling back before set returns.
        keychain().set(pair->privateKey, Const::Keychain::ACTIVATED_PRIVATE_KEY(), [&](bool saved) { isKept = saved; });
    }
    // isKept can be true only if there was a pair, which makes the access to it valid. A public
    // key is not given out when its private half was not saved.
    return isKept ? trimPublicKey(pair->publicKey) : QString();
}

// The trimming suits any PEM text, not just public keys. Signing and decryption take the untrimmed
// text instead.
QString EncryptUtils::getPrivateKey() { return trimPublicKey(privateKey()); }

std::optional<QString> EncryptUtils::signature(const QString& text) {
    const auto signature = RSAKey::sign(text.toUtf8(), privateKey());
    return signature ? std::optional<QString>(signature->toBase64()) : std::nullopt;
}

QString trimPublicKey(const QString& pem) {
    static const QRegularExpression markersAndBreaks("-----[A-Z ]+-----|[\r\n]");
    return QString(pem).remove(markersAndBreaks).trimmed();
}

std::optional<QString> decryptedWithRSAPemToBase64(const QString& text) {
    // By default Qt skips characters that are not Base64 and would go on with other bytes than
    // those sent; this option turns such a text into a failure.
    const auto encrypted = QByteArray::fromBase64Encoding(text.toUtf8(), QByteArray::AbortOnBase64DecodingErrors);
    if (!encrypted) return std::nullopt;
    const auto clear = RSAKey::decrypt(*encrypted, privateKey());
    return clear ? std::optional<QString>(clear->toBase64()) : std::nullopt;
}

void EncryptUtils::checkDeviceID() {
    static const char* const hasStartedBefore = "FIRST_INSTALL";
    const auto info = keychain().biometricInfo();
    if (!info) return clearBiometric(true);

    // A registration that is there at the first start was left over by an earlier installation.
    if (!Preferences::instance().getBool(hasStartedBefore)) {
        Preferences::instance().setBool(hasStartedBefore, true);
        return clearBiometric(true);
    }
    // Compared with the device's present identifier, not with the one that getDeviceID stored,
    // which may be older.
    if (info->deviceId != UIDevice::identifierForVendor()) return clearBiometric(true);
    // When the configuration turns biometrics off, only the registration of the current session's
    // phone is dropped, and the device identifier stays. A registration for another phone is still
    // handed to ZPay below.
    if (!Config::enableBiometric() && info->id == ZPay::shared()->currentSessionPhone) return clearBiometric(false);
    ZPay::shared()->biometricInfo = std::make_shared<BiometricInfo>(*info);
}

bool EncryptUtils::isBioChanged() {
    LAContext context;
    // Without a policy to evaluate there is no state to compare, so the registration is left
    // alone.
    if (!context.canEvaluatePolicy()) return false;
    const auto recorded = Preferences::get(PreferencesKey::DOMAIN_BIOMETRIC);
    // Anything but an equal byte array counts as a change, a record of another kind included.
    if (recorded.isByteArray() && recorded.toByteArray() == context.evaluatedPolicyDomainState()) return false;
    clearBiometric(true);
    return true;
}

// Drops ZPay's copy first, then the preferences, then the keychain entries. As the private key
// goes too, a new registration has to start with getPublicKey.
void EncryptUtils::clearBiometric(bool removeDeviceId) {
    using enum PreferencesKey;
    auto& preferences = Preferences::instance();
    ZPay::shared()->biometricInfo = nullptr;
    for (const auto key : {ACTIVE_FACE_ID_AFTER_PAYMENT, ACTIVATED_FACEID_SERVER_TOKEN, IS_ACTIVATED_FACEID,
                           PreferencesKey::DEVICE_ID}) {
        preferences.clear(key);
        preferences.clearBiometricPhone(key);
    }
    // Last: it completes the keys above.
    preferences.clear(BIOMETRIC_PHONE);
    preferences.clear(DOMAIN_BIOMETRIC);

    if (removeDeviceId) keychain().remove(Const::Keychain::DEVICE_ID);
    // The entries are removed under the names that the functions give and under the plain names as
    // well, so that neither set stays behind.
    for (const auto& key : {Const::Keychain::ACTIVATED_PUBLIC_KEY(), Const::Keychain::ACTIVATED_PRIVATE_KEY(),
                            Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN(), Const::Keychain::BIOMETRIC_INFO(),
                            QString("ACTIVATED_PUBLIC_KEY"), QString("ACTIVATED_PRIVATE_KEY"),
                            QString("ACTIVATED_FACEID_SERVER_TOKEN"), QString("BIOMETRIC_INFO")}) {
        keychain().remove(key);
    }
}
