/*
 * Sends the three requests of a password change and turns the raw answers into a code or a yes or
 * no. The first two read the answer as a challenge, whether it came as a body or inside an error,
 * and look for a lock before anything else. The code from checkPassword is what the caller hands
 * to the other two.
 */
#include "Features/Account/Security/ChangePasswordViewModel.h"

#include "Cores/Networking/API/Requests/ChangePassword.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Supports/Texts/String+Texts.h"

using ChangePassword::ResponseCheckPasscode;

// A refusal may bring it too.
static std::optional<ResponseCheckPasscode> challengeIn(const std::optional<QString>& body,
                                                        const std::optional<AppError>& error) {
    // The body has precedence; the error's raw response is read only without one. With neither
    // there is no challenge.
    const auto answer = body ? body : error ? error->rawResponse : std::nullopt;
    return answer ? responseWith<ResponseCheckPasscode>(*answer) : std::nullopt;
}

static std::optional<AppError> lockIn(const std::optional<ResponseCheckPasscode>& challenge) {
    // Having minutes at all is what marks a lock. With minLock 5 the result is an error whose text
    // is built from that 5.
    if (!challenge || !challenge->minLock) return std::nullopt;
    return AppError{code_unknow, String::vuot_qua_so_lan_nhap_thu_lai_sau(*challenge->minLock)};
}

void ChangePasswordViewModel::checkPassword(Callback<QString> callback) {
    ApiService::CHECK_PASSWORD({"PASSWORD"}).requestRawBody([callback](const auto& body, const auto& error) {
        const auto challenge = challengeIn(body, error);
        // The lock replaces the error that came with it, so the user reads how long to wait and
        // not the general refusal.
        if (const auto lock = lockIn(challenge)) return callback(std::nullopt, lock);
        // An answer without a code gives no value even if there is no error either, so callers
        // test the code first.
        callback(challenge ? challenge->authCode : std::nullopt, error);
    });
}

void ChangePasswordViewModel::verifyPassword(const QString& authCode, const QString& currentPassword,
                                             DoneCallback callback) {
    ApiService::VERIFY_CHANGE_PASSWORD({authCode, currentPassword})
        .requestRawBody([callback](const auto& body, const auto& error) {
            const auto challenge = challengeIn(body, error);
            // A lock counts as a wrong password for the caller, and its message explains why.
            if (const auto lock = lockIn(challenge)) return callback(false, lock);
            callback(hasSucceeded(challenge, error), error);
        });
}

void ChangePasswordViewModel::changePassword(const QString& authCode, const QString& newPassword,
                                             DoneCallback callback) {
    ApiService::CHANGE_PASSWORD({authCode, newPassword})
        .requestRawBody(
            [callback](const auto& body, const auto& error) { callback(hasSucceeded(body, error), error); });
}
