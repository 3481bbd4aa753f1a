#pragma once

#include "Features/Bases/ModalServiceType.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/UIViewController.h"

class CustomButtonView;
class GradientButton;

// The bottom sheet: a title bar, a child view, and a submit button. It sends what its child asks for.
class ModalViewController : public UIViewController, public ModalServiceType::commonPopup, public ModalDelegate {
public:
    // True when any of the sheet's buttons is pressed, false by back and closing.
    std::function<void(bool)> onSubmitModal;
    std::function<void()> onBackPressModal; // children may replace it
    bool isShowModalOTPForgotPasscode = false;

    void viewDidLoad() override;
    void viewWillAppear() override;
    void viewWillDisappear() override;

    void dismissModal(std::function<void()> callback);
    void showBackButton(bool show = true);
    void setTitle(const QString& title);
    void makeSubmitDisable(bool disable);
    void dismissKeyBoard();
    void onModalClose() override;
    void onModalSubmit() override;

    // --- PIN and one-time codes, for the child view
    void setPin(const QString& pin, std::function<void(bool)> callback);
    void changePin(const QString& old, const QString& pin, std::function<void(bool)> callback);
    void setNewPinForgot(const QString& pin, std::function<void(bool)> callback);
    void validatePin(const QString& pin, const std::function<void(bool)>& callback);
    void doVerifyCurrentPin(const QString& pin, BaseViewModel::Callback<ResponseForgotPasscode> callback);
    void showModalOTPForgotPasscode(std::function<void(bool, std::any)> callback);
    void showAlertTypeSystem(const QString& message, std::function<void()> callback = {});
    void showAlertError();
};
