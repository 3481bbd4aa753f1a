/*
 * Links the camera screen to what the user sees over the picture: calls bring pictures in, and
 * delegate events carry taps out. The controller adds the view, tells it what is being
 * photographed, then gives it the live layer. A capture hides that layer; afterwards either a
 * still arrives through injectImagePreview, or the live picture is shown again.
 */
#pragma once

#include "Features/Bases/Identity/KycCameraScreenViewCameraType.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Features/Bases/Views/SharedView.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIButton.h"

class KycCameraScreenViewDelegate {
public:
    virtual ~KycCameraScreenViewDelegate() = default;
    virtual void onKycBackPress() = 0;
    virtual void onKycCapture() = 0;
    virtual void onKycRecapture() = 0;
    virtual void onKycPressUse() = 0;
};

// Lies over the live picture: the frame to aim with and the capture control, or the still with the buttons to retake
// and to use it. It owns no camera.
class KycCameraScreenView : public SharedView<KycCameraScreenView, BaseUIView> {
public:
    void addToParentView(UIView& parent, const std::weak_ptr<KycCameraScreenViewDelegate>& delegate);
    void injectCameraType(KycCameraScreenViewCameraType type);
    // Receives the cropped picture even when the whole photo is the one kept for use.
    void injectImagePreview(const UIImage& previewImage);
    void doRecapture();

    void addLivePicture(const std::shared_ptr<CALayer>& preview);
    // False while a photo is being taken; true again after a failed photo or a retake.
    void showLivePicture(bool show);
    QRectF captureFrame() const; // within the live picture

    void awakeFromNib() override;
    void layoutSubviews() override;

private:
    std::function<void()> telling(void (KycCameraScreenViewDelegate::*event)());
    void clearStill();

    // Weak because the delegate holds this view in a shared pointer; a strong one back would keep
    // both alive.
    std::weak_ptr<KycCameraScreenViewDelegate> delegate;
    KycCameraScreenViewCameraType cameraType = KycCameraScreenViewCameraType::CMND_FRONT;

    Outlet<UIView> cameraFullScreenView{this, "cameraFullScreenView"};
    Outlet<UIButton> buttonBack{this, "buttonBack"};
    Outlet<UILabel> labelNavi{this, "labelNavi"};
    Outlet<NSLayoutConstraint> topSpaceConstraint{this, "topSpaceConstraint"};
    Outlet<UILabel> labelVisa{this, "labelVisa"};
    Outlet<UILabel> labelGuide{this, "labelGuide"};
    Outlet<UIView> availableFrameView{this, "availableFrameView"};
    Outlet<NSLayoutConstraint> frameHeight{this, "frameHeight"};
    Outlet<UIButton> buttonCaptureView{this, "buttonCaptureView"};
    Outlet<UIView> boxActionCapture{this, "boxActionCapture"};
    Outlet<UIView> buttonRecapture{this, "buttonRecapture"};
    Outlet<UIView> buttonSubmit{this, "buttonSubmit"};
};
