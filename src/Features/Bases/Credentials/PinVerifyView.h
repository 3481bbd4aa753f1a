#pragma once

#include "Features/Bases/Credentials/CodeField.h"
#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UIButton.h"

// Asks for the payment PIN in a bottom sheet, and in a payment also offers biometry for the next one. Its proof goes to
// whoever asked; the digits go with the sheet, and nothing is sent from here.
class PinVerifyView : public BaseUIView, public ModalChild {
public:
    static constexpr double height = 240;

    QString pinErrorMessage; // why the PIN is asked for again

    // Told when the sheet is gone; neither is when the user just closes it.
    std::function<void(const QString& proof)> onVerified;
    std::function<void()> onForgotPasscode;

    void awakeFromNib() override;
    void didMoveToSuperview() override;
    void didMoveToWindow() override;
    void modalClosed() override;

private:
    void limitText();
    void onPressForgotPin();
    void onPressFinger();
    void offerBiometry();
    void setIconCheckBoxFaceId();

    bool isActiveFaceIdPaymentLater = false;

    Outlet<CodeField> inputPin{this, "inputPin"};
    Outlet<UILabel> labelPinIncorrect{this, "labelPinIncorrect"};
    Outlet<UIButton> buttonActiveFinger{this, "buttonActiveFinger"};
    Outlet<UIButton> buttonForgotPin{this, "buttonForgotPin"};
};
