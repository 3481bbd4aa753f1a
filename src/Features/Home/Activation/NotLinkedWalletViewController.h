#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Home/Activation/NotLinkWalletViewModel.h"
#include "Platform/UIKit/UIScrollView.h"
#include "Supports/Controls/CustomPageControl.h"

// Welcomes a user whose wallet isn't activated for the host's tenant yet, and activates it. Tells its opener whether
// the user went back instead.
class NotLinkedWalletViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void viewWillAppear() override;
    void onBackPress() override { close(true); }
    void handlerError400() override {} // its one request says itself why it has failed

private:
    void showPage();
    void onPressContinue();
    void answered(bool isDone, const std::optional<AppError>& error);
    void close(bool isBack);

    const std::shared_ptr<NotLinkWalletViewModel> viewModel = std::make_shared<NotLinkWalletViewModel>();
    bool migrateNimbrel = false; // the user's account with the airline becomes the wallet

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UIScrollView> pagerScrollView{this, "pagerScrollView"};
    Outlet<CustomPageControl> pageControl{this, "pageControl"};
    Outlet<UILabel> lblTitle{this, "lblTitle"};
    Outlet<UILabel> lblDescription{this, "lblDescription"};
    Outlet<UILabel> lblTerm{this, "lblTerm"};
    Outlet<UIView> submitButtonView{this, "submitButtonView"};
};
