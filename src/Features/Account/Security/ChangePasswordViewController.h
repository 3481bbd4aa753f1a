#pragma once

#include "Features/Account/Security/ChangePasswordViewModel.h"
#include "Features/Account/Security/CustomPasswordView.h"
#include "Features/Bases/Screens/BaseViewController.h"

// Changes the login password: the current one, or an OTP for a forgotten one, then the new one twice. A change ends
// the flow.
class ChangePasswordViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void onBackPress() override;

private:
    using Step = CustomPasswordView::TypePassLayout;

    void entered(const QString& password, Step step);
    void checkCurrent(const QString& password);
    void judged(bool isRight, const std::optional<AppError>& error);
    void sendChange(Step step);
    void recoverPassword(bool isResend);

    ChangePasswordViewModel viewModel;
    const std::shared_ptr<CustomPasswordView> changePassView = CustomPasswordView::getView();
    QString newTempPass; // until it has been repeated
    QString authCode;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIStackView> contentStackView{this, "contentStackView"};
};
