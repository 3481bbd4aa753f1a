#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Identity/Camera/CameraDeniedView.h"
#include "Features/Identity/Camera/KycCamera.h"
#include "Features/Identity/Camera/KycCameraScreenView.h"

// The base of the screens that take photos: it asks for the camera, runs it under the overlay, and holds the picture
// that waits to be used. What becomes of that, and where the ways out lead, is the screen's to say.
class KycCameraViewController : public BaseViewController,
                                public KycCameraScreenViewDelegate,
                                public CameraDeniedViewDelegate {
public:
    void viewWillDisappear() override;
    void handlerError400() override {} // each screen tells of a failed upload in its own way

    void onApprove() override;
    void onDenied() override;
    void onKycCapture() override;
    void onKycRecapture() override;

protected:
    void doRequestCamera(Action callback);
    void openCamera(UIView& container, KycCameraScreenViewCameraType type);
    void closeCamera(); // and drops the picture
    void showModalKycUnknowImage();

    std::shared_ptr<KycCameraScreenView> overlay; // while the camera is open
    std::optional<UIImage> dataImage;

private:
    void photoTaken(const std::optional<KycCamera::Photo>& photo);

    Action callbackApproveRequestCamera;
    std::shared_ptr<KycCamera> camera;
    bool keepsWholePhoto = false;
};
