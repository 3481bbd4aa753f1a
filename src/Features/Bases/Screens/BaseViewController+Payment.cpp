#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Credentials/PinVerifyView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Devices/LAContext.h"
#include "Supports/Configuration/Config.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

void BaseViewController::catchPasscodeError(const std::optional<AppError>& error, const Action& onSkipPasscode,
                                            const Action& onRePasscode, const Action& onStopPasscode,
                                            const Action& onNeedOtp) {
    if (!error) return onSkipPasscode();
    const auto& code = error->errorCode;
    if (code == "100") return onNeedOtp();
    if (code == "910" || code == "183") return onRePasscode();
    if (code == "912")
        return showAlertTypeSystem(
            error->errMessage.value_or("Bạn đã nhập sai nhiều lần, vui lòng thử lại sau ít phút"), onStopPasscode);
    onSkipPasscode();
}

void BaseViewController::activeBiometricAfterPayment(const QString& pinProof) {
    auto& preferences = Preferences::instance();
    if (!preferences.getBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT)) return;
    preferences.setBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT, false);
    const auto model = std::make_shared<BaseViewModel>();
    model->calApiRegisterFaceId(true, [=](const std::optional<QString>& authCode, const auto&) {
        if (!authCode || authCode->isEmpty()) return;
        model->calllApiVerifyFaceId(*authCode, pinProof, [](bool isDone, const auto&, bool) {
            if (isDone) BaseViewModel::keepFaceId();
        });
    });
}

bool BaseViewController::checkEnableBiometricPayment() {
    const auto& kit = ZPay::shared();
    const bool isOn = kit->isSupportFaceId() && Config::enableBiometric() && kit->biometricInfo &&
                      kit->biometricInfo->enableBiometric();
    return isOn && !EncryptUtils::isBioChanged();
}

void BaseViewController::requestFaceAuthPayment(std::function<void(bool, bool)> callback) {
    LAContext context;
    context.localizedFallbackTitle = "";
    callback = whileOpen(std::move(callback));
    if (!context.canEvaluatePolicy()) return runOnUIThread(this, [callback] { callback(false, true); });
    const bool isFaceId = context.biometryType() == LAContext::BiometryType::faceID;
    const auto reply = [callback, state = context.evaluatedPolicyDomainState()](LAContext::Code code) {
        const bool isRefused = code == LAContext::authenticationFailed || code == LAContext::userFallback ||
                               code == LAContext::biometryLockout;
        if (code == LAContext::success)
            Preferences::set(PreferencesKey::DOMAIN_BIOMETRIC, state ? QCborValue(*state) : QCborValue());
        callback(code == LAContext::success, !isRefused);
    };
    context.evaluatePolicy(isFaceId ? String::xac_thuc_bang_facceid() : String::xac_thuc_bang_touchid(),
                           retained(this, reply));
}

void BaseViewController::verifyPinModal(bool isVerifyWithPayment, const QString& errorMessage,
                                        std::function<void(const std::optional<QString>&)> callback) {
    if (signalNoti) return;
    ZPay::shared()->isVerifyWithPayment = isVerifyWithPayment;
    const auto pin = loadView<PinVerifyView>();
    pin->pinErrorMessage = errorMessage;
    pin->onVerified = whileOpen(callback);
    pin->onForgotPasscode =
        retained(this, [this, callback] { recoverPin([callback](const std::any&) { callback(std::nullopt); }); });
    openStep({.showSubmit = false,
              .title = String::enter_pin() + " " + Config::brandName(),
              .contentHeight = pin->height,
              .childView = pin,
              .showNaviUnderline = true});
}

void BaseViewController::verifyHDBankOTPModal(const QString& cardId,
                                              const std::optional<ResponseSupportBankList::BankData>& directBank,
                                              std::function<void(bool, std::any)> callback) {
    const auto input = loadView<HDBankOTPInputView>();
    input->cardId = cardId;
    input->directBank = directBank;
    input->onVerified = std::move(callback);
    openModal(input->modalData());
}
