#pragma once

#include "Cores/Networking/API/Requests/Orvane.h"
#include "Features/Bases/Sources/Pickers/SourcePicker.h"

// The picker that ModalServiceType::selectorBankCard opens. It closes before a top-up or the linking of a bank, and has
// a row for the points, with two more keys:
//
//     selectedSubBalance  Orvane::ResponseOrvaneExchange, if the points are the chosen source
//     orvane              the answer about the points, if it has come
class PaymentCardSelectorViewController : public SourcePicker {
public:
    void handlerReceiveNotification(const QString&) override { dismissViewController(); }

private:
    void readInput(const Dictionary& input) override;
    void addFirstRows() override;
    bool isWalletChosen() const override { return !selectedCard && !selectedSubBalance; }
    void openDetour(Route route, const std::any& data) override;
    void topupEnded(TransactionStatus status) override;
    void relay(const Dictionary& report) override { sendToDelegate(report); }

    std::shared_ptr<UITableViewCell> pointsCell();
    void choosePoints();

    std::optional<Orvane::ResponseOrvaneExchange> selectedSubBalance;
    std::any orvane;

    Outlet<UIView> titleView{this, "titleView"};
};
