/*
 * Declares a screen whose visible parts are tied to its layout by name: each Outlet is given the
 * owning screen and a string equal to the member's own name, so a member and its layout entry have
 * to be renamed together. The wallet view model is held by value and lives exactly as long as the
 * screen.
 */
#pragma once

#include "Features/Account/AccountMenuRow.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"

// The hub of the account: who is signed in and how far they are verified, the rows to the other pages, and the way out.
class AccountViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void viewWillAppear() override;
    void onTapViewHandler(UIView& mView) override;
    void onModalSubmit() override;
    void onCloseController(const Dictionary& data) override;
    // The flag says show while the view takes hidden, hence the negation: true ends in
    // setHidden(false).
    void showMyQR(bool show) override { myQRView->setHidden(!show); }
    // Left empty on purpose of overriding: this screen takes no step of its own here, and the base
    // class's version does not run.
    void handlerError400() override {}

private:
    void setupView();
    void updateData();
    void showKycState();
    void onPressKyc();
    void showModalNeedKyc();
    void confirmExit();

    WalletViewModel viewModel;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIImageView> imageAvatar{this, "imageAvatar"};
    Outlet<UILabel> acronymLabel{this, "acronymLabel"};
    Outlet<UILabel> labelName{this, "labelName"};
    Outlet<UILabel> labelPhone{this, "labelPhone"};
    Outlet<UIImageView> iconStatus{this, "iconStatus"};
    Outlet<UILabel> labelStatus{this, "labelStatus"};
    Outlet<UIView> goKycView{this, "goKycView"};
    Outlet<UIView> myQRView{this, "myQRView"};
    Outlet<UIView> myQRImageView{this, "myQRImageView"};
    Outlet<UIView> viewInfo{this, "viewInfo"};
    Outlet<UIView> viewManageBank{this, "viewManageBank"};
    Outlet<UIView> viewSecurity{this, "viewSecurity"};
    Outlet<UIView> viewSupport{this, "viewSupport"};
    Outlet<AccountMenuRow> languageMenu{this, "languageMenu"};
    Outlet<AccountMenuRow> versionRow{this, "versionRow"};
    Outlet<UIView> logoutMenu{this, "logoutMenu"};
};
