/*
 * Runs a capture session for a preview and turns each shot into a whole picture and a crop around
 * the given frame.
 */
#include "Features/Identity/Camera/KycCamera.h"

KycCamera::KycCamera(AVCaptureDevice::Position position) {
    captureSession->addInput(AVCaptureDevice::find(position));
    captureSession->addOutput(photoOutput);
    captureSession->startRunning();
}

KycCamera::~KycCamera() {
    captureSession->stopRunning();
    cameraLayer->removeFromSuperlayer();
}

void KycCamera::takePhoto(const QRectF& frame, std::function<void(const std::optional<Photo>&)> answer) {
    // A call during a shot is dropped, and its answer is never called.
    if (std::exchange(isTakingPhoto, true)) return;
    photoOutput->capturePhoto(weakly(this, [this, frame, answer](const std::optional<QByteArray>& file) {
        // Cleared before the answer, which may thus ask for the next photo itself.
        isTakingPhoto = false;
        if (!file) restart();
        const auto whole = file ? UIImage::fromData(*file) : std::nullopt;
        const auto cropped = whole ? cropToPreviewLayer(*whole, frame) : std::nullopt;
        answer(cropped ? std::optional(Photo{*whole, *cropped}) : std::nullopt);
    }));
}

// The next try finds it awake, if whoever held it has let go.
void KycCamera::restart() {
    captureSession->stopRunning();
    captureSession->startRunning();
}

std::optional<UIImage> KycCamera::cropToPreviewLayer(const UIImage& image, const QRectF& frame) const {
    constexpr QMarginsF margin(125, 250, 125, 250); // in pixels
    const auto pixels = image.pixels().size();
    const auto part = cameraLayer->metadataOutputRectConverted(frame);
    // The converted part is in fractions of the picture. In 4000 by 3000 pixels, a part at 0.25,
    // 0.25 sized 0.5 by 0.5 becomes 1000, 750 sized 2000 by 1500; the margin widens it to 875, 500
    // sized 2250 by 2000.
    return image.cropped(QTransform::fromScale(pixels.width(), pixels.height()).mapRect(part) + margin);
}
