/*
 * Switches Face ID on and off for this device. Switching on takes three calls in order: a new RSA
 * key pair is made and its public key registered, which yields a challenge; the challenge is
 * answered with the PIN's proof, which yields a token for the keychain; that token, decrypted,
 * activates the feature, and the device notes whose it is. Switching off needs only the last call,
 * with the token from the kept info. The steps pass their results on through the keychain, so each
 * relies on what the one before it stored.
 */
#include "Cores/Networking/API/Requests/RequestBiometricRegisterAuth.h"
#include "Cores/Networking/API/Responses/ResponseBiometricRegisterAuth.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/RSAKey.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

namespace {

KeychainServices& keychain() { return GlobalServices::keychainServices(); }

// The server's reason. Without an error nothing was sent, or the answer was of no use.
std::optional<QString> reason(const std::optional<AppError>& error) {
    return error ? error->errMessage : String::da_co_loi_xay_ra_vui_long_thu_lai_sau();
}

// Without kept info the answer is no, so a device with nothing on it is treated like one that
// holds another user's registration.
bool isOfThisUser(const std::optional<BiometricInfo>& info) {
    return info && info->id == ZPay::shared()->currentSessionPhone;
}

void forgetOtherUser() {
    using enum PreferencesKey;
    keychain().remove(Const::Keychain::BIOMETRIC_INFO());
    // The phone goes last: it completes the other two keys.
    for (const auto key : {ACTIVATED_FACEID_SERVER_TOKEN, IS_ACTIVATED_FACEID, BIOMETRIC_PHONE})
        Preferences::instance().clearBiometricPhone(key);
}

// The three entries make up one registration and go together, along with the session's copy of the
// info, so that no token outlives its key.
void forgetRegistration() {
    for (const auto& key : {Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN(), Const::Keychain::ACTIVATED_PRIVATE_KEY(),
                            Const::Keychain::BIOMETRIC_INFO()})
        keychain().remove(key);
    ZPay::shared()->biometricInfo = nullptr;
}

// A success forgets the registration and reports true; a refusal forgets it too, but reports the
// server's reason. With neither body nor error, everything stays and the general message goes out.
void switchOff(const RequestBiometricDeactive& request, bool isOwn, const BaseViewModel::MessageCallback& callback) {
    ApiService::BiometricDeactive(request).requestRawBody([=](const auto& body, const auto& error) {
        // Also a refusal ends it on this device; the server must have been asked, though.
        if (body || error) forgetRegistration();
        if (!hasSucceeded(body, error)) return callback(false, reason(error));
        if (isOwn) Preferences::instance().clear(PreferencesKey::BIOMETRIC_PHONE);
        callback(true, std::nullopt);
    });
}

}

void BaseViewModel::calApiRegisterFaceId(bool isActive,
                                         std::function<void(std::optional<QString>, std::optional<QString>)> callback) {
    const auto failed = [callback] { callback(std::nullopt, reason(std::nullopt)); };
    const auto registerKey = [=](const std::optional<RSAKey::Pair>& pair) {
        // If no pair could be made, the earlier registration stays.
        if (pair) forgetRegistration(); // whoever's it is, it can't be used with the new key
        const auto publicKey = EncryptUtils::getPublicKey(pair);
        if (publicKey.isEmpty()) return failed();
        ApiService::BiometricRegisterAuth(
            RequestBiometricRegisterAuth{EncryptUtils::getDeviceID(), publicKey, isActive})
            .requestRawBody([callback](const auto&, const auto& error) {
                // The challenge comes with a refusal, and only there.
                const auto challenge =
                    responseWith<ResponseBiometricRegisterAuth>(getString(error ? error->rawResponse : std::nullopt));
                // A challenge counts only with both fields, though the code alone is handed on.
                // Otherwise the caller gets the error's message, or the general one if there was
                // no error.
                if (challenge && challenge->authCode && challenge->authMode)
                    return callback(challenge->authCode, std::nullopt);
                callback(std::nullopt, reason(error));
            });
    };
    // Making the key would block the main queue, so it runs on a global one and only the result
    // returns to the main queue. The forPresentUser wrapper is made before that work starts, so it
    // is tied to the user who asked and not to whoever is signed in when the key is ready.
    DispatchQueue::global([registerKey = forPresentUser(registerKey, failed)] {
        const auto pair = RSAKey::make(); // takes long enough to be seen
        DispatchQueue::main().async([registerKey, pair] { registerKey(pair); });
    });
}

void BaseViewModel::calllApiVerifyFaceId(const QString& authCode, const QString& pinProof,
                                         std::function<void(bool, std::optional<QString>, bool)> callback) {
    ApiService::BiometricVerify(RequestBiometricVerify{authCode, pinProof})
        .requestRawBody(retained(this, [this, callback](const std::optional<QString>& body,
                                                        const std::optional<AppError>& error) {
            const bool isWrongPin = error && (error->errorCode == "047" || error->errorCode == "183");
            // With attempts at 4, the first four wrong PINs report mayRetry and count 4 down to 0;
            // the fifth reports false. Other errors use up no try.
            const bool mayRetry = isWrongPin && retryLeftActiveFaceId > 0;
            if (mayRetry) --retryLeftActiveFaceId;

            const auto answer = responseWith<ResponseBiometricVerify>(getString(body));
            // The start of a flow throws away a key that no registration belongs to yet.
            if (!answer || !answer->token || EncryptUtils::getPrivateKey().isEmpty())
                return callback(false, reason(error), mayRetry);
            // Success is reported only once the keychain has kept the token. The inner lambda
            // borrows callback by reference, so set has to call it before returning.
            keychain().set(*answer->token, Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN(),
                           [&](bool isKept) { callback(isKept, isKept ? std::nullopt : reason(std::nullopt), false); });
        }));
}

void BaseViewModel::calllApiActiveFaceId(bool active, MessageCallback callback) {
    const auto info = keychain().biometricInfo();
    // Switching on uses the token that verification has just stored; switching off uses the one in
    // the kept info, whoever's it is. Both are kept encrypted and decrypted before sending.
    const auto encrypted = active ? keychain().string(Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN())
                           : info ? std::optional(info->token)
                                  : std::nullopt;
    const auto token = getString(decryptedWithRSAPemToBase64(getString(encrypted)));
    const auto device = EncryptUtils::getDeviceID();
    // Whose registration it is must be settled now, from the info read above: by the time
    // switchOff clears BIOMETRIC_PHONE, forgetRegistration has removed that info.
    if (!active) return switchOff({device, token}, isOfThisUser(info), callback);

    ApiService::BiometricActive(RequestBiometricActive{device, token})
        .requestRawBody(
            retained(this, [this, callback](const std::optional<QString>& body, const std::optional<AppError>& error) {
                if (!hasSucceeded(body, error)) return callback(false, reason(error));
                // A completed activation gives back all the tries that wrong PINs used up.
                retryLeftActiveFaceId = attempts;
                // The server's consent isn't enough: if the keychain can't note the user, the
                // caller is told that it failed.
                const bool isKept = keepFaceId();
                callback(isKept, isKept ? std::nullopt : reason(std::nullopt));
            }));
}

bool BaseViewModel::keepFaceId() {
    // Must come before setBiometricInfo, because it removes the very entry that is written there.
    // The same user switching on again keeps the old preferences.
    if (!isOfThisUser(keychain().biometricInfo())) forgetOtherUser();
    if (!keychain().setBiometricInfo()) return false;
    // Else the next start would take the registration for a left-over of an earlier installation.
    Preferences::instance().setBool(PreferencesKey::FIRST_INSTALL, true);
    return true;
}
