/*
 * Runs a single password field through several steps, with layout deciding the title, the button's
 * role and the error text. A full entry goes to the owner through completeEntry; the owner judges
 * it and reports back through handleResultPassEntry, which colours the field and, except after a
 * matching repetition, empties it before calling on.
 */
#include "Features/Account/Security/CustomPasswordView.h"

#include "Features/Account/Texts.h"
#include "Features/Bases/Inputs/LateFocus.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Theme/ColorName.h"

using enum CustomPasswordView::TypePassLayout;
using MultiLangueString::text;

static const Registered<CustomPasswordView> registered;

static const QString& titleOf(CustomPasswordView::TypePassLayout layout) {
    switch (layout) {
    case ORGIGIN_PASS:
        return StringVi::enter_current_pass_title;
    case CHANGE_PASS:
        return StringVi::enter_new_pass_title;
    case CREATE_PASS:
        return StringVi::create_new_pass_title;
    // Both confirming steps share this title.
    default:
        return StringVi::confirm_new_pass_title;
    }
}

void CustomPasswordView::awakeFromNib() {
    passInput->addTarget(this, &CustomPasswordView::valuePasswordChange, UIControl::EditingChanged);
    passButton->addTarget(this, &CustomPasswordView::doTapPassButton, UIControl::TouchUpInside);
}

void CustomPasswordView::initView(bool isSecureTextEntry, TypePassLayout typePassTheme) {
    // The order matters: setTypePassTheme ends by masking the entry, so the caller's wish has to
    // be applied after it.
    setTypePassTheme(typePassTheme);
    setMasked(isSecureTextEntry);
}

void CustomPasswordView::setTypePassTheme(TypePassLayout layout) {
    // Set first, because the title and the button text below depend on it.
    this->layout = layout;
    clearPass(false);
    setTitle(text(titleOf(layout)));
    setMasked(true);
}

void CustomPasswordView::setMasked(bool isMasked) {
    passInput->setMasked(isMasked);
    const auto& toggleTitle = isMasked ? StringVi::show_pass_title : StringVi::hide_pass_title;
    // While the current password is asked for, the button offers recovery instead of show and
    // hide, whatever the masking.
    setTitlePassButton(text(asksCurrentPassword() ? StringVi::forgot_pass_title : toggleTitle));
}

void CustomPasswordView::clearPass(bool withError) {
    passInput->setText("");
    passInput->setResultColor(std::nullopt);
    labelPassError->setHidden(!withError);
    focusLater(*passInput, 530ms);
}

void CustomPasswordView::valuePasswordChange() {
    // Runs on every edit, so partial entries are passed over until the field is full.
    if (!passInput->isFull()) return;
    endEditing();
    // Copies go out: the owner changes the layout in there.
    if (completeEntry && layout) completeEntry(QString(passInput->text()), *layout);
}

void CustomPasswordView::doTapPassButton() {
    // The button recovers a forgotten password in the one case and toggles the masking in the
    // other. The owner's handler is optional in both.
    if (!asksCurrentPassword()) setMasked(!isSecureTextEntry());
    if (const auto action = asksCurrentPassword() ? handleForgotPassword : handleShowPassword) action();
}

void CustomPasswordView::handleResultPassEntry(bool isSuccess, const std::optional<QString>& errMsg,
                                               std::function<void(bool)> callback) {
    const auto failure = asksCurrentPassword() ? errMsg : String::msg_confirm_pass_error();
    setMessageError(isSuccess ? std::nullopt : failure);
    passInput->setResultColor(isSuccess ? hex2UIColor("4DD077") : ColorName::redError.color());
    // A matching repetition calls back at once and keeps the entry, as the owner has no further
    // step to fill in.
    if (isSuccess && (layout == CONFIRM_PASS || layout == CREATE_CONFIRM_PASS)) {
        if (callback) callback(true);
        return;
    }
    // The short wait leaves the result colour visible before the field is emptied. On failure
    // clearPass keeps the error label shown, and the callback still runs, with false.
    delay(this, 200ms, [this, isSuccess, callback = std::move(callback)] {
        clearPass(!isSuccess);
        if (callback) callback(isSuccess);
    });
}
