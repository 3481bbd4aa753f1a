/*
 * Leads through a password change, with one entry view that is switched from step to step. The
 * usual path is ORGIGIN_PASS, CHANGE_PASS, CONFIRM_PASS; a verified OTP enters at CREATE_PASS and
 * goes on to CREATE_CONFIRM_PASS. Either path leaves its code in authCode and the first entry of
 * the new password in newTempPass, and sendChange needs both. Answers from the back end pass
 * through the entry view's result display before the step changes.
 */
#include "Features/Account/Security/ChangePasswordViewController.h"

#include "Features/Account/Security/Challenge.h"
#include "Features/Account/Texts.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "ZuvelaPay.h"

static const Registered<ChangePasswordViewController> registered;

using enum CustomPasswordView::TypePassLayout;
void ChangePasswordViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(
        *naviBox, NavigationBarView::transparent(String::change_password_title()), shared(this));
    contentStackView->addArrangedSubview(changePassView);
    changePassView->initView();
    changePassView->completeEntry =
        weakly(this, [this](const QString& password, Step step) { entered(password, step); });
    changePassView->handleForgotPassword = weakly(this, [this] { recoverPassword(false); });
}

void ChangePasswordViewController::onBackPress() {
    // The two steps missing here, ORGIGIN_PASS and CREATE_PASS, are where each path begins, so
    // going back from them leaves the screen. From CONFIRM_PASS one press leads to CHANGE_PASS and
    // the next to ORGIGIN_PASS.
    static const QMap<Step, Step> stepBefore{
        {CREATE_CONFIRM_PASS, CREATE_PASS}, {CONFIRM_PASS, CHANGE_PASS}, {CHANGE_PASS, ORGIGIN_PASS}};
    // A repeated entry must not be compared with a password from before the step back.
    newTempPass.clear();
    const auto before = stepBefore.find(changePassView->typePassTheme().value_or(ORGIGIN_PASS));
    before == stepBefore.end() ? BaseViewController::onBackPress() : changePassView->setTypePassTheme(*before);
}

void ChangePasswordViewController::entered(const QString& password, Step step) {
    if (step == ORGIGIN_PASS) return checkCurrent(password);
    if (step == CHANGE_PASS || step == CREATE_PASS) {
        newTempPass = password;
        return changePassView->setTypePassTheme(step == CHANGE_PASS ? CONFIRM_PASS : CREATE_CONFIRM_PASS);
    }
    // The first entry has been stored by now, so this is the repetition. A mismatch shows the
    // view's own error and the step stays, still compared with the same first entry; a match goes
    // on to sendChange.
    changePassView->handleResultPassEntry(password == newTempPass, {}, whileOpen([this, step](bool isSame) {
                                              if (isSame) sendChange(step);
                                          }));
}

void ChangePasswordViewController::checkCurrent(const QString& password) {
    dismissKeyBoard(); // the keys would still come through the cover
    showLoading(true);
    // Two requests in a row under one loading cover: the first brings the code, the second checks
    // the password against it. Both ends go through judged, which takes the cover away.
    viewModel.checkPassword(whileOpen([this, password](const auto& code, const auto& error) {
        if (!code) return judged(false, error);
        // Kept beyond the check, since sendChange sends the same code.
        authCode = *code;
        viewModel.verifyPassword(authCode, password,
                                 whileOpen([this](bool isRight, const auto& error) { judged(isRight, error); }));
    }));
}

void ChangePasswordViewController::judged(bool isRight, const std::optional<AppError>& error) {
    showLoading(false);
    if (isLeftToTheKit(error)) return;
    // The view shows the result and empties itself before it calls back, so the next step is set
    // on a cleared entry. A wrong password leaves the step as it is.
    changePassView->handleResultPassEntry(isRight, messageOf(error), whileOpen([this](bool isRight) {
                                              if (isRight) changePassView->setTypePassTheme(CHANGE_PASS);
                                          }));
}

void ChangePasswordViewController::sendChange(Step step) {
    dismissKeyBoard();
    showLoading(true);
    viewModel.changePassword(authCode, newTempPass, whileOpen([this, step](bool isChanged, const auto& error) {
                                 showLoading(false);
                                 if (isLeftToTheKit(error)) return;
                                 lockUI(); // for its last second
                                 if (!isChanged) {
                                     showToast({"ic_close_white_bg", messageOf(error)});
                                     return delay(this, 1s, whileOpen([this] { dismissViewController(); }));
                                 }
                                 // The step tells the paths apart: CONFIRM_PASS follows the
                                 // current password, CREATE_CONFIRM_PASS follows an OTP.
                                 showToast({.message = step == CONFIRM_PASS ? String::msg_change_pass_success()
                                                                            : String::msg_create_pass_success()});
                                 delay(this, 1s, whileOpen([this] {
                                           // Set before exitSDK, so that the flow already counts
                                           // as complete when the exit begins.
                                           ZPay::shared()->flow->isFlowComplete = true;
                                           exitSDK();
                                       }));
                             }));
}

// The base screen's own OTP sheet would go on to reset the PIN.
void ChangePasswordViewController::recoverPassword(bool isResend) {
    const auto askForOtp = [this] {
        const auto input = loadView<HDBankOTPInputView>();
        input->type = HDBankOTPInputView::OTPType::ChangePin;
        input->onReSendOTP = whileOpen([this] { recoverPassword(true); });
        input->onVerified = whileOpen([this](bool isVerified, const std::any&) {
            if (!isVerified) return;
            const auto& challenge = ZPay::shared()->TempRequestForgotPasscode;
            // Read only once the OTP is verified, and it replaces a code left by checkCurrent. A
            // missing challenge gives an empty code.
            authCode = challenge ? getString(challenge->authCode) : QString();
            changePassView->setTypePassTheme(CREATE_PASS);
        });
        openModal(input->modalData());
    };
    // A resend runs the whole method again and opens a new input. It also passes true for
    // tellsAll, so no failure stays silent then.
    askForChallenge(*this, "OTP", askForOtp, isResend);
}
