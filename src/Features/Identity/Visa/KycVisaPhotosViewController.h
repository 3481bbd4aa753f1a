#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Photos/PhotoGridView.h"
#include "Features/Identity/Camera/KycCameraViewController.h"
#include "Features/Identity/KycViewModel.h"
#include "Supports/Controls/GradientView.h"

// Takes up to five photos of a visa and sends them together. The opener hears the verdict under "finish_visa" and
// "finish_visa_error"; without one the screen stays, with its photos.
class KycVisaPhotosViewController : public KycCameraViewController {
public:
    void viewDidLoad() override;
    void onBackPress() override;

    void onKycBackPress() override { showGrid(); }
    void onKycPressUse() override;
    void onPressRequestCamera(UIView& mView) override;
    void onPressCloseCameraDenied(UIView& mView) override;

private:
    void setV2Nav();
    void showGrid();
    void takePhoto();
    void showFullScreen(qsizetype index);
    void doSubmitVisa();
    void visaAnswered(const KycSubmitState& state, const std::optional<AppError>& error);

    const std::shared_ptr<KycViewModel> viewModel = std::make_shared<KycViewModel>();
    const std::shared_ptr<CustomButtonView> submitButton = loadView<CustomButtonView>();

    Outlet<GradientView> headerView{this, "headerView"};
    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<PhotoGridView> photoGrid{this, "photoGrid"};
    Outlet<UIView> submitView{this, "submitView"};
    Outlet<UIView> cameraView{this, "cameraView"};
};
