/*
 * Sends the entered code to the operation that its type stands for, and sorts the answers.
 * submitModal() leads to confirm(), which handles bank linking, PIN change and sign-in, and leaves
 * the other types to confirmPayment(). Answers of the first group arrive as std::any and go to
 * accepted() or refused(); payment answers are a variant, of which only a refusal goes to
 * refused(). From there the sheet is dismissed with a result, the code is asked for again, or
 * lockOut() ends the tries.
 */
#include "Features/Bases/Alerts/SystemAlert.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Sheets/ModalViewController.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using AnyCallback = BaseViewModel::AnyCallback;

namespace {

// An operation's answer as one value: a record, an AppError, or nothing when nothing was sent.
template <class Answer> BaseViewModel::Callback<Answer> asAny(AnyCallback callback) {
    // An error wins over an answer if both are there. With neither, the std::any is empty, which
    // confirm() takes as nothing to react to.
    return [callback = std::move(callback)](const std::optional<Answer>& answer, const std::optional<AppError>& error) {
        callback(error ? std::any(*error) : answer ? std::any(*answer) : std::any());
    };
}

// Runs only for a login without a lock. Both tokens are stored before loadToken() is called.
void signIn(const ResponseLogin& login) {
    auto& preferences = Preferences::instance();
    preferences.setString(PreferencesKey::BEAR_TOKEN, login.accessToken);
    preferences.setString(PreferencesKey::REFRESH_TOKEN, login.refreshToken);
    preferences.setString(PreferencesKey::USER_PHONE, preferences.getStringOrEmpty(PreferencesKey::PHONE_FROM_APP));
    preferences.clear(PreferencesKey::LATEST_USER_TRANSFERS);
    ZPay::shared()->loadToken();
}

}

bool HDBankOTPInputView::submitModal() {
    const auto sheet = parentVC.lock();
    if (sheet && otpInput->isFull()) confirm(*sheet);
    return true;
}

void HDBankOTPInputView::confirm(ModalViewController& sheet) {
    const auto otp = otpInput->text();
    // A function, so that whileLoading() is called only in a branch that really sends. The early
    // return with an alert and the way to confirmPayment() never call it.
    const auto covered = [&]() -> AnyCallback {
        return sheet.whileLoading([this, &sheet](const std::any& answer) {
            // The pointer form of any_cast gives null for another type instead of throwing, so the
            // types can be tried in turn.
            if (const auto* error = std::any_cast<AppError>(&answer))
                refused(sheet, *error);
            else if (answer.has_value())
                accepted(sheet, answer);
        });
    };
    const auto& challenge = ZPay::shared()->TempRequestForgotPasscode;
    using enum OTPType;
    switch (type) {
    case HDBank: {
        const RequestVerifyLinkBank request{cardId, directBank ? directBank->bankID : QString(), otp};
        return viewModel->verifyLinkBankHDBank(request, asAny<RawResponse>(covered()));
    }
    case ChangePin:
    case SignIn:
        // Both types need the authCode of an earlier challenge; without one, nothing is sent.
        if (!challenge || !challenge->authCode) return showAlertTypeSystem({});
        if (type == SignIn) return viewModel->confirmLoginOTP(otp, asAny<ResponseLogin>(covered()));
        return viewModel->confirmForgotPinOTP(otp, asAny<ResponseForgotPasscode>(covered()));
    default:
        return confirmPayment(sheet, otp);
    }
}

void HDBankOTPInputView::confirmPayment(ModalViewController& sheet, const QString& otp) {
    const auto covered = [&]() -> PaymentReply {
        return sheet.whileLoading([this, &sheet](const PaymentAnswer& answer) {
            // NotSent matches neither branch, so the sheet stays open for another try.
            if (const auto* refusal = std::get_if<Refused>(&answer))
                refused(sheet, refusal->error);
            else if (!std::holds_alternative<NotSent>(answer))
                sheet.dismissModal(onPaymentAnswer, answer);
        });
    };
    using enum OTPType;
    // Each branch asks for the type together with its data. A Billing without a card, for example,
    // falls through to the last line, as PaymentQR does: nothing is sent, and onNextPress is told.
    if (type == Topup && topupViewModelData) {
        topupViewModelData->otp = otp;
        return viewModel->verifyTopupOTP(*topupViewModelData, covered());
    }
    if (type == Payment || type == Transfer)
        return viewModel->confirmPaymentHDOtp(requestPaymentHD, responsePaymentHDOtp, otp, covered());
    if (type == Billing && myBill && card)
        return viewModel->requestBillingHDBankOTPConfirm(*myBill, *card, isBonus, responsePaymentHDOtp, otp, covered());
    if (type == TopupMobil && topupBill)
        return viewModel->requestTopupMobilHDBankOTPConfirm(*topupBill, isBonus, responsePaymentHDOtp, otp, covered());
    sheet.dismissModal(onNextPress);
}

void HDBankOTPInputView::accepted(ModalViewController& sheet, const std::any& answer) {
    // An answer without an authCode is no success even though it came without an error: it means a
    // lock if minLock is set, and a wrong code otherwise.
    if (const auto* challenge = std::any_cast<ResponseForgotPasscode>(&answer); challenge && !challenge->authCode)
        return challenge->minLock ? lockOut(sheet, String::vuot_qua_so_lan_nhap_thu_lai_sau(*challenge->minLock), 2s)
                                  : showOtpError({});
    if (const auto* login = std::any_cast<ResponseLogin>(&answer)) {
        // Checked before signIn(), so that a locked login stores no tokens.
        if (login->minLock) return lockOut(sheet, String::vuot_qua_so_lan_nhap_thu_lai_sau(*login->minLock), 2s);
        signIn(*login);
    }
    sheet.dismissModal(onVerified, true, std::any());
}

// The order of the checks matters. For ChangePin and SignIn, mayTryAgain turns whatever is left
// into a wrong code, so both kinds of lock have to be caught before it.
void HDBankOTPInputView::refused(ModalViewController& sheet, const AppError& error) {
    const auto& code = error.errorCode;
    const auto message = getString(error.errMessage), body = getString(error.rawResponse);
    const bool mayTryAgain = type == OTPType::ChangePin || type == OTPType::SignIn;
    if (code == "912") return lockOut(sheet, message, 1s);
    // A lock can also come inside the body of an error, here for ChangePin only.
    if (const auto challenge = responseWith<ResponseForgotPasscode>(body);
        type == OTPType::ChangePin && challenge && challenge->minLock) {
        sheet.hidePanel();
        return lockOut(sheet, String::vuot_qua_so_lan_nhap_thu_lai_sau(*challenge->minLock), 0s);
    }

    const auto refusal = JSON::decode<ErrorResponse>(body);
    // Compared in upper case, so "Otp invalid" counts as well.
    const bool isInvalid =
        type == OTPType::HDBank && refusal && getString(refusal->resMessage).toUpper() == "OTP INVALID";
    if (code == "220" || code == "002" || isInvalid || mayTryAgain) return showOtpError(message);
    // Linking has no payment callback: the opener gets false and the error through onVerified.
    if (type == OTPType::HDBank) return sheet.dismissModal(onVerified, false, std::any(error));
    if (onPaymentRefused) onPaymentRefused(error);
    sheet.dismissModal(onPaymentAnswer, PaymentAnswer(Refused{error}));
}

// Tells why there are no more tries, and closes the sheet some time after that was read.
void HDBankOTPInputView::lockOut(ModalViewController& sheet, const QString& message, std::chrono::seconds time) {
    // Set before valueOTPChange(), which reads it to disable the submit button even with six
    // digits in the field.
    isOver = true;
    valueOTPChange();
    const auto close = [&sheet, time] { delay(&sheet, time, [&sheet] { sheet.close(); }); };
    showAlertTypeSystem(message, weakly(&sheet, close), {});
}

void HDBankOTPInputView::showOtpError(const QString& message) {
    labelOtpError->setText(message.isEmpty() ? String::ma_otp_khong_dung() : message);
    labelOtpError->setHidden(false);
    // With the field empty, valueOTPChange() disables submitting until six new digits are in.
    otpInput->setText("");
    valueOTPChange();
    otpInput->becomeFirstResponder();
}
