#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/NSLayoutConstraint.h"

// Says that the ticket was sent. Its two buttons are the only ways on.
class SupportTicketResultViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void handlerError400() override {}

private:
    void close();
    void goHome();

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UIView> closeView{this, "closeView"};
    Outlet<UIView> homeView{this, "homeView"};
    Outlet<NSLayoutConstraint> topImageConstraintBottom{this, "topImageConstraintBottom"};
};
