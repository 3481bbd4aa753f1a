#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

class LinkCardSuggestHDBankCellDelegate {
public:
    virtual ~LinkCardSuggestHDBankCellDelegate() = default;
    virtual void onPressSuggestHDBank() = 0;
};

// Suggests a link at the partner bank. No screen shows it.
class LinkCardSuggestHDBankCell : public BaseTableViewCell {
public:
    std::weak_ptr<LinkCardSuggestHDBankCellDelegate> delegate;

    void updateDirectBank(); // from the supported banks, if it is among them

    void awakeFromNib() override;
    void onTapViewHandler(UIView&) override;

private:
    Outlet<UIImageView> bgBank{this, "bgBank"};
    Outlet<UIImageView> bankIconImage{this, "bankIconImage"};
    Outlet<UILabel> lblBankName{this, "lblBankName"};
};
