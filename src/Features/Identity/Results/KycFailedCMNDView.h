#pragma once

#include "Cores/Networking/AppError.h"
#include "Features/Bases/Identity/KycResultView.h"
#include "Platform/UIKit/UILabel.h"

// The photos were refused, or the document could not be read from them in time.
class KycFailedCMNDView : public KycResultView {
public:
    void showError(const std::optional<AppError>& error); // without a message, the general one stays

    void awakeFromNib() override;

private:
    Outlet<UILabel> lblTitleError{this, "lblTitleError"};
    Outlet<UIView> btnSubmit{this, "btnSubmit"};
    Outlet<UIView> btnHome{this, "btnHome"};
};
