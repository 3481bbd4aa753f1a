/*
 * Finds out what a scanned text is for and opens the matching screen. The view model has the text
 * parsed, then dispatch sorts the code by issuer, type and amount: to a bank transfer, a wallet
 * transfer, the order's information or, after a check, straight to the confirmation. The camera
 * stands still from the first step on. Errors shown in the modal end the scanner, while the plain
 * alerts start the camera again.
 */
#include "Features/QR/QRViewController.h"

#include "Cores/Networking/API/Responses/ResponseGetContact.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/QR/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

void QRViewController::found(const QString& code) {
    // A running camera would go on reporting the same code, and each report would send another
    // request.
    captureSession->stopRunning();
    showLoading(true);
    viewModel->qrParse(code, whileOpen([this](const std::optional<Code>& parsed, const std::optional<AppError>& error) {
                           showLoading(false);
                           if (signalNoti) return;
                           if (parsed) return dispatch(*parsed);
                           showError(error, String::ma_qr_khong_dung());
                       }));
}

// The order of the rules counts.
void QRViewController::dispatch(const Code& code) {
    const bool namesBankAccount = code.merchantInfo && code.merchantInfo->accountInfo;
    // A bank's code that names no account goes on to the later rules. With an amount of 50000 and
    // no transferAccountInfo, for instance, it ends in check.
    if (code.issuer == rawValue(IssuerType::BANK_VIETQR) && namesBankAccount) return openBankTransfer(code);
    if (code.issuer == rawValue(IssuerType::ZUVELAPAY_VIETQR) || code.transferAccountInfo)
        return openWalletTransfer(code);
    // Stands after the transfers, since a transfer code with an amount would otherwise be checked
    // as an order. What is left has no amount of its own and goes to the order's information.
    if (code.type == rawValue(QRCodeType::TYPE1_DYNAMIC) || code.transactionAmount) return check(code);
    WireframeService::open(Route::QR_INFO, code, shared(this));
}

void QRViewController::openWalletTransfer(const Code& code) {
    // The issuer alone can bring a code here, so transferAccountInfo may be missing, as may the
    // account inside it.
    const auto account = code.transferAccountInfo ? code.transferAccountInfo->customerAccountInfo : std::nullopt;
    if (!account || account->mobileNumber.isEmpty()) return showModalPopup(String::ma_qr_khong_dung());

    const auto& profile = ZPay::shared()->userProfile;
    // The user's own number isn't a recipient. The scanner stays open and scans on after the
    // alert.
    if (profile && profile->phone == account->mobileNumber)
        return showAlertTypeSystem(String::transferYourselfAlert(),
                                   whileOpen([this] { captureSession->startRunning(); }));

    const ResponseGetContact recipient{.contactName = account->customerName, .phoneNumber = account->mobileNumber};
    WireframeService::open(Route::TRANSFER_CONTACT_INFO, recipient, shared(this));
}

void QRViewController::openBankTransfer(const Code& code) {
    if (!Config::showTransferIBFT()) return showModalPopup(String::ma_qr_khong_dung());
    using Screen = std::weak_ptr<BaseViewController>;
    // The opener is held weakly: a missing key and a screen that no longer exists both give null
    // here.
    const auto opener = inputValue<Screen>("screen").value_or(Screen()).lock();
    const bool isOverHome = opener && opener->role() == Role::Home;
    // Dereferencing merchantInfo relies on dispatch, which comes here only when it is present.
    // Over the home, the home is passed on and showFromApp is false; otherwise the scanner passes
    // itself and its own flag.
    const Dictionary data{{"merchantInfo", *code.merchantInfo},
                          {"amount", code.transactionAmount.value_or("")},
                          {"screen", isOverHome ? Screen(opener) : Screen(shared(this))},
                          {"showFromApp", !isOverHome && isShownFromApp()},
                          {"type", code.type}};
    WireframeService::open(Route::TRANSFER_BANK_INPUT, data, shared(this));
}

// Nothing covers the scanner meanwhile, so the user may have gone elsewhere.
void QRViewController::check(const Code& code) {
    viewModel->qrCheck(code, whileOpen([=, this](bool hasPassed, const std::optional<AppError>& error) {
                           if (signalNoti || getTopViewController() != this) return;
                           if (!hasPassed) return showError(error, String::da_co_loi_xay_ra_vui_long_thu_lai_sau());
                           // A TYPE1_DYNAMIC code comes here whether or not it has an amount, so a
                           // passed check still needs one above 0 to reach the confirmation.
                           if (code.transactionAmountValue() <= 0) return showModalPopup(String::ma_qr_khong_dung());
                           WireframeService::open(Route::QR_CONFIRM, code, shared(this));
                       }));
}

void QRViewController::showError(const std::optional<AppError>& error, const QString& otherwise) {
    if (isLeftToTheKit(error)) return;
    // A code that was never sent may well be good.
    if (!error) return showAlertTypeSystem(messageOf(error), whileOpen([this] { captureSession->startRunning(); }));
    // The error's own message goes first. An unreadable answer to qrParse has none, so the user
    // sees the text in otherwise.
    const auto message = error->errMessage.value_or("");
    showModalPopup(message.isEmpty() ? otherwise : message);
}

void QRViewController::showModalPopup(const QString& message) {
    // Serves the button and the closing alike, so the scanner is left whichever way the modal
    // goes.
    const auto leave = whileOpen([this] { handleOnBack(); });
    showModalAlertV2({.image = "ic_alert",
                      .title = String::alertTitle(),
                      .message = message,
                      .textSubmit = String::back_button_title(),
                      .onSubmit = leave,
                      .onClose = leave});
}
