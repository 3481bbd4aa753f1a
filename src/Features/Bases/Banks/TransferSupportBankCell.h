#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "Platform/UIKit/UICollectionViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// A bank in a grid of banks. One that isn't active is dimmed and takes no touches.
class TransferSupportBankCell : public UICollectionViewCell {
public:
    static constexpr double height = 90;

    // Without the check, dimming and touches stay as they are.
    void setData(const ResponseSupportBankList::BankData& bank, bool checkActive = true);
    void doTapAnimation();

private:
    bool isActive = true;

    Outlet<UIImageView> iconBank{this, "iconBank"};
    Outlet<UILabel> bankName{this, "bankName"};
    Outlet<UIView> container{this, "container"};
};
