#include "Features/WalletTransfer/Confirmation/TransferDetailsCell.h"

#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<TransferDetailsCell> registered;

void TransferDetailsCell::setupData(const TransferDetailsData& data) {
    recipientView->show(data.contact);
    lblNote->setText(data.content);
    lblTransferAmount->setText(money(data.amount));
    lblTransferFee->setText(data.fee < 1 ? String::mien_phi() : money(data.fee));
    lblTotalAmount->setText(money(data.amount + data.fee));
}
