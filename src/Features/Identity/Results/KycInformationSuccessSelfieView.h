#pragma once

#include "Features/Bases/Identity/KycResultView.h"

// The data was accepted; the selfie comes next. No screen shows it.
class KycInformationSuccessSelfieView : public KycResultView {
public:
    void awakeFromNib() override;

private:
    Outlet<UIView> btnSubmit{this, "btnSubmit"};
    Outlet<UIView> btnHome{this, "btnHome"};
};
