#pragma once

#include "Features/Bases/Sources/Pickers/SourcePicker.h"

// The picker that ModalServiceType::selectorBankCard opens. It closes before a top-up or the linking of a bank, and has
// a row for the points.
class PaymentCardSelectorViewController : public SourcePicker {
public:
    void handlerReceiveNotification(const QString&) override { dismissViewController(); }

private:
    void addFirstRows() override;
    void openDetour(Route route, const std::any& data) override;
    void topupEnded(TransactionStatus status) override;
    void relay(const Dictionary& report) override { sendToDelegate(report); }

    std::shared_ptr<UITableViewCell> pointsCell();

    Outlet<UIView> titleView{this, "titleView"};
};
