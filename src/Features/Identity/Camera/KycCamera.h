#pragma once

#include "Platform/Devices/AVCapturePhotoOutput.h"
#include "Platform/Devices/AVCaptureVideoPreviewLayer.h"
#include "Platform/UIKit/UIImage.h"

// A camera that runs as long as this lives, and takes one photo at a time.
class KycCamera : public NSObject {
public:
    struct Photo {
        UIImage whole;
        UIImage cropped; // to the frame, with a margin
    };

    explicit KycCamera(AVCaptureDevice::Position position);
    ~KycCamera() override;

    const std::shared_ptr<AVCaptureVideoPreviewLayer>& preview() const { return cameraLayer; }

    // The frame is a part of the preview. None: there is no camera, or nothing usable came. Ignored while a photo is
    // under way.
    void takePhoto(const QRectF& frame, std::function<void(const std::optional<Photo>&)> answer);

private:
    void restart();
    std::optional<UIImage> cropToPreviewLayer(const UIImage& image, const QRectF& frame) const;

    const std::shared_ptr<AVCaptureSession> captureSession = std::make_shared<AVCaptureSession>();
    const std::shared_ptr<AVCapturePhotoOutput> photoOutput = std::make_shared<AVCapturePhotoOutput>();
    const std::shared_ptr<AVCaptureVideoPreviewLayer> cameraLayer =
        std::make_shared<AVCaptureVideoPreviewLayer>(captureSession);
    bool isTakingPhoto = false;
};
