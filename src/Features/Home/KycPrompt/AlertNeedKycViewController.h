#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sheets/ModalServiceType.h"

// Says that the identity has to be checked and what that takes. Its button closes it and runs `onSubmit`.
class AlertNeedKycViewController : public BaseViewController, public ModalServiceType::KycPrompt {
public:
    void viewDidLoad() override;
    void onBackPress() override;
    void handlerReceiveNotification(const QString& payload) override;

private:
    void submit();

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UILabel> labelNumber1{this, "labelNumber1"};
    Outlet<UILabel> labelNumber2{this, "labelNumber2"};
    Outlet<UIView> submitBox{this, "submitBox"};
};
