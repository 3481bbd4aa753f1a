#pragma once

#include "Features/TopupWithdraw/FundsViewController.h"
#include "Features/TopupWithdraw/WithdrawViewModel.h"

// Withdraws from the wallet to a linked bank. Opened with a ConfirmTransactionData, it shows only the sheet for that.
class WithdrawViewController : public FundsViewController {
public:
    WithdrawViewController() : FundsViewController(TypeTransaction::WITHDRAW) {}

    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void onConfirmWithPressBack(ConfirmTransactionView& mView) override;
    void onConfirmWithPressWithdraw(ConfirmTransactionView& mView, const ListSof::BankData& bank) override;

private:
    bool homeLeavesKit() const override { return false; }
    std::optional<ConfirmTransactionData> givenOrder() const { return inputAs<ConfirmTransactionData>(); }

    const std::shared_ptr<WithdrawViewModel> viewModel = std::make_shared<WithdrawViewModel>();
};
