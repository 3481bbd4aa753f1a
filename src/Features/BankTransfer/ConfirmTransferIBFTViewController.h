/*
 * Declares the last screen before a bank transfer is paid. The payment steps come from
 * PayingViewController, while this class supplies the transfer, its total and the reaction to the
 * wallet's balance. The members share transferData, which viewDidLoad fills once, and the view
 * model sends the payment requests.
 */
#pragma once

#include "Features/BankTransfer/TransferBankViewModel.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Payment/PayingViewController.h"
#include "Features/Bases/Sources/SourceLine.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Controls/TapableLabel.h"

// Shows a TransferIBFTData once more and pays it, always from the main wallet. Where that holds too little, it offers a
// top-up.
class ConfirmTransferIBFTViewController : public PayingViewController {
public:
    Role role() const override { return Role::ConfirmTransferIBFT; }
    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    // Left empty, so whatever the base class does at this point doesn't happen on this screen.
    void handlerError400() override {}
    void onPressShare(TransactionSucessView&) override {}

private:
    void showTransfer(const TransferIBFTData& transfer);
    void getBalance();
    void updateBalance();
    void openTopup();
    void followTopup(TransactionStatus status);
    void doTranfer();
    // The fee is paid on top of the amount: 200,000 with a fee of 1,100 needs 201,100 in the
    // wallet. It is 0 until transferData is set, so it mustn't be compared with a balance before
    // then.
    qint64 total() const { return transferData ? transferData->amount + transferData->fee : 0; }

    const std::shared_ptr<TransferBankViewModel> viewModel = std::make_shared<TransferBankViewModel>();
    const std::shared_ptr<CustomButtonView> transferButton = loadView<CustomButtonView>();
    // Empty when the screen was opened without a TransferIBFTData; doTranfer then returns without
    // paying.
    std::optional<TransferIBFTData> transferData;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIImageView> bankIcon{this, "bankIcon"};
    Outlet<UILabel> accountHolderLabel1{this, "accountHolderLabel1"};
    Outlet<UILabel> accountNumberLabel1{this, "accountNumberLabel1"};
    Outlet<UILabel> bankNameLabel{this, "bankNameLabel"};
    Outlet<UILabel> accountHolderLabel2{this, "accountHolderLabel2"};
    Outlet<UILabel> accountNumberLabel2{this, "accountNumberLabel2"};
    Outlet<UILabel> amountLabel{this, "amountLabel"};
    Outlet<UILabel> feeLabel{this, "feeLabel"};
    Outlet<UILabel> noteLabel{this, "noteLabel"};
    Outlet<UILabel> totalLabel{this, "totalLabel"};
    Outlet<SourceLine> paymentMethodBox{this, "paymentMethodBox"};
    Outlet<UIView> selectedView{this, "selectedView"};
    Outlet<TapableLabel> labelChangePaymentType{this, "labelChangePaymentType"};
    Outlet<UIView> transferView{this, "transferView"};
};
