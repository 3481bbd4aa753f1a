/*
 * Keeps the chosen bank from the tap in the grid until the linking screen opens, across the sheet
 * and the PIN check between them.
 */
#pragma once

#include "Features/Bases/Banks/BankGridView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"

// The partner banks at which an account can be linked, each with its conditions.
class LinkDirectBankSelectViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void onModalSubmit() override;

private:
    void showBanks();
    void showModalIntroAddHDBank(const BankGridView::Bank& bank);

    const std::shared_ptr<LinkBankViewModel> viewModel = std::make_shared<LinkBankViewModel>();
    // Set before the sheet opens and read once its submit has passed the PIN check.
    BankGridView::Bank currentBankSelected;

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<BankGridView> directBankCollection{this, "directBankCollection"};
    Outlet<UIView> emptyView{this, "emptyView"};
};
