#pragma once

#include "Features/Bases/Sources/SourceChoice.h"
#include "Features/Bases/Sources/SourceLine.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UISwitch.h"
#include "Supports/Controls/TapableLabel.h"

// The source of funds of a payment, with the bonus wallet that may pay a part.
//
//     sofView->showInView(*sofBox);
//     sofView->delegate = shared(this);
//     sofView->updateData(banks, total);
//     sofView->updateView();
class SofView : public BaseUIView, public ViewControllerStateProtocol {
public:
    using Source = SourceChoice::Source;
    using Quote = PointsPrice::Quote;

    const std::shared_ptr<SourceChoice> choice = std::make_shared<SourceChoice>();
    std::weak_ptr<SofCellDelegate>& delegate = choice->delegate;
    std::function<void()>& onTopup = choice->onTopup;
    TypeTransaction& transferType = choice->transactionType;
    std::function<void()> selectedBankCallBack; // the user wants another source, but there is none
    std::function<void()> onSwitchBonus;

    Outlet<UISwitch> switchExtraMoney{this, "switchExtraMoney"};

    void showInView(UIView& view, bool animated = false);

    // Nothing is redrawn before `updateView`, which also proposes a source as long as none is chosen.
    void updateData(const std::optional<QList<Source>>& banks, qint64 needAmount, bool hasSubBalance = false);
    void setSubBalance(bool settingSub, qint64 subBalance, qint64 useSubBalance);
    void updateView();
    void fetchOrvane() { choice->loadPoints(); } // after the data

    void showLinkBank(bool show); // in place of the way to change the source
    void showChangePayment(bool show);
    void showExtraMoney(bool show) { extraMoneyBox->setHidden(!show); }

    void awakeFromNib() override;
    void onCloseController(const Dictionary& data) override { choice->onCloseController(data); }

private:
    void changeSource();

    qint64 subBalance = 0;
    qint64 useSubBalance = 0; // what the bonus wallet would pay of the amount
    bool offersChange = true;

    Outlet<UIView> extraMoneyBox{this, "extraMoneyBox"};
    Outlet<UILabel> labelSwitchUseExtra{this, "labelSwitchUseExtra"};
    Outlet<UIView> linkBankView{this, "linkBankView"};
    Outlet<TapableLabel> labelChangePaymentType{this, "labelChangePaymentType"};
    Outlet<SourceLine> sourceLine{this, "sourceLine"};
};
