#pragma once

#include "Features/Bases/Amounts/TransferAmountCell.h"
#include "Features/Bases/Amounts/WalletBalanceCell.h"
#include "Features/Bases/Payment/PayingViewController.h"
#include "Features/TopupWithdraw/ConfirmTransactionView.h"

// What the top-up and the withdrawal screen share: the balance, an amount to enter, its fee, and the sheet on which the
// user confirms it.
class FundsViewController : public PayingViewController, public ConfirmTransactionDelegate {
public:
    void onConfirmWithPressBack(ConfirmTransactionView&) override { removeSheet(); }
    void handlerError400() override {} // each request shows its own failure

protected:
    explicit FundsViewController(TypeTransaction type) : type(type) {}

    void showHeader(const QString& title);
    void showAmountEntry(qint64 firstAmount);
    void showSheet(const ConfirmTransactionData& data);
    void removeSheet();

    ConfirmTransactionData order; // as the sheet shows it

private:
    void loadBalance();
    void showBalance(std::optional<qint64> newBalance);
    void setAmount(qint64 newAmount);
    void askForFee();
    void leaveAfterMaintenance() override { goHome(); }
    bool isWithdrawal() const { return type == TypeTransaction::WITHDRAW; }

    const TypeTransaction type;
    const AmountLimits limits = AmountLimits::of(std::nullopt, type); // the sheet applies the bank's own
    qint64 amount = 0;
    std::optional<qint64> balance;
    std::weak_ptr<ConfirmTransactionView> sheet;
    const std::shared_ptr<BaseViewModel> model = std::make_shared<BaseViewModel>();
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<WalletBalanceCell> balanceCell{this, "balanceCell"};
    Outlet<TransferAmountCell> amountCell{this, "amountCell"};
    Outlet<UIView> buttonView{this, "buttonView"};
};
