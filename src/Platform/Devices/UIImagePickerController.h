#pragma once

#include "Platform/Devices/AVCapturePhotoOutput.h"
#include "Platform/Devices/AVCaptureVideoPreviewLayer.h"
#include "Platform/Devices/PhotoLibrary.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIViewController.h"

class UIImagePickerController;

class UIImagePickerControllerDelegate {
public:
    virtual ~UIImagePickerControllerDelegate() = default;

    // Closes the picker, now or later. None: what was chosen is no picture, and if it stays open the user goes on.
    virtual void imagePickerControllerDidFinishPicking(UIImagePickerController*,
                                                       const std::optional<UIImage>& originalImage) = 0;
    virtual void imagePickerControllerDidCancel(UIImagePickerController* picker); // closes the picker
};

// Lets the user choose or take a picture. It can be presented many times.
class UIImagePickerController : public UIViewController {
public:
    enum class SourceType { PhotoLibrary, Camera };

    UIImagePickerController();

    static bool isSourceTypeAvailable(SourceType type);

    SourceType sourceType = SourceType::PhotoLibrary;
    std::weak_ptr<UIImagePickerControllerDelegate> delegate;

    void viewDidLoad() override;
    void viewDidAppear() override;
    void viewWillDisappear() override;

private:
    void choose();
    void startCamera();
    void finish(const PhotoLibrary::Choice& choice);

    Outlet<UIView> cameraView{this, "cameraView"};
    Outlet<UIView> previewView{this, "previewView"};
    Outlet<UIButton> shutterButton{this, "shutterButton"};
    Outlet<UIButton> cancelButton{this, "cancelButton"};
    std::shared_ptr<AVCaptureSession> session;
    std::shared_ptr<AVCapturePhotoOutput> photoOutput;
    std::shared_ptr<AVCaptureVideoPreviewLayer> previewLayer;
    std::shared_ptr<bool> asking; // an answer that comes after it is gone counts no more
};
