#pragma once

#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIViewController.h"

// The operator's terms and conditions, as its site publishes them.
class TermAndConditionViewController : public UIViewController {
public:
    void viewDidLoad() override;

private:
    void onClosePress();

    Outlet<UILabel> lblTitle{this, "lblTitle"};
    Outlet<UIButton> btnClose{this, "btnClose"};
    Outlet<UIView> webViewContainer{this, "webViewContainer"};
};
