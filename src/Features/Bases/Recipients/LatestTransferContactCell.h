#pragma once

#include "Features/Bases/Views/BaseCollectionViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"
#include "Supports/Stores/LastestTransferModel.h"

// One of the latest recipients: a name under the logo of their bank, or under a head for a wallet.
class LatestTransferContactCell : public BaseCollectionViewCell {
public:
    void setupData(const LastestTransferModel& transfer);

private:
    Outlet<UILabel> lblUserName{this, "lblUserName"};
    Outlet<UIImageView> imvUser{this, "imvUser"};
};
