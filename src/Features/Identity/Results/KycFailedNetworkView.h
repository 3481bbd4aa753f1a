#pragma once

#include "Features/Bases/Identity/KycResultView.h"

// The data was sent, and no verdict came.
class KycFailedNetworkView : public KycResultView {
public:
    void awakeFromNib() override;

private:
    Outlet<UIView> btnSubmit{this, "btnSubmit"};
};
