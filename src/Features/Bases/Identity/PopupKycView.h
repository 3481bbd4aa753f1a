#pragma once

#include "Features/Bases/Identity/KycCameraScreenViewCameraType.h"
#include "Features/Bases/Sheets/ModalChild.h"
#include "Platform/UIKit/UIView.h"

// Asks in a bottom sheet which document an identity check starts with.
class PopupKycView : public UIView, public ModalChild {
public:
    static constexpr double height = 230;

    std::function<void(KycCameraScreenViewCameraType)> onPressKycType; // told when the sheet is gone

    void awakeFromNib() override;
    void onTapViewHandler(UIView& mView);

private:
    Outlet<UIView> idCardView{this, "idCardView"};
    Outlet<UIView> passportView{this, "passportView"};
};
