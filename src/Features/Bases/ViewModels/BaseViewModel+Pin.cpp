/*
 * Sets, changes and resets the user's PIN, and confirms a login by OTP. The steps are tied
 * together by a challenge kept in the session as TempRequestForgotPasscode: requestForgotPIN
 * replaces it, confirmForgotPinOTP may renew it, and the later steps send its authCode back. PINs
 * and OTPs are sent as SHA-256 hashes, not as typed. A step that finds the challenge or profile it
 * needs missing calls back at once, without sending and without running its hooks.
 */
#include "Cores/Networking/API/Requests/RequestChangePasscode.h"
#include "Cores/Networking/API/Requests/RequestConfirmPasscode.h"
#include "Cores/Networking/API/Requests/RequestForgotPasscode.h"
#include "Cores/Networking/API/Requests/RequestSetupPasscode.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Substring.h"
#include "ZuvelaPay.h"

#include <QUuid>

namespace {

// What the back end keeps of a PIN. Payments prove it with the phone number instead.
std::optional<QString> digest(const QString& pin) {
    // The user's id is appended to the PIN before hashing: PIN 123456 and id 42 give the hash of
    // "12345642". Setting, changing and confirming a PIN all go through here, so their hashes
    // agree; another order or id in one of them would break that.
    const auto& profile = ZPay::shared()->userProfile;
    return profile ? std::optional(sha256(pin + profile->userID)) : std::nullopt;
}

std::optional<QString> keptAuthCode() {
    const auto& challenge = ZPay::shared()->TempRequestForgotPasscode;
    return challenge ? challenge->authCode : std::nullopt;
}

void keep(const std::optional<ResponseForgotPasscode>& challenge) {
    // A challenge without an authCode doesn't displace the kept one, so after such an answer to an
    // OTP the earlier code can still be used.
    if (challenge && challenge->authCode) ZPay::shared()->TempRequestForgotPasscode = challenge;
}

// The OTP's proof holds for one request only, by its own id.
ApiService proveOTP(const ApiCase<RequestConfirmPasscode>& operation, const QString& authCode, const QString& otp) {
    // The same id goes into the hash and out with the request, since the proof can only be checked
    // against the id it was made with. The hash covers the id's text, so even braces in one of the
    // two places would spoil it.
    const auto requestID = QUuid::createUuid().toString(QUuid::WithoutBraces);
    return operation(RequestConfirmPasscode{authCode, sha256(otp + requestID)}, requestID);
}

// The challenge may stand in a text of its own, and may come with a refusal.
std::optional<ResponseForgotPasscode> challengeIn(const std::optional<QString>& body,
                                                  const std::optional<AppError>& error) {
    if (error) {
        // A refusal counts as a challenge only if it brings an authCode or a minLock; without
        // either it stays an ordinary error.
        const auto challenge = responseWith<ResponseForgotPasscode>(getString(error->rawResponse));
        return challenge && (challenge->authCode || challenge->minLock) ? challenge : std::nullopt;
    }
    // If the data is a string, that string is itself JSON and is decoded a second time. If it is a
    // record, reading it as a string gives nothing and it is read directly.
    const auto text = responseWith<QString>(getString(body));
    return text ? JSON::decode<ResponseForgotPasscode>(*text) : responseWith<ResponseForgotPasscode>(getString(body));
}

}

bool BaseViewModel::hasZPayPin() const {
    const auto& profile = ZPay::shared()->userProfile;
    return profile && profile->passcode;
}

std::optional<QString> BaseViewModel::proofOf(const QString& pin) const {
    // hasZPayPin is asked first because it also ensures the profile that the next line
    // dereferences. A PIN of five or seven characters gives no proof.
    if (!hasZPayPin() || length(pin) != 6) return std::nullopt;
    return sha256(pin + getString(ZPay::shared()->userProfile->phone));
}

void BaseViewModel::setPin(const QString& pin, DoneCallback callback) {
    const auto passcode = digest(pin);
    if (!passcode) return callback(false, std::nullopt);
    ApiService::SETUP_PASSCODE(RequestSetupPasscode{*passcode})
        .requestRawBody(
            retained(this, [this, callback](const std::optional<QString>& body, const std::optional<AppError>& error) {
                // Error 105 is taken to mean that a PIN exists already. The profile is then loaded
                // again and its flag decides, so true tells the caller that a PIN is set, not that
                // this one was accepted.
                const bool hasOneAlready = error && error->errorCode == "105";
                if (hasOneAlready)
                    return refreshUserProfile([callback](const auto& profile, const auto& error) {
                        callback(profile && profile->passcode, error);
                    });
                const bool isDone = hasSucceeded(body, error);
                // Sets the flag in the kept profile, so that hasZPayPin is true at once without
                // another load. The profile may have gone while the request ran, hence the test
                // inside.
                if (isDone)
                    ZPay::shared()->userProfile.edit([](auto& profile) {
                        if (profile) profile->passcode = true;
                    });
                callback(isDone, error);
            }));
}

void BaseViewModel::requestForgotPIN(const QString& authMode, Callback<ResponseForgotPasscode> callback, Hook onStart,
                                     Hook onComplete) {
    const auto forget = forPresentUser([] { ZPay::shared()->TempRequestForgotPasscode.reset(); });
    ApiService::FORGOT_PASSCODE(RequestForgotPasscode{authMode})
        .requestRawBody(
            [callback, forget](const auto& body, const auto& error) {
                // The old challenge goes when the answer arrives, even if that is a failure, and
                // before the new one is kept; the other way round, the new one would be wiped.
                forget();
                const auto challenge = challengeIn(body, error);
                keep(challenge);
                // A refusal that brought a challenge is a success to the caller, so its error
                // isn't passed on.
                callback(challenge, challenge ? std::nullopt : withoutData(body, error));
            },
            onStart, onComplete);
}

void BaseViewModel::confirmForgotPinOTP(const QString& otp, Callback<ResponseForgotPasscode> callback, Hook onStart,
                                        Hook onComplete) {
    const auto authCode = keptAuthCode();
    if (!authCode) return callback(std::nullopt, std::nullopt);
    proveOTP(ApiService::VERIFY_FORGOT_PASSCODE, *authCode, otp)
        .requestRawBody(dataFor<ResponseForgotPasscode>([callback](const auto& challenge, const auto& error) {
                            // If the answer has an authCode, it takes the place of the first one,
                            // and setNewPinForgot then sends this newer code.
                            keep(challenge);
                            callback(challenge, error);
                        }),
                        onStart, onComplete);
}

void BaseViewModel::setNewPinForgot(const QString& pin, std::function<void(bool)> callback) {
    const auto authCode = keptAuthCode(), passcode = digest(pin);
    // The caller gets the same false for a missing challenge or profile as for a refusal by the
    // server.
    if (!authCode || !passcode) return callback(false);
    ApiService::CONFIRM_PASSCODE_FORGOT(RequestChangePasscode{*authCode, *passcode})
        .requestRawBody([callback](const auto& body, const auto& error) { callback(hasSucceeded(body, error)); });
}

void BaseViewModel::confirmInputPin(const QString& pin, Callback<ResponseForgotPasscode> callback, Hook onStart,
                                    Hook onComplete) {
    const auto authCode = keptAuthCode(), passcode = digest(pin);
    if (!authCode || !passcode) return callback(std::nullopt, std::nullopt);
    // The answer isn't kept, so changePin afterwards sends the same authCode as this step.
    ApiService::CONFIRM_PASSCODE_TRANSACTION(RequestConfirmPasscodeTransaction{*authCode, *passcode})
        .requestRawBody(dataFor(callback), onStart, onComplete);
}

void BaseViewModel::changePin(const QString& pin, DoneCallback callback) {
    const auto passcode = digest(pin);
    if (!passcode) return callback(false, std::nullopt);
    ApiService::CHANGE_PASSCODE(ResponseChangePasscode{getString(keptAuthCode()), *passcode})
        .requestRawBody(
            [callback](const auto& body, const auto& error) { callback(hasSucceeded(body, error), error); });
}

void BaseViewModel::confirmLoginOTP(const QString& otp, Callback<ResponseLogin> callback, Hook onStart,
                                    Hook onComplete) {
    const auto authCode = keptAuthCode();
    if (!authCode) return callback(std::nullopt, std::nullopt);
    proveOTP(ApiService::LOGIN_CONFIRM_OTP, *authCode, otp)
        .requestRawBody(dataFor<ResponseLogin>([callback](const auto& login, const auto& error) {
                            // The challenge is used up only by a login without minLock. After an
                            // error, or with a minLock, it stays, so that another OTP can be tried
                            // against it.
                            if (login && !login->minLock) ZPay::shared()->TempRequestForgotPasscode.reset();
                            callback(login, error);
                        }),
                        onStart, onComplete);
}
