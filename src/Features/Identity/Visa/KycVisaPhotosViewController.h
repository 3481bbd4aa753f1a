#pragma once

#include "Features/Bases/Views/CustomButtonView.h"
#include "Features/Identity/Camera/KycCameraViewController.h"
#include "Features/Identity/KycViewModel.h"
#include "Platform/UIKit/UICollectionView.h"
#include "Supports/Utilities/GradientView.h"

// Takes up to five photos of a visa and sends them together. The opener hears the verdict under "finish_visa" and
// "finish_visa_error"; without one the screen stays, with its photos.
class KycVisaPhotosViewController : public KycCameraViewController, public UICollectionViewDelegate {
public:
    void viewDidLoad() override;
    void onBackPress() override;

    qsizetype numberOfItems(UICollectionView&) override { return std::min(photos.size() + 1, maxLimitImage); }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& grid, qsizetype item) override;
    std::optional<QSizeF> sizeForItemAt(UICollectionView& grid, qsizetype) override;

    void onKycBackPress() override { showGrid(); }
    void onKycPressUse() override;
    void onPressRequestCamera(UIView& mView) override;
    void onPressCloseCameraDenied(UIView& mView) override;

private:
    struct Photo {
        QString fileName;
        UIImage image;
    };
    static constexpr qsizetype maxLimitImage = 5;

    void setV2Nav();
    void showGrid();
    void takePhoto();
    void removePhoto(qsizetype index);
    void showFullScreen(qsizetype index);
    void doSubmitVisa();
    void visaAnswered(const KycSubmitState& state, const std::optional<AppError>& error);

    const std::shared_ptr<KycViewModel> viewModel = std::make_shared<KycViewModel>();
    const std::shared_ptr<CustomButtonView> submitButton = loadView<CustomButtonView>();
    QList<Photo> photos;

    Outlet<GradientView> headerView{this, "headerView"};
    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UILabel> countPhotoLabel{this, "countPhotoLabel"};
    Outlet<UICollectionView> photoCollection{this, "photoCollection"};
    Outlet<UIView> submitView{this, "submitView"};
    Outlet<UIView> cameraView{this, "cameraView"};
};
