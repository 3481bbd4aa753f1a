#pragma once

#include "Features/Bases/Banks/BankGridView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/UILabel.h"

// About transfers to banks: the service, its fee, its terms, and the banks that the session knows. No
// screen opens it.
class IBFTInformationServicesViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void viewWillAppear() override;

private:
    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UILabel> introContent{this, "introContent"};
    Outlet<UILabel> introFeeContent{this, "introFeeContent"};
    Outlet<UILabel> introTermContent{this, "introTermContent"};
    Outlet<UILabel> introNoteContent{this, "introNoteContent"};
    Outlet<BankGridView> supportBankCollectionView{this, "supportBankCollectionView"};
};
