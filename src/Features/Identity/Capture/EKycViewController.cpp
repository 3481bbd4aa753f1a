/*
 * Runs one capture from permission to report. addCameraView picks the liveness run or the camera;
 * a document's picture goes straight back through finish, while a selfie is sent by
 * doSubmitSelfie. The replies to the upload and to later status queries both arrive in
 * catchKycState, which finishes, or queries again, at once or through waitForExtraction after a
 * delay. finish closes the camera and reports, so it comes last; the back paths leave without a
 * report.
 */
#include "Features/Identity/Capture/EKycViewController.h"

#include "Cores/Networking/KitWideError.h"
#include "Features/Identity/Camera/PopupKycUnknowImage.h"
#include "Features/Identity/Texts.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

using enum KycCameraScreenViewCameraType;

static const Registered<EKycViewController> registered;

void EKycViewController::viewDidLoad() {
    KycCameraViewController::viewDidLoad();
    doRequestCamera([this] { addCameraView(); });
}

void EKycViewController::addCameraView() {
    const auto type = inputAs<KycCameraScreenViewCameraType>();
    // Without a type as input nothing opens, though permission was already asked for.
    if (!type) return;
    kycType = *type;
    usesLiveness() ? startLiveness() : openCamera(*view(), kycType);
}

void EKycViewController::onKycPressUse() {
    // CMND_END, for example, reports "finish_cmnd" with the picture under "back". A selfie has no
    // entry, because it turns off before the lookup.
    static const QMap<KycCameraScreenViewCameraType, std::pair<QString, QString>> keys{
        {CMND_FRONT, {"finish_cmnd", "front"}},
        {CMND_END, {"finish_cmnd", "back"}},
        {PASSPORT, {"finish_passport", "passport"}},
        {VISA, {"finish_visa", "visa"}}};
    if (kycType == SELFIE) return doSubmitSelfie();
    const auto [step, side] = keys[kycType];
    if (dataImage) finish({{step, Dictionary{{side, *dataImage}}}});
}

// --- The ways out

void EKycViewController::finish(const Dictionary& report) {
    // The report already holds the picture when this clears dataImage.
    closeCamera();
    closeAndTell(report);
}

void EKycViewController::onKycBackPress() {
    closeCamera();
    dismissViewController(false);
}

void EKycViewController::onPressCloseCameraDenied(UIView& mView) {
    mView.removeFromSuperview();
    dismissViewController();
}

void EKycViewController::onBackPress() {
    ZPay::shared()->flow->exportRouter == RouteExport::QR_PAYMENT ? exitSDK() : dismissViewController();
}

void EKycViewController::onCloseController(const Dictionary& data) {
    // Only an explicit false stops the close; a report without the key gives no value, which
    // differs from false, and goes through.
    if (value<bool>(data, Report::popTopHome) != false) KycCameraViewController::onCloseController(data);
}

// --- The selfie

void EKycViewController::doSubmitSelfie() {
    if (!dataImage) return showModalMissingSelfie();
    const auto answered = whileOpen([this](const auto& state, const auto& error) { catchKycState(state, error); });
    showLoading(true);
    viewModel->doTakeSelfie(*dataImage, answered, whileOpen([this] { showLoading(false); }));
}

void EKycViewController::getKycStatus() {
    const auto answered = whileOpen([this](const auto& state, const auto& error) { catchKycState(state, error); });
    showLoading(true);
    viewModel->getKycStatus(answered, whileOpen([this] { showLoading(false); }));
}

void EKycViewController::catchKycState(const KycSubmitState& state, const std::optional<AppError>& error) {
    using enum KycSubmitState::Kind;
    if (isLeftToTheKit(error)) return; // closed, the screen would miss the kit's event
    switch (state.kind) {
    case GetProfileThanhCong:
        return finish({{"finish_selfie", Dictionary{{"kycData", state.data}}}});
    case UploadAnhSelfieThanhCong:
        return waitForExtraction();
    case LoiAnhChupCMND: // without an error it is only a status that the upload doesn't know
        return error ? selfieFailed(error) : getKycStatus();
    case DinhDanhKhongThanhCong:
        return selfieFailed(error);
    case DangXacThuc:
    case DinhDanhThanhCong:
    case NeedVisaCapture:
        // Here the value is the state itself; a visa photo uses the same key with a dictionary.
        return finish({{"finish_visa", state}});
    default:
        return;
    }
}

void EKycViewController::waitForExtraction() {
    // Starting from 5, five waits of 5 seconds are allowed, 25 seconds in all besides the queries;
    // the sixth request fails without an error. Nothing sets the count back.
    if (callStatusTime < 1) return selfieFailed(std::nullopt);
    --callStatusTime;
    showLoading(true);
    DispatchQueue::main().asyncAfter(5, whileOpen([this] { getKycStatus(); }));
}

void EKycViewController::selfieFailed(const std::optional<AppError>& error) {
    // The error key is there even without an error, with an empty std::any as its value.
    finish({{"finish_selfie", Dictionary{{"error", error ? std::any(*error) : std::any()}}}});
}

void EKycViewController::showModalMissingSelfie() {
    modalFrom = ModalType::kycUnknowSelfie;
    const QList titleColors{ZPColor::startGradientButon.color(), ZPColor::endGradientButon.color()};
    openModal({.textSubmitButton = String::reCaptureTitle(),
               .styleSubmitButton = SubmitButtonType::border,
               .bgColorHex = "ffffff",
               .borderColorHex = "6561ec",
               .textColorHex = "6561ec",
               .contentHeight = PopupKycUnknowImage::height,
               .childView = loadView<PopupKycUnknowImage>(),
               .gradient = GradientTheme{
                   .angleInDegs = 135, .textGradientColor = titleColors, .locationTextGradient = QList{0.0, 1.0}}});
}

void EKycViewController::onModalSubmit() {
    KycCameraViewController::onModalSubmit();
    if (modalFrom != ModalType::kycUnknowSelfie) return;
    // With no overlay, as in a liveness run, there is no camera to retake with, so the screen is
    // left.
    overlay ? overlay->doRecapture() : onBackPress();
}
