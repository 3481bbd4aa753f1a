/*
 * Declares the page that shows a user's verified data. The view model fetches the profile when the
 * session has none, and showData() spreads it over the labels.
 */
#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/UIKit/UILabel.h"

// The user's verified data, only to read.
class AccountInformationViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    // Unlike the account page, this one doesn't ask which modal was submitted: each submit starts
    // the KYC flow.
    void onModalSubmit() override { showFlowKyc(); }

private:
    void showData(const ResponseProfile& profile);

    BaseViewModel viewModel;

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UILabel> tfFullName{this, "tfFullName"};
    Outlet<UILabel> tfBirthday{this, "tfBirthday"};
    Outlet<UILabel> tfUserID{this, "tfUserID"};
    Outlet<UILabel> tfIDIssuanceDate{this, "tfIDIssuanceDate"};
    Outlet<UILabel> labelIDIssuancePlace{this, "labelIDIssuancePlace"};
    Outlet<UILabel> tfEmail{this, "tfEmail"};
    Outlet<UILabel> tfPhone{this, "tfPhone"};
};
