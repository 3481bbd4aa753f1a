/*
 * Runs the rows of the security screen and the two ways of its biometric switch. A flip puts the
 * switch back, makes sure of a PIN and then branches on the true state. Switching on goes through
 * registerDevice, verifyActiveFaceId, askDeviceOwner and activate, each started by the answer to
 * the step before; switching off asks in an alert and ends in deactivate. No flag for "on" is kept
 * here: isActiveFaceId reads it anew from the shared ZPay object each time.
 */
#include "Features/Account/Security/PasswordAndSecurityViewController.h"

#include "Features/Account/Security/Challenge.h"
#include "Features/Account/Texts.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Supports/Configuration/Config.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<PasswordAndSecurityViewController> registered;

// Reads what isSupportFaceId has found out, so showRows makes that call before the first text is
// picked here.
static QString bySensor(const QString& touchId, const QString& faceId) {
    return ZPay::shared()->hasTouchId ? touchId : faceId;
}

// Shared by the question and the failure notice, which differ in their submit text and in the
// buttons the caller adds.
static AlertV2ViewData securityAlert(const QString& message, const QString& submit) {
    return {.image = "icon_modal_disable_faceid", .title = String::bao_mat(), .message = message, .textSubmit = submit};
}

void PasswordAndSecurityViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(*naviBox, {.title = String::mat_khau_va_bao_mat_title()},
                                                   shared(this));
    // Leaves before any row or the switch is wired, so without a login nothing here reacts to a
    // touch.
    if (!ZPay::shared()->isLogged()) return handlerTokenExpire();
    for (auto* row : {&*viewChangePin, &*viewAddPin, &*changePassView}) registerTapGesture(*row);
    changePassView->setHidden(!Config::isWalletApp());
    switchFaceId->setOnTintColor(ZPColor::icon.color());
    switchFaceId->addTarget(this, &PasswordAndSecurityViewController::toggleSwitchFaceId, UIControl::ValueChanged);

    // A profile that is already there saves the request. Otherwise the rows wait for the answer,
    // and they appear after a failed one too, since both of its arguments are ignored.
    if (ZPay::shared()->userProfile) return showRows();
    showLoading(true);
    viewModel->getUserProfile(whileOpen([this](const auto&, const auto&) {
        showLoading(false);
        showRows();
    }));
}

void PasswordAndSecurityViewController::showRows() {
    // Has its own line ahead of the condition and the caption, because bySensor depends on its
    // side effect.
    const bool hasSensor = ZPay::shared()->isSupportFaceId(); // also finds out which
    // All three must hold: a device with a sensor still hides the row while the identity check
    // isn't successful or the configuration has biometrics off.
    viewTransactionWithFaceId->setHidden(!(hasSensor && viewModel->kycSuccess() && Config::enableBiometric()));
    viewTransactionWithFaceId->setCaption(
        bySensor(String::giao_dich_bang_touch_id(), String::giao_dich_bang_face_id()));
    switchFaceId->setOn(isActiveFaceId());
    showPinRow(viewModel->hasZPayPin());
}

// Exactly one of the two rows shows: changing needs a PIN, adding needs none.
void PasswordAndSecurityViewController::showPinRow(bool hasPin) {
    viewChangePin->setHidden(!hasPin);
    viewAddPin->setHidden(hasPin);
}

// Rows are told apart by address, so each view compared here must also be in the list that
// viewDidLoad registers for taps. After a PIN has been set, the add row gives way to the change
// row without a reload.
void PasswordAndSecurityViewController::onTapViewHandler(UIView& mView) {
    if (&mView == &*viewChangePin) askForChallenge(*this, "PASSCODE", [this] { showChangePinModal([](bool) {}); });
    if (&mView == &*viewAddPin) showSetPinModal(weakly(this, [this](bool isSet) { showPinRow(isSet); }));
    if (&mView == &*changePassView) WireframeService::open(Route::CHANGE_PASSWORD, {}, shared(this));
}

// --- Face ID

// The last test forgets the registration when faces or fingers have changed.
bool PasswordAndSecurityViewController::isActiveFaceId() {
    // The order matters: isBioChanged can drop the registration, so it runs only once the other
    // tests have found one that is enabled.
    const auto& info = ZPay::shared()->biometricInfo;
    return Config::enableBiometric() && info && info->enableBiometric() && !EncryptUtils::isBioChanged();
}

void PasswordAndSecurityViewController::toggleSwitchFaceId() {
    // The control has already flipped when this runs. Setting it from the record undoes that, so a
    // step that is cancelled or fails later has nothing to restore.
    switchFaceId->setOn(isActiveFaceId());
    checkHasPasscode(whileOpen([this](bool hasPin) {
        if (!hasPin) return;
        showPinRow(true);
        // Decides by the record and not by the position of the switch, which was put back above.
        isActiveFaceId() ? showModalConfirmDisableFaceId() : registerDevice();
    }));
}

void PasswordAndSecurityViewController::registerDevice() {
    showLoading(true);
    viewModel->calApiRegisterFaceId(false, whileOpen([this](const auto& authCode, const auto& message) {
                                        showLoading(false);
                                        // A missing and an empty code both count as failure; only
                                        // a code with content leads on to the PIN.
                                        authCode.value_or("").isEmpty() ? showFailure(message)
                                                                        : verifyActiveFaceId(*authCode, {});
                                    }));
}

// Asks for the PIN and sends the proof with the code from registerDevice. The first call passes an
// empty errorMessage; after a wrong try that may be repeated, the method calls itself with the
// same code and the message of that try.
void PasswordAndSecurityViewController::verifyActiveFaceId(const QString& authCode, const QString& errorMessage) {
    // Keeps its own copy of authCode, because the answer comes after this method has returned.
    const auto verified = whileOpen([this, authCode](bool isDone, const auto& message, bool mayRetry) {
        if (isDone) return askDeviceOwner();
        // Gives up when there is no message or no further try; only a message together with
        // mayRetry asks again.
        if (!message || !mayRetry) return endActivation(message);
        // Takes the loading state down without an alert before the PIN is asked for again.
        endActivation();
        verifyActiveFaceId(authCode, *message);
    });
    verifyPinModal(false, errorMessage, whileOpen([=, this](const auto& proof) {
                       // No proof means that the PIN step gave nothing to send, so the activation
                       // ends without a message.
                       if (!proof) return endActivation();
                       showLoading(true);
                       viewModel->calllApiVerifyFaceId(authCode, *proof, verified);
                   }));
}

// The loading state from the PIN step still stands here, so every way out has to reach
// endActivation, directly or through activate.
void PasswordAndSecurityViewController::askDeviceOwner() {
    requestFaceAuthPayment([this](bool success, bool isQuiet) {
        if (success) return activate();
        if (isQuiet) return endActivation();
        endActivation(bySensor(String::sai_van_tay_qua_so_lan(), String::sai_khuon_mat_qua_so_lan()));
    });
}

void PasswordAndSecurityViewController::activate() {
    viewModel->calllApiActiveFaceId(true, whileOpen([this](bool isDone, const auto& message) {
                                        endActivation(message);
                                        if (isDone)
                                            switched(bySensor(String::thong_bao_kich_hoat_touch_thanh_cong(),
                                                              String::thong_bao_kich_hoat_faceid_thanh_cong()),
                                                     1s);
                                    }));
}

// The common end of switching on: it stops the loading state, and shows an alert only if a failure
// is given.
void PasswordAndSecurityViewController::endActivation(const std::optional<QString>& failure) {
    showLoading(false);
    showFailure(failure);
}

void PasswordAndSecurityViewController::showModalConfirmDisableFaceId() {
    modalFrom = ModalType::disableFaceId;
    auto question =
        securityAlert(bySensor(String::thong_bao_huy_kich_hoat_touch_id(), String::thong_bao_huy_kich_hoat_face_id()),
                      String::tiep_tuc());
    question.onSubmit = whileOpen([this] { deactivate(); });
    question.showButtonLeftOfSubmit = true;
    question.titleLeftOfSubmit = String::de_sau();
    showModalAlertV2(question);
}

void PasswordAndSecurityViewController::onModalSubmit() {
    BaseViewController::onModalSubmit();
    if (modalFrom == ModalType::disableFaceId) deactivate();
}

// Also a refusal ends it on this device. Without a network nothing was sent, and the record is still there.
void PasswordAndSecurityViewController::deactivate() {
    showLoading(true);
    viewModel->calllApiActiveFaceId(false, whileOpen([this](bool, const auto& message) {
                                        showLoading(false);
                                        // The flag in the answer is ignored. A record that is
                                        // still there means failure; one that is gone means off.
                                        if (ZPay::shared()->biometricInfo) return showFailure(message);
                                        switched(bySensor(String::thong_bao_huy_kich_hoat_touchid_thanh_cong(),
                                                          String::thong_bao_huy_kich_hoat_faceid_thanh_cong()),
                                                 2s);
                                    }));
}

// The switch moves only after the toast has had its time, one second for on and two for off, and
// takes the state that is true at that moment.
void PasswordAndSecurityViewController::switched(const QString& toast, std::chrono::seconds after) {
    showToast({.message = toast});
    delay(this, after, [this] { switchFaceId->setOn(isActiveFaceId(), true); });
}

void PasswordAndSecurityViewController::showFailure(const std::optional<QString>& message) {
    if (message) showModalAlertV2(securityAlert(*message, String::dong()));
}
