#pragma once

#include "Features/Bases/Alerts/DialogViewController.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Platform/UIKit/UIButton.h"

// The kit's standard alert: a card with a picture and up to three buttons. Each closes it and then runs its action.
class AlertV2ViewController : public DialogViewController, public ModalServiceType::alertPopup {
public:
    void viewDidLoad() override;

private:
    void showMessage();
    void addButtons();
    void closeAndRun(Action AlertV2ViewData::*action);
    void handlerReceiveNotification(const QString&) override { closeVC({}); }
    void closeVC(Action callback);

    Outlet<UIButton> closeView{this, "closeView"};
    Outlet<UILabel> topTitleLabel{this, "topTitleLabel"};
    Outlet<UIView> topLineView{this, "topLineView"};
    Outlet<UIImageView> imgAlert{this, "imgAlert"};
    Outlet<UILabel> labelTitleAlert{this, "labelTitleAlert"};
    Outlet<UILabel> labelMessageAlert{this, "labelMessageAlert"};
    Outlet<UIView> buttonLeftOfSubmit{this, "buttonLeftOfSubmit"};
    Outlet<UIView> boxButtonDefault{this, "boxButtonDefault"};
    Outlet<UIView> boxButton3{this, "boxButton3"};
};
