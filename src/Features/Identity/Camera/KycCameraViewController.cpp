/*
 * Asks for the camera, runs it under an overlay and keeps the photo taken until the screen uses or
 * drops it. The permission callback is stored first, since the answer can come by way of a modal
 * and onApprove. openCamera then builds camera and overlay together; a capture passes through
 * takePhoto to photoTaken, which fills dataImage, and a retake empties it again.
 */
#include "Features/Identity/Camera/KycCameraViewController.h"

#include "Features/Identity/Camera/PopupKycUnknowImage.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Services/RequestPermission.h"
#include "ZuvelaPay.h"

// --- Permission

void KycCameraViewController::doRequestCamera(Action callback) {
    static const PermissionModalData question{"Yêu cầu quyền truy cập vào máy ảnh của bạn",
                                              "Để xác thực vui lòng cho phép ứng dụng truy cập vào máy ảnh"};
    callbackApproveRequestCamera = std::move(callback);
    RequestPermission::shared().needRequestAllPermissionIfNeed([this](bool isNeeded) {
        if (!isNeeded) return callbackApproveRequestCamera();
        DispatchQueue::main().async(whileOpen([this] { ZPay::shared()->showPermissionModal(question, shared(this)); }));
    });
}

void KycCameraViewController::onApprove() {
    RequestPermission::shared().requestCameraPermission(
        whileOpen([this](bool isGranted) { isGranted ? callbackApproveRequestCamera() : onDenied(); }));
}

void KycCameraViewController::onDenied() { CameraDeniedView::shared()->addToParentView(*view(), shared(this)); }

// --- The camera

void KycCameraViewController::openCamera(UIView& container, KycCameraScreenViewCameraType type) {
    // Opening again starts from nothing: the old camera, picture and overlay go first.
    closeCamera();
    const bool isSelfie = type == KycCameraScreenViewCameraType::SELFIE;
    // A selfie is always kept whole; a document is kept whole only when showCropKycImage is off.
    keepsWholePhoto = isSelfie || !Config::showCropKycImage();
    camera = std::make_shared<KycCamera>(isSelfie ? AVCaptureDevice::Position::Front : AVCaptureDevice::Position::Any);
    overlay = KycCameraScreenView::shared();
    overlay->addToParentView(container, shared(this));
    overlay->injectCameraType(type);
    overlay->addLivePicture(camera->preview());
}

void KycCameraViewController::closeCamera() {
    camera.reset();
    dataImage.reset();
    // The member is emptied before the view goes, so code run by the removal finds no overlay.
    if (overlay) std::exchange(overlay, nullptr)->removeFromSuperview();
}

void KycCameraViewController::viewWillDisappear() {
    // Only the camera goes here; the overlay and a picture already taken stay.
    camera.reset();
    BaseViewController::viewWillDisappear();
}

// --- A photo

void KycCameraViewController::onKycCapture() {
    if (!camera) return showModalKycUnknowImage();
    overlay->showLivePicture(false);
    camera->takePhoto(overlay->captureFrame(), weakly(this, [this](const auto& photo) { photoTaken(photo); }));
}

void KycCameraViewController::photoTaken(const std::optional<KycCamera::Photo>& photo) {
    if (!photo) {
        // No photo: the live picture that onKycCapture hid has to come back.
        overlay->showLivePicture(true);
        return showModalKycUnknowImage();
    }
    dataImage = keepsWholePhoto ? photo->whole : photo->cropped;
    overlay->injectImagePreview(photo->cropped);
}

void KycCameraViewController::onKycRecapture() {
    dataImage.reset();
    overlay->showLivePicture(true);
}

void KycCameraViewController::showModalKycUnknowImage() {
    // Lets the submit handler of a screen tell this sheet from others.
    modalFrom = ModalType::kycUnknowImage;
    openModal({.showSubmit = false,
               .contentHeight = PopupKycUnknowImage::height,
               .childView = loadView<PopupKycUnknowImage>(),
               .showNaviUnderline = true});
}
