#pragma once

#include "Cores/Networking/API/Responses/ResponseCardIDDetail.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

// What a top-up and a withdrawal cost with a card.
class CardBenifitCell : public BaseTableViewCell {
public:
    void setData(const std::optional<ResponseCardIDDetail>& card);

private:
    Outlet<UILabel> labelCashIn{this, "labelCashIn"};
    Outlet<UILabel> labelCashInFee{this, "labelCashInFee"};
    Outlet<UILabel> labelCashOutFee{this, "labelCashOutFee"};
};
