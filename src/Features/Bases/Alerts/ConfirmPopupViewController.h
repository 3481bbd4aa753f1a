#pragma once

#include "Features/Bases/Alerts/DialogViewController.h"
#include "Features/Bases/Sheets/ModalServiceType.h"

// Asks whether to log out. Consent only runs the handler, which closes the whole kit.
class ConfirmPopupViewController : public DialogViewController, public ModalServiceType::confirmPopup {
public:
    void viewDidLoad() override;

private:
    Outlet<UIView> cancelLogoutButton{this, "cancelLogoutButton"};
    Outlet<UIView> confirmLogoutButton{this, "confirmLogoutButton"};
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UILabel> contentLabel{this, "contentLabel"};
};
