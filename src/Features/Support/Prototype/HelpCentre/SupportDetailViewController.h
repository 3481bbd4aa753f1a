#pragma once

#include "Features/Bases/Screens/BaseViewController.h"

// A common question, and the way to a request about it.
class SupportDetailViewController : public BaseViewController {
public:
    void viewDidLoad() override;

private:
    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UIView> buttonSubmitView{this, "buttonSubmitView"};
};
