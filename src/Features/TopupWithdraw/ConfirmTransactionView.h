/*
 * Declares a confirmation view and the interface by which it talks to the screen that it covers.
 * The screen hands over itself and the transaction's data, and hears of a press on back, of a
 * submit with the chosen bank, and of how linking a bank ended. Loading, sums and choice stay
 * inside the view.
 */
#pragma once

#include "Balances.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Sources/SofCell.h"
#include "Features/Bases/Toasts/ToastLoadingView.h"
#include "Features/Bases/Topup/ConfirmTransactionData.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Features/Bases/Views/SharedView.h"
#include "Features/TopupWithdraw/FundsViewModel.h"
#include "Platform/UIKit/UIButton.h"

// Needed here because the delegate's methods take the view by reference before it is defined.
class ConfirmTransactionView;

class ConfirmTransactionDelegate {
public:
    virtual ~ConfirmTransactionDelegate() = default;

    virtual void onConfirmWithPressBack(ConfirmTransactionView& mView) = 0;
    // The bank refers to the view's own selection, so copy it if it must outlast the call or a new
    // choice.
    virtual void onConfirmWithPressWithdraw(ConfirmTransactionView& mView,
                                            const ListSof::BankData& bank) = 0; // or top up
    // How a screen ended that was opened to link a bank.
    virtual void onLinkBankState(const ViewControllerStateProtocol::Dictionary& /* data */) {}
};

// Covers a top-up or withdrawal screen with amount, fee and total, and lets the user choose the bank. It pays nothing,
// and never takes itself down.
class ConfirmTransactionView : public SharedView<ConfirmTransactionView, BaseUIView>, public SofCellDelegate {
public:
    // Starts loading at once, so the data has to be complete by then.
    void addToParentView(UIView& parent, std::weak_ptr<ConfirmTransactionDelegate> delegate,
                         const ConfirmTransactionData& data);

    void awakeFromNib() override;
    void updateSelectedBank(const std::any& bank) override;
    void onLinkbankState(const ViewControllerStateProtocol::Dictionary& report) override;

private:
    void showSums();
    void checkSupportBanks();
    void getSof();
    void showSources(const FundsViewModel::Sources& sources);
    void select(const std::optional<ListSof::BankData>& bank);
    void showLoading(bool show);
    void backPress();
    void submitPress();

    // Limits, balance and the request for sources all go by this sum, not by the bare amount.
    qint64 totalAmount() const { return data.amount + data.fee; }
    // An unknown balance is replaced by the total, which is not less than itself, so only a known
    // balance can be short: 101,000 held against 102,000. A top-up is never short.
    bool isShort() const { return isWithdrawal() && heldBalance().value_or(totalAmount()) < totalAmount(); }
    bool isWithdrawal() const { return data.transactionType == TypeTransaction::WITHDRAW; }

    // Weak, so the view doesn't keep its screen alive. Once the screen is gone, the buttons do
    // nothing.
    std::weak_ptr<ConfirmTransactionDelegate> delegate;
    ConfirmTransactionData data;
    // Empty until the cell reports a bank, and again after each reload. A submit then does
    // nothing.
    std::optional<ListSof::BankData> selectedCard;
    const std::shared_ptr<FundsViewModel> viewModel = std::make_shared<FundsViewModel>();
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();
    const std::shared_ptr<ToastLoadingView> cover = loadView<ToastLoadingView>();

    Outlet<UIButton> imvBack{this, "imvBack"};
    Outlet<UILabel> lblTitle{this, "lblTitle"};
    Outlet<SofCell> sofCell{this, "sofCell"};
    Outlet<UIView> noSourceView{this, "noSourceView"};
    Outlet<UIView> bankRow{this, "bankRow"};
    Outlet<UILabel> lblBankTargetTitle{this, "lblBankTargetTitle"};
    Outlet<UILabel> lblBankName{this, "lblBankName"};
    Outlet<UILabel> lblAmount{this, "lblAmount"};
    Outlet<UILabel> lblFee{this, "lblFee"};
    Outlet<UILabel> lblTotal{this, "lblTotal"};
    Outlet<UILabel> lblShort{this, "lblShort"};
    Outlet<UIView> submitButtonView{this, "submitButtonView"};
};
