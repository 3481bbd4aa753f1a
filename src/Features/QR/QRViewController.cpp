/*
 * Runs the scanner's camera, reads codes from photos and handles the ways out. Camera and photo
 * both end in found, which takes the text further. They share one capture session: it is stopped
 * while a photo is picked and read or a notice is up, and the way back starts it again. The camera
 * is set up only after the permission is granted and the screen is on top, and its scan area is
 * aimed anew after each layout.
 */
#include "Features/QR/QRViewController.h"

#include "Features/QR/Texts.h"
#include "Platform/Devices/QRCode.h"
#include "Platform/UIKit/UIWindow.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/UIDevice+ModelName.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Services/RequestPermission.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/TenantImages.h"
#include "ZuvelaPay.h"

static const Registered<QRViewController> registered;

void QRViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    logoVellpayV2->setImage(getLogoByPartner(false).image());
    buttonBack->addAction(UIControl::TouchUpInside, whileOpen([this] { handleOnBack(); }));
    buttonUserImage->addAction(UIControl::TouchUpInside, whileOpen([this] { onPressUserImage(); }));
    registerTapGesture(*qrCodeView);
    registerTapGesture(*myQrView);
    RequestPermission::shared().requestCameraPermission(weakly(this, [this](bool isGranted) {
        // Waking the camera would stall the transition.
        WireframeService::withTopScreen(this, whileOpen([=, this](auto&) { isGranted ? setupCamera() : failed(); }));
    }));
}

void QRViewController::viewWillAppear() {
    BaseViewController::viewWillAppear();
    buttonUserImage->setTitle(String::qr_select_image().trimmed());
    // On the first appearance the session may still lack its input; setupCamera then starts it
    // again.
    captureSession->startRunning();
}

void QRViewController::viewWillDisappear() {
    BaseViewController::viewWillDisappear();
    captureSession->stopRunning();
}

static bool isShortPhone() {
    const QStringList shortPhones{"iPhone 6", "iPhone 6s", "iPhone 7", "iPhone 8"};
    // The names must match as a whole: "Simulator iPhone 8" becomes "iPhone 8" and counts as
    // short, while "iPhone 8 Plus" doesn't.
    return shortPhones.contains(UIDevice::modelName().remove("Simulator "));
}

void QRViewController::viewWillLayoutSubviews() {
    const auto window = UIWindow::key();
    if (!window) return;
    // A short phone 667 points high gets 667 / 4 = 166.75, rounded to 167; another one of 852
    // points gets 852 / 3 = 284.
    const double height = std::round(window->bounds().height() / (isShortPhone() ? 4 : 3));
    // Setting a height asks for a new layout, which would lead back here, so an unchanged one is
    // left alone.
    if (opacityTop->style("height") != height) opacityTop->setHeight(height);
}

// --- The camera

void QRViewController::setupCamera() {
    const auto device = AVCaptureDevice::find(AVCaptureDevice::Position::Any);
    // Without a camera the screen stays open, and a photo can still be picked.
    if (!device) return;
    captureSession->addInput(device);
    captureSession->addOutput(metadataOutput);
    // Of several codes in view at once, the first is taken. This counts on the list not being
    // empty.
    metadataOutput->didOutput = whileOpen([this](const QStringList& codes) { found(codes.first()); });
    previewLayer = std::make_shared<AVCaptureVideoPreviewLayer>(captureSession);
    cameraBox->layer().addSublayer(previewLayer);
    // aimCamera measures the boxes, so they need their final frames first.
    view()->layoutIfNeeded();
    aimCamera();
    captureSession->startRunning();
}

// Only a code inside the scan frame is read.
void QRViewController::aimCamera() {
    // Layouts also happen before setupCamera has made the layer, or without it ever being made.
    if (!previewLayer) return;
    previewLayer->setFrame(cameraBox->bounds());
    // The scan frame goes from its own coordinates to those of cameraBox, and from there to the
    // camera's, which rectOfInterest expects. The second step uses the layer's frame, so that has
    // to be set before.
    const auto frame = qrAreaView->convert(qrAreaView->bounds(), &*cameraBox);
    metadataOutput->rectOfInterest = previewLayer->metadataOutputRectConverted(frame);
}

void QRViewController::failed() {
    showAlertTypeSystem(String::msg_request_permission_camera(), whileOpen([this] { handleOnBack(); }), {}, "OK");
}

// --- A photo

void QRViewController::onPressUserImage() {
    captureSession->stopRunning();
    const auto picker = std::make_shared<UIImagePickerController>();
    picker->delegate = shared(this);
    present(picker);
}

void QRViewController::imagePickerControllerDidFinishPicking(UIImagePickerController* picker,
                                                             const std::optional<UIImage>& originalImage) {
    // Reading waits until the picker has gone, so that the cover appears on this screen. A missing
    // image is passed on as a null QImage.
    picker->dismiss(true, whileOpen([=, this] { readPhoto(originalImage ? originalImage->pixels() : QImage()); }));
}

// A large photo takes a while: the cover keeps the user here for what it holds.
void QRViewController::readPhoto(const QImage& pixels) {
    // Stopped once more, because reappearing after the picker may have started the camera, which
    // could then find another code during the reading.
    captureSession->stopRunning();
    showLoading(true);
    const auto take = whileOpen([this](const QString& code) {
        showLoading(false);
        // The notice about an unreadable photo appears for an empty text and goes away with the
        // next readable one.
        qrInvalidateBox->setHidden(!code.isEmpty());
        code.isEmpty() ? captureSession->startRunning() : found(code);
    });
    // Decoding off the main thread keeps the screen responsive. The result goes back to the main
    // queue because take changes views.
    DispatchQueue::global([take, pixels] {
        // Several codes in one photo are joined into a single text without a separator; none gives
        // the empty text that take looks for.
        DispatchQueue::main().async([take, code = QRCode::read(pixels).join(QString())] { take(code); });
    });
}

void QRViewController::imagePickerControllerDidCancel(UIImagePickerController* picker) {
    picker->dismiss(true, whileOpen([this] { captureSession->startRunning(); }));
}

// --- The other ways on

void QRViewController::onTapViewHandler(UIView& mView) {
    // Two views are registered for taps. This one has a screen of its own; the other gets the
    // notice below.
    if (&mView == &*myQrView) return WireframeService::open(Route::MY_QR_CODE, {}, shared(this));
    captureSession->stopRunning();
    showModalFuncBeingDev();
}

void QRViewController::showModalFuncBeingDev() {
    const auto scanAgain = whileOpen([this] { captureSession->startRunning(); });
    showModalAlertV2({.image = "v2_image_unlink_bank_130_100",
                      .title = String::developingFeatureTitle(),
                      .message = String::tryAgainTitle(),
                      .textSubmit = String::dong(),
                      .onSubmit = scanAgain,
                      .onClose = scanAgain,
                      .showCloseButton = false});
}

void QRViewController::onPressScanQR() {
    captureSession->startRunning();
    // The view is a shared one and outlives its removal, which also stops its countdown.
    QrPaymentView::shared()->removeFromSuperview();
}

void QRViewController::refreshMyQr(std::function<void()> callback) { delay(this, 2s, std::move(callback)); }

// --- Leaving

bool QRViewController::isShownFromApp() const { return inputValue<bool>("showFromApp") == true; }

void QRViewController::handleOnBack() {
    // A missing showFromApp counts as false, so the scanner is then merely dismissed.
    if (!isShownFromApp()) return dismissViewController();
    ZPay::shared()->flow->startOver();
    exitSDK();
}
