/*
 * Takes a picture of the PIN and code sheets in every listed state and in both languages. A row of
 * the table names a function that builds the sheet, the digits to type and, if needed, an outlet
 * to tap afterwards. The single test walks through the rows, opens a new sheet for each, brings it
 * into its state and removes it again. The fixture has the backend refuse codes, so the refused
 * states can be reached.
 */
#include "CredentialsTest.h"

#include "Features/Bases/Credentials/AddPinView.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Credentials/PinVerifyView.h"
#include "Support/LooksTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

ModalData pinSheet(const QString& error = {}) {
    const auto input = loadView<PinVerifyView>();
    // Set before the sheet opens, so that the view can show the error from the start.
    input->pinErrorMessage = error;
    return {.showSubmit = false,
            .title = String::enter_pin() + " ZuvelaPay",
            .contentHeight = input->height,
            .childView = input,
            .showNaviUnderline = true};
}

// Make uses the view's own height, the other modes that of the code input.
ModalData newPinSheet(AddPinView::PinMod mode) {
    const auto input = loadView<AddPinView>();
    input->pinMode = mode;
    return {.showSubmit = false,
            .title = String::dang_ky_ma_pin() + " ZuvelaPay",
            .contentHeight = mode == AddPinView::PinMod::Make ? input->height : HDBankOTPInputView::height,
            .childView = input,
            .showNaviUnderline = true};
}

ModalData codeSheet(HDBankOTPInputView::OTPType type) {
    const auto input = loadView<HDBankOTPInputView>();
    input->type = type;
    ResponseSupportBankList::BankData bank;
    bank.bankID = "HDB";
    bank.bankShortName = "HDBank";
    input->directBank = bank;
    // Asked for last, when type and bank are in place, because the view itself describes the sheet
    // it belongs in.
    return input->modalData();
}

using OTPType = HDBankOTPInputView::OTPType;
using PinMod = AddPinView::PinMod;
struct State {
    const char* name;
    // A plain function pointer will do since the lambdas capture nothing. It is called once per
    // picture, so no view is shared between two of them.
    ModalData (*sheet)();
    const char* typed;
    const char* tapped = ""; // after that
};
// Six digits fill one entry: "123456" leads on to the confirmation, and "123456654321" fills that
// too, with other digits. Rows with submitBox need a full code first.
const State states[]{
    {"pin", [] { return pinSheet(); }, "123"},
    {"pin-face-failed", [] { return pinSheet(String::sai_khuon_mat_qua_so_lan_payment()); }, "", "buttonActiveFinger"},
    {"new-pin", [] { return newPinSheet(PinMod::Make); }, "12"},
    {"new-pin-again", [] { return newPinSheet(PinMod::Make); }, "123456"},
    {"new-pin-mismatch", [] { return newPinSheet(PinMod::Make); }, "123456654321"},
    {"change-pin", [] { return newPinSheet(PinMod::Change); }, ""},
    {"reset-pin", [] { return newPinSheet(PinMod::ChangeNewPin); }, "1"},
    {"reset-pin-mismatch", [] { return newPinSheet(PinMod::ChangeNewPin); }, "123456654321"},
    {"otp-bank", [] { return codeSheet(OTPType::HDBank); }, "123"},
    {"otp-bank-full", [] { return codeSheet(OTPType::HDBank); }, "123456"},
    {"otp-bank-refused", [] { return codeSheet(OTPType::HDBank); }, "123456", "submitBox"},
    {"otp-pin", [] { return codeSheet(OTPType::ChangePin); }, "12"},
    {"otp-pin-refused", [] { return codeSheet(OTPType::ChangePin); }, "123456", "submitBox"},
};

class CredentialPictures : public CredentialsTest {
protected:
    CredentialPictures() {
        kit->isVerifyWithPayment = true;
        // Puts a challenge in place by hand, so the sheet for the PIN code needs no request before
        // it opens.
        kit->TempRequestForgotPasscode = ResponseForgotPasscode{.authCode = "VERIFY_FORGOT_PASSCODE-1"};
        // One operation belongs to the bank's code and one to the PIN's. The long message also
        // shows how the sheet deals with an error of some length.
        for (const auto* operation : {"VerifyLinkBank", "VERIFY_FORGOT_PASSCODE"})
            backend().refuse(operation, "220", "Mã OTP không đúng. Bạn còn 2 lần thử, vui lòng kiểm tra lại tin nhắn");
    }
};

}

TEST_F(CredentialPictures, AreFitToUse) {
    for (const auto language : {Language::vi, Language::en})
        for (const auto& [name, sheet, typed, tapped] : states) {
            kit->language = language;
            openSheet(sheet());
            type(typed);
            // An empty name starts with the terminating zero, so rows without an outlet skip the
            // tap.
            if (*tapped) tap(outlet(tapped));
            waitForAnswer();
            advance(0.3); // a pressed button is bright again
            // State and language both go into the name, so the 13 states give 26 separate
            // pictures.
            lookAt(*this, QString("credentials-") + name + '-' + rawValue(language), {});
            window->rootViewController()->dismiss(false);
            advance(1);
        }
}
