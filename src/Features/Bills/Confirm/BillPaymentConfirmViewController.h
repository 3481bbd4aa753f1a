#pragma once

#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Payment/PayingViewController.h"
#include "Features/Bases/Sources/SofView.h"
#include "Features/Bills/BillingViewModel.h"
#include "Platform/UIKit/LayoutFile.h"

// Shows what is about to be paid, lets the user choose what pays, and pays. It is opened with a ResponseMyBill, or with
// a TopupProvider that has its pack and its number.
class BillPaymentConfirmViewController : public PayingViewController, public SofCellDelegate {
public:
    void viewDidLoad() override;
    void updateSelectedBank(const std::any& bank) override;
    void onLinkbankState(const Dictionary& data) override;
    void onPressShare(TransactionSucessView&) override {}

private:
    using Topup = BillingViewModel::Topup;

    void showErrorAndFinish(const QString& message);

    // --- What is paid
    QString serviceCode() const;
    bool isTopup() const;
    QString title() const;
    QString purpose() const; // the bill's period, or the kind of top-up
    qint64 amountOrigin() const;
    qint64 useSubBalance() const; // what the bonus wallet can pay of that
    bool isBonus() const { return sofView->switchExtraMoney->isOn(); }
    qint64 amountToPay() const; // what is left for the wallet or the card

    void setV2Nav();
    void showPurchase();
    void updateBalance();

    // --- What pays
    void setupSourceBank();
    void checkSupportBanks(bool withBalance);
    void getSources(bool withBalance);
    void getBalance();
    AmountLimits limits() const;
    void checkIfCanPayment();

    // --- The payment
    void onPressNext();
    bool isWithinMaximum();
    void catchResult(const PaymentOutcome& outcome);
    bool homeLeavesKit() const override { return false; }

    const std::shared_ptr<BillingViewModel> viewModel = std::make_shared<BillingViewModel>();
    const std::shared_ptr<SofView> sofView = loadView<SofView>();
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();
    std::optional<ResponseMyBill> myBill;
    std::optional<Topup> topupProvider;
    std::optional<SofView::Source> selectedBank; // none: the wallet pays
    qint64 subBalance = 0;                       // in the bonus wallet, once that is loaded

    Outlet<UIView> navBox{this, "navBox"};
    Outlet<UIView> bodyView{this, "bodyView"};
    Outlet<UILabel> labelBillTotal{this, "labelBillTotal"};
    Outlet<UILabel> labelMessageBellowTotal{this, "labelMessageBellowTotal"};
    Outlet<UIView> viewProviderBill{this, "viewProviderBill"};
    Outlet<UILabel> labelProviderValue{this, "labelProviderValue"};
    Outlet<UIView> stackTopup{this, "stackTopup"};
    Outlet<UILabel> labelValueTopupPhone{this, "labelValueTopupPhone"};
    Outlet<UILabel> labelValueTopupCarrier{this, "labelValueTopupCarrier"};
    Outlet<UILabel> labelTitleTopupPrice{this, "labelTitleTopupPrice"};
    Outlet<UILabel> labelValueTopupPrice{this, "labelValueTopupPrice"};
    Outlet<UIView> viewSourceBankBox{this, "viewSourceBankBox"};
    Outlet<UILabel> labelVuotHanMuc{this, "labelVuotHanMuc"};
    Outlet<UIView> viewBillTransactionDetail{this, "viewBillTransactionDetail"};
    Outlet<UILabel> labelAmountValue{this, "labelAmountValue"};
    Outlet<UIView> stackExtra{this, "stackExtra"};
    Outlet<UILabel> labelExtraTitle{this, "labelExtraTitle"};
    Outlet<UILabel> labelExtraValue{this, "labelExtraValue"};
    Outlet<UILabel> labelTotalValue{this, "labelTotalValue"};
    Outlet<UIView> boxButtonNext{this, "boxButtonNext"};
};
