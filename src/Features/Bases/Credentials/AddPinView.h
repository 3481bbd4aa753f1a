#pragma once

#include "Features/Bases/Credentials/CodeField.h"
#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UIButton.h"

// Creates the payment PIN, changes it, or sets a new one for a forgotten one, in a bottom sheet.
class AddPinView : public BaseUIView, public ModalChild {
public:
    // The step that it starts with, and then the one that it has got to: `Make` creates, `Change` asks for the current
    // PIN first, `ChangeNewPin` follows on a confirmed code.
    enum class PinMod { Make, Confirm, Validate, Change, ChangeNewPin, ChangeConfirmNewPin };

    static constexpr double height = 160; // to create a PIN; the others need that of a one-time code

    PinMod pinMode = PinMod::Make;

    // Told when the sheet is gone.
    std::function<void(bool)> onMaked;
    std::function<void(bool)> onChanged;
    std::function<void()> onForgotPasscode;
};
