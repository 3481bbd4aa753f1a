/*
 * Declares the bank row and the interface that hears of its taps. The owner sets the delegate and
 * calls setData for each bank.
 */
#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

class AddLinkCardFoundSearchBankCellDelegate {
public:
    virtual ~AddLinkCardFoundSearchBankCellDelegate() = default;
    // The bank is a copy that lives only for this call, so keep a copy of it to use it later.
    virtual void onPressFoundBankAddBank(const ResponseSupportBankList::BankData& bank) = 0;
};

// A bank that a search has found. One under maintenance is dimmed and takes no touches.
class AddLinkCardFoundSearchBankCell : public BaseTableViewCell {
public:
    static constexpr double height = 56;

    std::weak_ptr<AddLinkCardFoundSearchBankCellDelegate> delegate;

    void setData(const ResponseSupportBankList::BankData& bank, bool showUnderline = true);

    void awakeFromNib() override;
    void prepareForReuse() override;

private:
    void setEnable(bool isEnable);

    // Empty until setData and again after prepareForReuse; taps are ignored while it is.
    std::optional<ResponseSupportBankList::BankData> cellData;

    Outlet<UIImageView> imageBank{this, "imageBank"};
    Outlet<UILabel> labelBankName{this, "labelBankName"};
    Outlet<UILabel> labelMaintance{this, "labelMaintance"};
    Outlet<UIView> viewUnderline{this, "viewUnderline"};
};
