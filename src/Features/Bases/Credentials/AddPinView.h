#pragma once

#include "Features/Bases/Credentials/CodeField.h"
#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UIButton.h"

// Creates the payment PIN, changes it, or sets a new one in place of a forgotten one, in a bottom sheet.
class AddPinView : public BaseUIView, public ModalChild {
public:
    // The step that it starts with, and later the one that it has got to: `Make` creates a PIN, `Change` asks for the
    // current one first, `ChangeNewPin` follows on a confirmed one-time code.
    enum class PinMod { Make, Confirm, Change, ChangeNewPin, ChangeConfirmNewPin };

    static constexpr double height = 160; // enough to create a PIN; the others need 80 more

    PinMod pinMode = PinMod::Make;

    // Told when the sheet is gone; none is when the user just closes it.
    std::function<void(bool)> onMaked;
    std::function<void(bool)> onChanged;
    std::function<void()> onForgotPasscode;

    void awakeFromNib() override;
    void didMoveToSuperview() override;
    void didMoveToWindow() override;

private:
    void show(PinMod mode);
    void offerBack(PinMod mode);
    void showError(const QString& message);
    void limitText();
    void confirmAgain(const QString& error = {});
    void onFogotClick();
    void verifyCurrentPin();
    void createPin();
    void changePin();
    void resetPin();
    void finish(const QString& message, const std::function<void(bool)>& told);

    const std::shared_ptr<BaseViewModel> viewModel = std::make_shared<BaseViewModel>();
    QString pin1; // as it was entered first
    QString pinOld;

    Outlet<UILabel> labelPin{this, "labelPin"};
    Outlet<CodeField> inputPin{this, "inputPin"};
    Outlet<UILabel> labelPinIncorrect{this, "labelPinIncorrect"};
    Outlet<UIButton> buttonForgot{this, "buttonForgot"};
};
