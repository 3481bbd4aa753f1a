#include "Platform/Devices/UIImagePickerController.h"

#include "Platform/Foundation/DispatchQueue.h"

static const Registered<UIImagePickerController> registered;

void UIImagePickerControllerDelegate::imagePickerControllerDidCancel(UIImagePickerController* picker) {
    picker->dismiss();
}

UIImagePickerController::UIImagePickerController() {
    modalPresentationStyle = UIModalPresentationStyle::OverCurrentContext;
    modalTransitionStyle = UIModalTransitionStyle::CrossDissolve;
}

bool UIImagePickerController::isSourceTypeAvailable(SourceType type) {
    return type == SourceType::PhotoLibrary || AVCaptureDevice::find(AVCaptureDevice::Position::Any);
}

void UIImagePickerController::viewDidLoad() {
    cancelButton->addAction(UIControl::TouchUpInside, [this] { finish({.isCancelled = true}); });
    shutterButton->addAction(UIControl::TouchUpInside, [this] {
        if (!photoOutput) return;
        photoOutput->capturePhoto(weakly(this, [this](const std::optional<QByteArray>& file) {
            if (session) finish({.image = file ? UIImage::fromData(*file) : std::nullopt});
        }));
    });
}

void UIImagePickerController::viewDidAppear() {
    cameraView->setHidden(sourceType != SourceType::Camera);
    sourceType == SourceType::Camera ? startCamera() : choose();
}

void UIImagePickerController::viewWillDisappear() {
    if (std::exchange(asking, nullptr)) PhotoLibrary::shared->stopChoosing();
    session.reset();
    photoOutput.reset();
    if (const auto layer = std::exchange(previewLayer, nullptr)) layer->removeFromSuperlayer();
}

void UIImagePickerController::choose() {
    asking = std::make_shared<bool>();
    PhotoLibrary::shared->choose([this, current = std::weak_ptr(asking)](const PhotoLibrary::Choice& choice) {
        DispatchQueue::main().async([this, current, choice] {
            if (current.expired()) return;
            asking.reset();
            finish(choice);
        });
    });
}

void UIImagePickerController::startCamera() {
    session = std::make_shared<AVCaptureSession>();
    photoOutput = std::make_shared<AVCapturePhotoOutput>();
    session->addInput(AVCaptureDevice::find(AVCaptureDevice::Position::Any));
    session->addOutput(photoOutput);
    previewLayer = std::make_shared<AVCaptureVideoPreviewLayer>(session);
    previewLayer->setFrame(previewView->bounds());
    previewView->layer().addSublayer(previewLayer);
    session->startRunning();
}

void UIImagePickerController::finish(const PhotoLibrary::Choice& choice) {
    const auto keep = shared_from_this();
    const auto delegate = this->delegate.lock();
    if (!delegate) return dismiss();
    if (choice.isCancelled) return delegate->imagePickerControllerDidCancel(this);
    delegate->imagePickerControllerDidFinishPicking(this, choice.image);
    // After what was no picture the user goes on, unless the delegate has closed the picker.
    if (!choice.image && isOpen() && sourceType == SourceType::PhotoLibrary) choose();
}
