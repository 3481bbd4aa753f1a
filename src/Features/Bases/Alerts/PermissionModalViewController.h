#pragma once

#include "Features/Bases/Screens/BaseViewController.h"

// Asks for a device permission, in the kit's own words before the system's.
class PermissionModalViewController : public BaseViewController, public PermissionModalInput {
public:
    void viewDidLoad() override;

private:
    using Answer = void (PermissionModalDelegate::*)();
    void addButton(UIView& box, const QString& title, Answer answer, bool isMain);

    Outlet<UILabel> lblTitle{this, "lblTitle"};
    Outlet<UILabel> lblMessage{this, "lblMessage"};
    Outlet<UIView> deniedButton{this, "deniedButton"};
    Outlet<UIView> approveButton{this, "approveButton"};
};
