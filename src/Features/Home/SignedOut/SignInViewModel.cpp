/*
 * Sends the password login and the request for a one-time code, and passes the answers to the
 * caller's callbacks. The second also leaves its challenge in the shared session.
 */
#include "Features/Home/SignedOut/SignInViewModel.h"

#include "Cores/Networking/API/Requests/RequestLogin.h"
#include "Cores/Networking/API/Requests/RequestRegisterOTP.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "ZuvelaPay.h"

void SignInViewModel::signIn(const QString& userName, const QString& password, Callback<ResponseLogin> callback,
                             Hook onStart, Hook onComplete) {
    if (onStart) onStart();
    ApiService::LOGIN(RequestLogin{userName, password}).request(after(onComplete, dataFor(callback)));
}

void SignInViewModel::requestLoginOTP(const QString& phone, Callback<ResponseForgotPasscode> callback, Hook onStart,
                                      Hook onComplete) {
    const auto answered = [callback](const std::optional<QString>& body, const std::optional<AppError>& error) {
        // A refusal is parsed from the error's raw response, a success from the body.
        const auto challenge = responseWith<ResponseForgotPasscode>((error ? error->rawResponse : body).value_or(""));
        // With an error, a parsed challenge is enough; without one it also needs an `authCode`.
        // Failing that, the session's former challenge is cleared, though the callback still gets
        // what was parsed.
        const bool isKept = challenge && (error || challenge->authCode);
        ZPay::shared()->TempRequestForgotPasscode = isKept ? challenge : std::nullopt;
        callback(challenge, error);
    };
    ApiService::LOGIN_REQUEST_OTP(RequestRegisterOTP{phone}).requestRawBody(answered, onStart, onComplete);
}
