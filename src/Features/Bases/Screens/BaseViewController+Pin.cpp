#include "Features/Bases/Credentials/AddPinView.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ImageAssetsString.h"
#include "ZuvelaPay.h"

using enum AddPinView::PinMod;

static void showAddPinModal(BaseViewController& screen, AddPinView::PinMod mode, std::function<void(bool)> callback,
                            std::function<void()> onForgotPasscode = {}) {
    const bool isNew = mode == Make;
    if (!isNew && !BaseViewModel().hasZPayPin()) {
        screen.showToast({ImageAssetsString::fail_64, String::notSetPinCode()});
        return screen.onStepClose();
    }
    const auto input = loadView<AddPinView>();
    input->pinMode = mode;
    (isNew ? input->onMaked : input->onChanged) = std::move(callback);
    input->onForgotPasscode = std::move(onForgotPasscode);
    screen.openStep({.showSubmit = false,
                     .title = isNew ? String::dang_ky_ma_pin() + " " + Config::brandName() : String::doi_ma_pin(),
                     .contentHeight = isNew ? AddPinView::height : HDBankOTPInputView::height,
                     .childView = input,
                     .showNaviUnderline = true});
}

void BaseViewController::checkHasPasscode(std::function<void(bool)> callback) {
    BaseViewModel().hasZPayPin() ? callback(true) : showSetPinModal(std::move(callback));
}

void BaseViewController::showSetPinModal(std::function<void(bool)> callback) {
    showAddPinModal(*this, Make, std::move(callback));
}

void BaseViewController::showChangePinModal(std::function<void(bool)> callback) {
    if (signalNoti) return;
    showAddPinModal(*this, Change, std::move(callback), retained(this, [this] { recoverPin([](const std::any&) {}); }));
}

void BaseViewController::showChangeForgotPinModal(std::function<void(bool)> callback) {
    showAddPinModal(*this, ChangeNewPin, std::move(callback));
}

void BaseViewController::showModalOTPForgotPasscode(std::function<void(bool, std::any)> callback) {
    const auto input = loadView<HDBankOTPInputView>();
    input->type = HDBankOTPInputView::OTPType::ChangePin;
    input->onVerified = callback;
    input->onReSendOTP =
        retained(this, [this, callback] { recoverPin([callback](const std::any& data) { callback(false, data); }); });
    openStep(input->modalData());
}

// Sends a one-time code, and after it lets the user choose a new PIN. However far that gets, whoever waits hears of its
// end, and starts anew.
void BaseViewController::recoverPin(std::function<void(std::any)> onEnd) {
    if (signalNoti) return;
    const auto holdUser = [this](bool holds) {
        showLoading(holds);
        lockUI(holds); // other answers may take the cover away
    };
    holdUser(true);
    const auto reset = [this, onEnd](bool isVerified, const std::any& data) {
        if (signalNoti) return;
        if (!isVerified) return onEnd(data);
        showChangeForgotPinModal([onEnd, data](bool) { onEnd(data); });
    };
    const auto answered = [=, this](const std::optional<ResponseForgotPasscode>& challenge,
                                    const std::optional<AppError>& error) {
        holdUser(false);
        if (signalNoti) return;
        const auto end = [onEnd] { onEnd({}); };
        if (!challenge && !error) return end(); // nothing was sent, and the user knows why
        if (!challenge) return showAlertTypeSystem(error->errMessage.value_or(""), end);
        if (challenge->minLock)
            return showAlertTypeSystem(String::vuot_qua_so_lan_nhap_thu_lai_sau(*challenge->minLock), end);
        showModalOTPForgotPasscode(retained(this, reset));
    };
    std::make_shared<BaseViewModel>()->requestForgotPIN("OTP", retained(this, answered));
}
