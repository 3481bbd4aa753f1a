#pragma once

#include "Features/Bases/ViewModels/BaseViewModel.h"

// Signing in with a password or a one-time code. No screen has it.
class SignInViewModel : public BaseViewModel {
public:
    void signIn(const QString& userName, const QString& password, Callback<ResponseLogin> callback, Hook onStart = {},
                Hook onComplete = {});
    // The challenge may come with a refusal. The session keeps it for `confirmLoginOTP`.
    void requestLoginOTP(const QString& phone, Callback<ResponseForgotPasscode> callback, Hook onStart = {},
                         Hook onComplete = {});
};
