#pragma once

#include "Features/Bases/Sources/Pickers/SourcePicker.h"

// The picker that a screen presents by itself. It stays open under a top-up or the linking of a bank, says how a top-up
// ended, and always closes before it reports. No screen opens it.
class PaymentCardSelectorTemplate : public SourcePicker {
private:
    void addFirstRows() override;
    void openDetour(Route route, const std::any& data) override;
    void topupEnded(TransactionStatus status) override;
    void relay(const Dictionary& report) override { closeAndTell(report); }

    Outlet<UIView> modalView{this, "modalView"};
    Outlet<UIView> subBalanceView{this, "subBalanceView"};
};
