/*
 * Draws a saved beneficiary and sends a tap on the bank area or the remove area to the callback
 * set for the row.
 */
#include "Features/BankTransfer/BeneficiaryDirectoryCell.h"

#include "Supports/Extensions/UIImageView+LoadUrl.h"

static const Registered<BeneficiaryDirectoryCell> registered;

void BeneficiaryDirectoryCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    registerTapGesture(*bankView);
    registerTapGesture(*removeView);
}

void BeneficiaryDirectoryCell::setupData(const TransferIBFT::BeneficiaryBank& beneficiary) {
    // Clears the icon of the cell's previous row while the new one loads.
    bankIcon->setImage(std::nullopt);
    loadUrl(*bankIcon, beneficiary.bankIcon());
    nameBeneficiary->setText(beneficiary.name);
    bankMask->setText("****" + beneficiary.last4Digits());
}

void BeneficiaryDirectoryCell::onTapViewHandler(UIView& view) {
    // An unset callback makes the tap do nothing.
    if (const auto action = &view == removeView.get() ? removeBeneficiary : beneficiarySelected) action();
}
