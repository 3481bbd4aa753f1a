#pragma once

#include "Cores/Networking/API/Responses/TypeTransaction.h"
#include "Features/Bases/Sources/PointsPrice.h"
#include "Features/Bases/Sources/SofCellDelegate.h"
#include "Features/Bases/Sources/SourceLine.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UISwitch.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Controls/TapableLabel.h"

// What a payment is paid with: the wallet, a linked bank or card, or the airline's points. It proposes a source, says
// why one can't pay the amount, and lets the user pick another.
//
//     sofView->showInView(*sofBox);
//     sofView->delegate = shared(this);
//     sofView->updateData(banks, total);
//     sofView->updateView();
class SofView : public BaseUIView, public ViewControllerStateProtocol {
public:
    using Source = ListSof::BankData;
    using Quote = PointsPrice::Quote;

    TypeTransaction transferType = TypeTransaction::PAYMENT;
    std::weak_ptr<SofCellDelegate> delegate;
    std::function<void()> selectedBankCallBack;        // the user wants another source, but there is none
    std::function<void()> onTopup;                     // after one from the picker that may have changed the balance
    std::function<void()> onSwitchBonus;

    Outlet<UISwitch> switchExtraMoney{this, "switchExtraMoney"};

    void showInView(UIView& view, bool animated = false);

    // Nothing is redrawn before `updateView`, which also proposes a source as long as none is chosen.
    void updateData(const std::optional<QList<Source>>& banks, qint64 needAmount, bool hasSubBalance = false);
    void setSubBalance(bool settingSub, qint64 subBalance, qint64 useSubBalance);
    void updateView();
    void fetchOrvane(); // asks what the amount costs in points

    void showLinkBank(bool show); // in place of the way to change the source
    void showChangePayment(bool show);
    void showExtraMoney(bool show) { extraMoneyBox->setHidden(!show); }

    void awakeFromNib() override;
    void onCloseController(const Dictionary& data) override;

private:
    bool isWalletChosen() const { return !selectedBank && !selectedSubBalance; }
    void choose(const std::any& source);
    void showBonus();
    void showBank(const Source& bank);
    void showPoints(const Quote& quote);
    void showWallet();
    void changeSource();
    void openPicker();
    void topupEnded(TransactionStatus status);

    qint64 needAmount = 0;
    qint64 subBalance = 0;
    qint64 useSubBalance = 0; // what the bonus wallet would pay of the amount
    bool hasSubBalance = false;
    bool offersChange = true;
    QList<Source> listBank;
    // Without either, the wallet pays.
    std::optional<Source> selectedBank;
    std::optional<Quote> selectedSubBalance;
    std::shared_ptr<PointsPrice> orvane;

    Outlet<UIView> extraMoneyBox{this, "extraMoneyBox"};
    Outlet<UILabel> labelSwitchUseExtra{this, "labelSwitchUseExtra"};
    Outlet<UIView> linkBankView{this, "linkBankView"};
    Outlet<TapableLabel> labelChangePaymentType{this, "labelChangePaymentType"};
    Outlet<SourceLine> sourceLine{this, "sourceLine"};
};
