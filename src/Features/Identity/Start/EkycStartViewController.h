#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Identity/KycResultView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Identity/Camera/CameraDeniedView.h"
#include "Features/Identity/Form/KycInformationView.h"
#include "Features/Identity/KycViewModel.h"

// Where an identity check begins and ends. The user chooses a document and photographs it; from then on each answer of
// the back end opens the next step: the selfie, the form, the visa photos, the verdict.
class EkycStartViewController : public BaseViewController,
                                public KycInformationViewDelegate,
                                public CameraDeniedViewDelegate {
public:
    Role role() const override { return Role::IdentityStart; }

    void viewDidLoad() override;
    void onTapViewHandler(UIView& mView) override;
    void onBackPress() override;
    void onCloseController(const Dictionary& data) override;
    void handlerError400() override {} // the failure views say it

    void submitData(const KycInformationData& data) override;
    void onPressRequestCamera(UIView& mView) override;
    void onPressCloseCameraDenied(UIView& mView) override;

private:
    // --- The document
    bool isPassportChosen() const { return !boxPassport->isHidden(); }
    void choosePassport(bool isPassport);
    void openCapture(KycCameraScreenViewCameraType type);
    void takeOverPhotos(const Dictionary& report);
    void layoutTakedImage();
    bool hasAllPhotos() const;
    void onPressSubmit();

    // --- The steps after it
    void catchKycState(const KycSubmitState& state, const std::optional<AppError>& error);
    void addInformationView(const KycInformationData& kycData);
    template <class Result> std::shared_ptr<Result> showResult();
    void closeStep();
    void goHome();
    void retry();
    void linkBank();

    const std::shared_ptr<KycViewModel> viewModel = std::make_shared<KycViewModel>();
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();
    std::optional<UIImage> cacheFront, cacheBack, cachePassport;
    std::weak_ptr<UIView> step; // the form or a result, over the screen

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIView> checkBoxCmnd{this, "checkBoxCmnd"};
    Outlet<UIImageView> radioCmnd{this, "radioCmnd"};
    Outlet<UIView> checkboxHoChieu{this, "checkboxHoChieu"};
    Outlet<UIImageView> radioHoChieu{this, "radioHoChieu"};
    Outlet<UIView> boxCmndFront{this, "boxCmndFront"};
    Outlet<UIImageView> imgCmndFront{this, "imgCmndFront"};
    Outlet<UIImageView> imgTakeCmndFront{this, "imgTakeCmndFront"};
    Outlet<UIView> boxCmndBack{this, "boxCmndBack"};
    Outlet<UIImageView> imgCmndBack{this, "imgCmndBack"};
    Outlet<UIImageView> imgTakeCmndBack{this, "imgTakeCmndBack"};
    Outlet<UIView> boxPassport{this, "boxPassport"};
    Outlet<UIImageView> imgPassport{this, "imgPassport"};
    Outlet<UIImageView> imgTakePassport{this, "imgTakePassport"};
    Outlet<UIView> buttonButtonBox{this, "buttonButtonBox"};
};
