// With the liveness check switched on, the selfie comes from the component behind the facade's hook.

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Identity/Capture/EKycViewController.h"
#include "Features/Identity/Texts.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/PrivateFile.h"
#include "ZuvelaPay.h"

#include <QDir>

QString EKycViewController::livenessFolder() { return PrivateFile::dataFolder() + "/Liveness"; }

// kycType has to be set before this is asked, as addCameraView does.
bool EKycViewController::usesLiveness() const {
    return kycType == KycCameraScreenViewCameraType::SELFIE && ZPay::shared()->isUsingLivenessCheck;
}

// A run may end without a selfie, or without a network to send it: its page offers another, and the way back.
void EKycViewController::startLiveness() {
    livenessView->setHidden(false);
    loadView<NavigationBarView>()->addToParentView(*naviBox, {.title = String::anh_guong_mat()}, shared(this));
    // One closure serves both the button and the first run, which starts a second after the page
    // is set up.
    const auto run = whileOpen([this] { callLivenessCapture(); });
    loadView<CustomButtonView>()->addToParent(*retakeBox, String::reCaptureTitle(), run);
    DispatchQueue::main().asyncAfter(1, run);
}

void EKycViewController::callLivenessCapture() {
    retakeBox->setHidden(false);
    showLoading(true);
    // Emptied and made anew before each run, so that a picture left by an earlier run can't pass
    // for this one's.
    QDir(livenessFolder()).removeRecursively();
    QDir().mkpath(livenessFolder());
    ZPay::shared().callLivenessFaceDetect(shared(this), whileOpen([this](const std::any& answer) {
                                              // An answer of another type gives a null pointer
                                              // here, not an exception; it then counts as an empty
                                              // result.
                                              const auto* result = std::any_cast<LivenessResult>(&answer);
                                              onLivenessResult(result ? *result : LivenessResult());
                                          }));
}

void EKycViewController::onLivenessResult(const LivenessResult& result) {
    // Stored first: parseLivenessData takes no argument, and is called only a second later.
    viewModel->liveness = result;
    const auto useResult = [this] {
        showLoading(false);
        dataImage = viewModel->parseLivenessData();
        if (dataImage) return doSubmitSelfie();
        // No picture: the sheet follows another second later, after the loading sign is gone.
        DispatchQueue::main().asyncAfter(1, whileOpen([this] { showModalKycUnknowImage(); }));
    };
    DispatchQueue::main().asyncAfter(1, whileOpen(useResult));
}
