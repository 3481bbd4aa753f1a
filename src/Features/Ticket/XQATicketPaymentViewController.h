#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Payment/PayingViewController.h"
#include "Features/Bases/Sources/SofView.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Features/Ticket/TimeToPay.h"
#include "Features/Ticket/XQAPaymentViewModel.h"

// Pays an airline's booking, {"amount", "orderId", "bookingId"}, within the time that the back end gives for it. With
// an unusable dictionary it closes, and its opener hears "isDataInvalid".
class XQATicketPaymentViewController : public PayingViewController, public SofCellDelegate {
public:
    Role role() const override { return Role::TicketPayment; }
    void viewDidLoad() override;
    void onBackPress() override;
    void onModalClose() override;
    void onCloseController(const Dictionary& data) override;
    void handlerError400() override {}
    void handlerTokenExpire() override;

    void updateSelectedBank(const std::any& bank) override;
    void onLinkbankState(const Dictionary& data) override;

private:
    // --- What it shows
    void setupView();
    void updateViewData();
    void updateSources();
    void offerLinking();
    void checkIfCanPayment();
    bool canPay() const;
    void showTimeLeft(qint64 seconds);
    void expire();
    qint64 total() const { return booking.amount + fee.value_or(0); }

    // --- What it loads: the profile, and beside that the others, one after another
    void checkUserProfile();
    void checkIdentity();
    void validateTenant();
    void takeTenant(const ResponseValidateTenant& tenant);
    void getBalance();
    void checkSupportBanks();
    void getListBankSofPayment(Action next);
    void getPaymentFee();

    // --- The payment
    void onPressSubmit();
    void catchXQAResult(const PaymentOutcome& outcome);

    const std::shared_ptr<XQAPaymentViewModel> viewModel = std::make_shared<XQAPaymentViewModel>();
    const std::shared_ptr<WalletViewModel> walletViewModel = std::make_shared<WalletViewModel>();
    Booking booking;
    std::optional<qint64> fee;                     // nothing is paid before it is known
    std::optional<ListSof::BankData> selectedCard; // none: the wallet pays

    const std::shared_ptr<TimeToPay> timeToPay = std::make_shared<TimeToPay>();

    const std::shared_ptr<SofView> sofView = loadView<SofView>();
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();
    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UILabel> labelTimeCountdown{this, "labelTimeCountdown"};
    Outlet<UIView> sofBox{this, "sofBox"};
    Outlet<UILabel> labelMerchantName{this, "labelMerchantName"};
    Outlet<UILabel> labelPaymentAmount{this, "labelPaymentAmount"};
    Outlet<UILabel> labelPaymentFee{this, "labelPaymentFee"};
    Outlet<UILabel> labelPaymentTotal{this, "labelPaymentTotal"};
    Outlet<UILabel> labelPaymentSumTotal{this, "labelPaymentSumTotal"};
    Outlet<UIView> buttonSubmitView{this, "buttonSubmitView"};
};
