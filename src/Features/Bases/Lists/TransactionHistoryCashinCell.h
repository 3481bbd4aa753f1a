/*
 * Declares a transaction's row and the interface through which it tells its owner of a tap. The
 * owner sets the delegate and fills the row with injectCellData; a tap then goes from
 * onTapViewHandler to onPressCell, which hands the kept transaction to showHistoryDetail.
 */
#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

class TransactionHistoryCashinCellDelegate {
public:
    virtual ~TransactionHistoryCashinCellDelegate() = default;
    virtual void showHistoryDetail(const ResponseTransactionDetail& hisData) = 0;
};

// A transaction in the history or on the home, with its texts as the back end has written them.
class TransactionHistoryCashinCell : public BaseTableViewCell {
public:
    void injectCellData(const ResponseTransactionDetail& data);

    // Weak, so that a row doesn't keep its owner alive.
    std::weak_ptr<TransactionHistoryCashinCellDelegate> delegate;

    void awakeFromNib() override;
    void onTapViewHandler(UIView&) override { onPressCell(); }

private:
    void onPressCell();

    // Empty until the first injectCellData; filling the row again replaces it.
    std::optional<ResponseTransactionDetail> data;

    Outlet<UIImageView> imageIcon{this, "imageIcon"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UILabel> labelTime{this, "labelTime"};
    Outlet<UILabel> labelMoney{this, "labelMoney"};
    Outlet<UILabel> labelSatus{this, "labelSatus"};
};
