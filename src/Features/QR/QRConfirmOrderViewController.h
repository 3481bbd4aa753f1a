/*
 * Holds the state of one payment: the order and the source chosen for it. The class is both the
 * paying screen and the delegate of the list of sources, whose choices arrive in
 * updateSelectedBank(). The amounts, the button and the payment are worked out from these fields,
 * so a new source should be set through that method, which refreshes what depends on it.
 */
#pragma once

#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Payment/PayingViewController.h"
#include "Features/Bases/Sources/SofView.h"
#include "Features/QR/QRViewModel.h"
#include "Platform/UIKit/LayoutFile.h"

// Shows a checked ResponseQrCodeParse once more, and pays it from the wallet, from a bank or with points.
class QRConfirmOrderViewController : public PayingViewController, public SofCellDelegate {
public:
    void viewDidLoad() override;
    void leaveAfterMaintenance() override { popToHome(); }
    void onPressShare(TransactionSucessView&) override {}

    void updateSelectedBank(const std::any& bank) override;
    void onLinkbankState(const Dictionary& data) override;

private:
    void showOrder();
    void showAmounts();
    void showErrorAndFinish();

    // --- The source of funds. The loads run in a row.
    void showSources();
    // Starts the row. onPressNext() also hands it to isBalanceKnown().
    void getBalance();
    void checkSupportBanks();
    // Last of the row, and called on its own after a bank has been linked.
    void getListBankSofPayment();
    // An empty balance means unknown, not 0.
    void checkIfCanPayment(std::optional<qint64> balance);
    // Worked out at each call, because it depends on the bank chosen at that moment.
    AmountLimits limits() const { return AmountLimits::of(selectedCard, TypeTransaction::PAYMENT); }

    // --- The payment
    void onPressNext();
    // Shows its own alert when the answer is false, so the caller only has to stop.
    bool isWithinLimit();
    void catchXQAResult(const PaymentOutcome& outcome);

    const std::shared_ptr<QRViewModel> viewModel = std::make_shared<QRViewModel>();
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();
    const std::shared_ptr<SofView> sofView = loadView<SofView>();
    // Set in viewDidLoad() before the first load starts; the totals, the merchant's ID and the
    // requests are read from it.
    QRViewModel::Code qrParseResponse; // of no type without data
    // Without either, the wallet pays.
    std::optional<ListSof::BankData> selectedCard;
    // Never set together with selectedCard. While it is set, prices are in points and the button
    // needs neither the balance nor the limits.
    std::optional<QRViewModel::Quote> selectedSubBalance;

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UILabel> merchantNameLabel{this, "merchantNameLabel"};
    Outlet<UIView> sofBox{this, "sofBox"};
    Outlet<UILabel> amountBeforeDiscountTitle{this, "amountBeforeDiscountTitle"};
    Outlet<UILabel> amountBeforeDiscountLabel{this, "amountBeforeDiscountLabel"};
    Outlet<UIView> feeBox{this, "feeBox"};
    Outlet<UILabel> feeLabel{this, "feeLabel"};
    Outlet<UIView> boxGateDate{this, "boxGateDate"};
    Outlet<UILabel> gateDateLabel{this, "gateDateLabel"};
    Outlet<UIView> orvaneSupplierBox{this, "orvaneSupplierBox"};
    Outlet<UILabel> totalLeftTitle{this, "totalLeftTitle"};
    Outlet<UILabel> totalLabel{this, "totalLabel"};
    Outlet<UILabel> amountAfterDiscountLabel{this, "amountAfterDiscountLabel"};
    Outlet<UIView> boxButtonNext{this, "boxButtonNext"};
};
