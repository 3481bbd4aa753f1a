/*
 * Declares a reusable row whose owner supplies the data through setupData and the reactions
 * through two callbacks.
 */
#pragma once

#include "Cores/Networking/API/Requests/TransferIBFT.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// A saved beneficiary, to pick or to delete.
class BeneficiaryDirectoryCell : public BaseTableViewCell {
public:
    void setupData(const TransferIBFT::BeneficiaryBank& beneficiary);

    // Both callbacks must be set anew whenever the cell is reused, or a tap would act on the
    // earlier beneficiary.
    std::function<void()> beneficiarySelected;
    std::function<void()> removeBeneficiary;

    void awakeFromNib() override;
    void onTapViewHandler(UIView& view) override;

private:
    Outlet<UIView> bankView{this, "bankView"};
    Outlet<UIImageView> bankIcon{this, "bankIcon"};
    Outlet<UILabel> nameBeneficiary{this, "nameBeneficiary"};
    Outlet<UILabel> bankMask{this, "bankMask"};
    Outlet<UIView> removeView{this, "removeView"};
};
