#pragma once

#include "Features/Bases/Identity/KycResultView.h"
#include "Platform/UIKit/UIButton.h"

// The user is verified, and may go on to link a bank.
class KycSuccessView : public KycResultView {
public:
    void awakeFromNib() override;

private:
    Outlet<UIView> btnSubmit{this, "btnSubmit"};
    Outlet<UIView> btnHome{this, "btnHome"};
    Outlet<UIButton> btnSupport{this, "btnSupport"};
};
