#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// A transaction in the history, with its texts as the back end has written them.
class TransactionHistoryCashinCell : public BaseTableViewCell {
public:
    void injectCellData(const ResponseTransactionDetail& data);

private:
    Outlet<UIImageView> imageIcon{this, "imageIcon"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UILabel> labelTime{this, "labelTime"};
    Outlet<UILabel> labelMoney{this, "labelMoney"};
    Outlet<UILabel> labelSatus{this, "labelSatus"};
};
