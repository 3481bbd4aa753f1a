#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Features/WalletTransfer/RecipientView.h"
#include "Features/WalletTransfer/TransferDetailsData.h"

// Sums a transfer up: recipient, message, amount, fee and total. Its texts are empty until then.
class TransferDetailsCell : public BaseTableViewCell {
public:
    void setupData(const TransferDetailsData& data);

private:
    Outlet<RecipientView> recipientView{this, "recipientView"};
    Outlet<UILabel> lblNote{this, "lblNote"};
    Outlet<UILabel> lblTransferAmount{this, "lblTransferAmount"};
    Outlet<UILabel> lblTransferFee{this, "lblTransferFee"};
    Outlet<UILabel> lblTotalAmount{this, "lblTotalAmount"};
};
