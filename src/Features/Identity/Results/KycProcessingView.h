/*
 * Declares the result view for a check still under review, with a home and a support button.
 */
#pragma once

#include "Features/Bases/Identity/KycResultView.h"
#include "Platform/UIKit/UIButton.h"

// The identity check is under review.
class KycProcessingView : public KycResultView {
public:
    void awakeFromNib() override;

private:
    Outlet<UIView> btnSubmit{this, "btnSubmit"};
    Outlet<UIButton> btnSupport{this, "btnSupport"};
};
