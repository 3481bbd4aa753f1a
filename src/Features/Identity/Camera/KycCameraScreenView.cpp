/*
 * Switches a camera screen between the live picture with its shutter button and a still with the
 * buttons to retake or use it. The owner adds the view, picks a document type with
 * injectCameraType and supplies the preview layer and the stills. The view takes no photo itself:
 * presses go to the delegate, and captureFrame tells which part of the preview counts.
 */
#include "Features/Identity/Camera/KycCameraScreenView.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Identity/Texts.h"
#include "Platform/UIKit/CALayer.h"
#include "Supports/Extensions/UIView+Subviews.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using enum KycCameraScreenViewCameraType;
using MultiLangueString::text;

static const Registered<KycCameraScreenView> registered;

namespace {

// The defaults suit an identity card; the table below names only what differs, such as the frame
// height of 295 for a selfie.
struct Look {
    QString title;
    QString guide = StringVi::NIDCaptureDesc;
    QString useTitle = StringVi::continueTitle;
    double frameHeight = 180;
    double topSpace = 142;
};

const QMap<KycCameraScreenViewCameraType, Look> looks{
    {CMND_FRONT, {.title = StringVi::frontNIDTitle}},
    {CMND_END, {.title = StringVi::backNIDTitle}},
    {PASSPORT, {.title = StringVi::passportCaptureTitle}},
    {VISA, {.title = StringVi::visaCaptureTitle, .topSpace = 200}},
    {SELFIE,
     {.title = StringVi::faceCaptureTitle,
      .guide = StringVi::faceCaptureDesc,
      .useTitle = StringVi::verifyTitle,
      .frameHeight = 295}},
};

}

void KycCameraScreenView::awakeFromNib() {
    buttonBack->addAction(UIControl::TouchUpInside, telling(&KycCameraScreenViewDelegate::onKycBackPress));
    buttonCaptureView->addAction(UIControl::TouchUpInside, telling(&KycCameraScreenViewDelegate::onKycCapture));
    // Retaking goes through doRecapture rather than straight to the delegate, as the still may
    // have to go first.
    loadView<CustomButtonView>()->addToParent(*buttonRecapture, String::reCaptureTitle(),
                                              weakly(this, [this] { doRecapture(); }), CustomButtonView::type_3);
}

std::function<void()> KycCameraScreenView::telling(void (KycCameraScreenViewDelegate::*event)()) {
    return weakly(this, [this, event] {
        // The delegate is looked up at each press, since the buttons of awakeFromNib are wired
        // before it is known.
        if (const auto told = delegate.lock()) std::invoke(event, told);
    });
}

void KycCameraScreenView::addToParentView(UIView& parent, const std::weak_ptr<KycCameraScreenViewDelegate>& delegate) {
    this->delegate = delegate;
    parent.addSubview(::shared(this));
    fillSuperview();
}

void KycCameraScreenView::injectCameraType(KycCameraScreenViewCameraType type) {
    cameraType = type;
    // A type without an entry would get a default Look, with an empty title, so a new type needs a
    // row in the table.
    const auto look = looks[type];
    labelNavi->setText(text(look.title));
    labelVisa->setHidden(type != VISA);
    labelGuide->setText(text(look.guide));
    topSpaceConstraint->setConstant(look.topSpace);
    frameHeight->setConstant(look.frameHeight);
    // The title of this button depends on the type, so it is built anew; without clearing, each
    // call would stack another on top.
    clearSubviews(*buttonSubmit);
    loadView<CustomButtonView>()->addToParent(*buttonSubmit, text(look.useTitle),
                                              telling(&KycCameraScreenViewDelegate::onKycPressUse));
    clearStill();
}

// --- The still

void KycCameraScreenView::injectImagePreview(const UIImage& previewImage) {
    const auto still = std::make_shared<UIImageView>(previewImage);
    still->setBackgroundColor(UIColor::black);
    // As the user saw it when it was taken.
    if (cameraType == SELFIE && !ZPay::shared()->isUsingLivenessCheck)
        still->setTransform(QTransform::fromScale(-1, 1));
    availableFrameView->addSubview(still);
    still->fillSuperview();
    // The shutter and the box with the other two buttons take turns; clearStill swaps them back.
    boxActionCapture->setHidden(false);
    buttonCaptureView->setHidden(true);
}

void KycCameraScreenView::clearStill() {
    // Removes whatever is in availableFrameView, so nothing lasting may be placed there.
    clearSubviews(*availableFrameView);
    boxActionCapture->setHidden(true);
    buttonCaptureView->setHidden(false);
}

void KycCameraScreenView::doRecapture() {
    // A selfie under the liveness check keeps its still and buttons here; in the other cases the
    // live picture is back before the delegate hears of it.
    if (cameraType != SELFIE || !ZPay::shared()->isUsingLivenessCheck) clearStill();
    if (const auto told = delegate.lock()) told->onKycRecapture();
}

// --- The live picture

void KycCameraScreenView::addLivePicture(const std::shared_ptr<CALayer>& preview) {
    cameraFullScreenView->layer().addSublayer(preview);
    preview->setFrame(bounds());
}

void KycCameraScreenView::layoutSubviews() {
    // Layers do not follow their view's size by themselves. Every sublayer is taken for a preview
    // here and in showLivePicture, so another kind of layer would be stretched and hidden along
    // with it.
    for (const auto& preview : cameraFullScreenView->layer().sublayers()) preview->setFrame(bounds());
}

void KycCameraScreenView::showLivePicture(bool show) {
    for (const auto& preview : cameraFullScreenView->layer().sublayers()) preview->setHidden(!show);
}

QRectF KycCameraScreenView::captureFrame() const {
    // Given in the coordinates of cameraFullScreenView, where the preview starts at the origin, so
    // it can serve as the frame for KycCamera::takePhoto.
    return availableFrameView->convert(availableFrameView->bounds(), cameraFullScreenView.get());
}
