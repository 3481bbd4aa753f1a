#pragma once

#include "Features/Bases/ViewModels/BaseViewModel.h"

// The login password: a challenge, the current password against its code, and the change with the same code. A locked
// account is an error that names the minutes.
class ChangePasswordViewModel : public BaseViewModel {
public:
    void checkPassword(Callback<QString> callback);
    void verifyPassword(const QString& authCode, const QString& currentPassword, DoneCallback callback);
    void changePassword(const QString& authCode, const QString& newPassword, DoneCallback callback);
};
