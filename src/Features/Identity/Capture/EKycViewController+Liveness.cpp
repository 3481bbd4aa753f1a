// With the liveness check switched on, the selfie comes from the component behind the facade's hook.

#include "Features/Identity/Capture/EKycViewController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/PrivateFile.h"
#include "ZuvelaPay.h"

#include <QDir>

QString EKycViewController::livenessFolder() { return PrivateFile::dataFolder() + "/Liveness"; }

bool EKycViewController::usesLiveness() const {
    return kycType == KycCameraScreenViewCameraType::SELFIE && ZPay::shared()->isUsingLivenessCheck;
}

void EKycViewController::startLiveness() {
    view()->setBackgroundColor(UIColor::white);
    DispatchQueue::main().asyncAfter(1, whileOpen([this] { callLivenessCapture(); }));
}

void EKycViewController::callLivenessCapture() {
    showLoading(true);
    QDir(livenessFolder()).removeRecursively();
    QDir().mkpath(livenessFolder());
    ZPay::shared().callLivenessFaceDetect(shared(this), whileOpen([this](const std::any& answer) {
                                              const auto* result = std::any_cast<LivenessResult>(&answer);
                                              onLivenessResult(result ? *result : LivenessResult());
                                          }));
}

void EKycViewController::onLivenessResult(const LivenessResult& result) {
    viewModel->liveness = result;
    const auto useResult = [this] {
        showLoading(false);
        dataImage = viewModel->parseLivenessData();
        if (dataImage) return doSubmitSelfie();
        DispatchQueue::main().asyncAfter(1, whileOpen([this] { showModalKycUnknowImage(); }));
    };
    DispatchQueue::main().asyncAfter(1, whileOpen(useResult));
}
