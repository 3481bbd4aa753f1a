#pragma once

#include "Features/Identity/Camera/KycCameraViewController.h"
#include "Features/Identity/KycViewModel.h"

// Takes the one picture that it is opened with the `KycCameraScreenViewCameraType` of. A document goes back to the
// opener, under "finish_cmnd" or "finish_passport". A selfie is sent from here; the opener then hears what was read
// from the document, or why not, under "finish_selfie", or a verdict under "finish_visa".
class EKycViewController : public KycCameraViewController {
public:
    static QString livenessFolder(); // where the liveness component leaves its pictures

    void viewDidLoad() override;
    void onBackPress() override;
    void onCloseController(const Dictionary& data) override;
    void onModalSubmit() override;

    void onKycBackPress() override;
    void onKycPressUse() override;
    void onPressRequestCamera(UIView&) override { openAppSetting(); }
    void onPressCloseCameraDenied(UIView& mView) override;
    void onLivenessResult(const LivenessResult& result);

private:
    void addCameraView();
    void finish(const Dictionary& report);

    void doSubmitSelfie();
    void showModalMissingSelfie();
    void getKycStatus();
    void catchKycState(const KycSubmitState& state, const std::optional<AppError>& error);
    void waitForExtraction();
    void selfieFailed(const std::optional<AppError>& error);

    bool usesLiveness() const;
    void startLiveness();
    void callLivenessCapture();

    const std::shared_ptr<KycViewModel> viewModel = std::make_shared<KycViewModel>();
    KycCameraScreenViewCameraType kycType = KycCameraScreenViewCameraType::CMND_FRONT;
    int callStatusTime = 5; // status queries that may still follow a wait

    Outlet<UIView> livenessView{this, "livenessView"};
    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIView> retakeBox{this, "retakeBox"};
};
