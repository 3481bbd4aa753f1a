/*
 * Takes a PIN through its steps on a single six-digit field. A full field drives everything:
 * limitText() files the entry in pin1 or pinOld according to pinMode, then either moves on with
 * show() or sends a request. Answers come back through the sheet's whileLoading() and lead to
 * finish(), to an alert or toast, or back to a step. The steps need the sheet behind parentVC;
 * without it show() changes nothing.
 */
#include "Features/Bases/Credentials/AddPinView.h"

#include "Features/Bases/Alerts/SystemAlert.h"
#include "Features/Bases/Sheets/ModalViewController.h"
#include "Features/Bases/Toasts/ToastMessageView.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Texts/StringError.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<AddPinView> registered;

using MultiLangueString::text;

void AddPinView::awakeFromNib() {
    inputPin->addTarget(this, &AddPinView::limitText, UIControl::EditingChanged);
    buttonForgot->addTarget(this, &AddPinView::onFogotClick, UIControl::TouchUpInside);
}

void AddPinView::didMoveToSuperview() {
    if (!superview()) return;
    BaseUIView::didMoveToSuperview();
    const auto primary = ZPColor::xqPrimaryBackground.color();
    inputPin->setTintColor(primary);
    buttonForgot->setTitleColor(primary);
    // The opener has to set pinMode before the view is added, since the first step is chosen here.
    show(pinMode);
}

void AddPinView::didMoveToWindow() {
    if (window()) inputPin->becomeFirstResponder();
}

// --- Steps

void AddPinView::show(PinMod mode) {
    using enum PinMod;
    struct Step {
        // These are references, so whatever a row names must live as long as the static map. That
        // is why the empty title is static too.
        const QString &prompt, &title;
    };
    static const QString none; // a new PIN keeps the title that the sheet was opened with
    static const std::map<PinMod, Step> steps{
        {Make, {StringVi::pinDesc, none}},
        {Confirm, {StringVi::confirmPINTitle, none}},
        {Change, {StringVi::enterCurrentPINTitle, StringVi::changePINTitle}},
        {ChangeNewPin, {StringVi::enterNewPinTitle, StringVi::createPINTitle}},
        {ChangeConfirmNewPin, {StringVi::reEnterNewPINDesc, StringVi::confirmNewPINTitle}},
    };
    const auto sheet = parentVC.lock();
    if (!sheet) return;
    // at() throws for a mode that has no row, so a new PinMod needs one here.
    const auto& [prompt, title] = steps.at(mode);
    pinMode = mode;
    labelPin->setText(text(prompt));
    if (!title.isEmpty()) sheet->setTitle(text(title));
    labelPinIncorrect->setHidden(true);
    buttonForgot->setHidden(mode != Change);
    // Each step starts without a back button. Only ChangeConfirmNewPin gets it back here;
    // confirmAgain() adds its own afterwards.
    sheet->showBackButton(false);
    if (mode == ChangeConfirmNewPin) offerBack(ChangeNewPin);
    inputPin->setText("");
    inputPin->becomeFirstResponder();
}

void AddPinView::offerBack(PinMod mode) {
    const auto sheet = parentVC.lock();
    sheet->onBackPressModal = weakly(this, [this, mode] { show(mode); });
    sheet->showBackButton();
}

void AddPinView::showError(const QString& message) {
    labelPinIncorrect->setText(message);
    labelPinIncorrect->setHidden(false);
}

void AddPinView::limitText() {
    using enum PinMod;
    // Runs on each edit, and waits until the sixth digit is in.
    if (!inputPin->isFull() || parentVC.expired()) return;
    // Copied before the switch, because show() empties the field.
    const auto entry = inputPin->text();
    switch (pinMode) {
    case Make:
    case ChangeNewPin:
        pin1 = entry;
        return show(pinMode == Make ? Confirm : ChangeConfirmNewPin);
    case Change:
        pinOld = entry;
        return verifyCurrentPin();
    case Confirm:
        if (entry == pin1) return createPin();
        return confirmAgain(String::wrongPINTitle());
    case ChangeConfirmNewPin:
        if (entry != pin1) return showError(String::wrongPINTitle());
        // pinOld tells the two flows apart. Started at Change, it holds the current PIN by now, so
        // changePin() runs; started at ChangeNewPin, it was never filled, so resetPin() does.
        return pinOld.isEmpty() ? resetPin() : changePin();
    }
}

void AddPinView::confirmAgain(const QString& error) {
    // show() comes first, as it hides both the error and the back button that the next lines bring
    // up. pin1 is kept, so the next entry is compared with the same first one.
    show(PinMod::Confirm);
    if (!error.isEmpty()) showError(error);
    offerBack(PinMod::Make);
}

void AddPinView::onFogotClick() {
    if (const auto sheet = parentVC.lock()) sheet->dismissModal(onForgotPasscode);
}

// --- Requests

void AddPinView::verifyCurrentPin() {
    auto* sheet = parentVC.lock().get();
    const auto onAnswer = [this, sheet](const auto& challenge, const auto& error) {
        // A lock is looked at first and ends the flow. Otherwise an authCode is the sign that the
        // PIN was right, and an answer with neither asks for the current PIN again.
        if (challenge && challenge->minLock)
            return sheet->dismissModal([minutes = *challenge->minLock] {
                showAlertTypeSystem(String::vuot_qua_so_lan_nhap_thu_lai_sau(minutes));
            });
        if (challenge && challenge->authCode) return show(PinMod::ChangeNewPin);
        const auto message = error ? error->errMessage : std::nullopt;
        show(PinMod::Change);
        showError(message.value_or(String::da_co_loi_trong_qua_trinh_xu_ly()));
    };
    viewModel->confirmInputPin(pinOld, sheet->whileLoading(onAnswer));
}

void AddPinView::createPin() {
    auto* sheet = parentVC.lock().get();
    viewModel->setPin(pin1, sheet->whileLoading([this, sheet](bool isDone, const auto& error) {
        if (isDone) return finish(text("Tạo mã PIN thành công"), onMaked);
        const auto message = error ? error->errMessage : std::nullopt;
        ToastMessageView::shared()->addToParentView(
            *sheet->view(), {"ic_close_white_bg", message.value_or(String::da_co_loi_xay_ra_vui_long_thu_lai_sau())});
        // No text is passed, since the toast has already told what went wrong.
        confirmAgain();
    }));
}

void AddPinView::changePin() {
    auto* sheet = parentVC.lock().get();
    // Only the new PIN is passed on; the current one went out earlier, in verifyCurrentPin().
    viewModel->changePin(pin1, sheet->whileLoading([this, sheet](bool isDone, const auto& error) {
        if (isDone) return finish(text("Đổi mã pin thành công"), onChanged);
        // The sheet stays for another 300 ms once the alert calls back, and then closes without
        // onChanged being told.
        const auto close = [sheet] { delay(sheet, 300ms, [sheet] { sheet->close(); }); };
        showAlertTypeSystem(error ? error->errMessage.value_or("") : "", weakly(sheet, close), {});
    }));
}

void AddPinView::resetPin() {
    viewModel->setNewPinForgot(pin1, parentVC.lock()->whileLoading([this](bool isDone) {
        if (isDone) return finish(text("Đổi mã pin thành công"), onChanged);
        using namespace StringError;
        // Goes back to entering the new PIN, not just to repeating it, so pin1 is overwritten by
        // the next entry.
        showAlertTypeSystem(code("400", TypeError::resCode), weakly(this, [this] { show(PinMod::ChangeNewPin); }));
    }));
}

void AddPinView::finish(const QString& message, const std::function<void(bool)>& told) {
    const auto sheet = parentVC.lock();
    ToastMessageView::shared()->addToParentView(*sheet->view(), {.message = message});
    // The message stays up for two seconds before the sheet goes. Without this line, more typing
    // in that time could reach limitText() and send a second request.
    inputPin->setUserInteractionEnabled(false);
    delay(this, 2s, [sheet, told] { sheet->dismissModal(told, true); });
}
