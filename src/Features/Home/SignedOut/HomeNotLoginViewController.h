#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// The home of a user who isn't signed in. It looks whether the phone number has an account; signing in or up is the
// host's to do.
class HomeNotLoginViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void onBackPress() override { dismissViewController(false); }
    void handlerError400() override {} // its one request says itself why it has failed

private:
    void checkAccount();
    void showNavigationBar();
    void configIfSignIn();

    const std::shared_ptr<BaseViewModel> viewModel = std::make_shared<BaseViewModel>();
    std::shared_ptr<NavigationBarView> naviView;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIView> shadownUnderNaviBox{this, "shadownUnderNaviBox"};
    Outlet<UIView> bodyView{this, "bodyView"};
    Outlet<UIView> walletView{this, "walletView"};
    Outlet<UIView> notLoginView{this, "notLoginView"};
};
