#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Features/WalletTransfer/RecipientView.h"
#include "Platform/UIKit/UIImageView.h"

// One contact, with the wallet's icon if it has one.
class ContactCell : public BaseTableViewCell {
public:
    static constexpr double height = 72;

    void setupData(const ResponseGetContact& contact);

    void awakeFromNib() override;

private:
    Outlet<RecipientView> recipientView{this, "recipientView"};
    Outlet<UIImageView> imvMember{this, "imvMember"};
};
