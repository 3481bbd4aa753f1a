#pragma once

#include "Cores/Networking/AppError.h"
#include "Features/Bases/Identity/KycResultView.h"
#include "Platform/UIKit/UIButton.h"

// The back end has rejected the user.
class KycRejectedView : public KycResultView {
public:
    void showError(const std::optional<AppError>& error); // none leaves the general reason

    void awakeFromNib() override;

private:
    Outlet<UILabel> lblTitleError{this, "lblTitleError"};
    Outlet<UIView> btnSubmit{this, "btnSubmit"};
    Outlet<UIView> btnHome{this, "btnHome"};
    Outlet<UIButton> btnSupport{this, "btnSupport"};
};
