#pragma once

#include "Supports/Router/ViewControllerStateProtocol.h"

// The screen around a source of funds.
class SofCellDelegate {
public:
    virtual ~SofCellDelegate() = default;
    // A ListSof::BankData, an Orvane::ResponseOrvaneExchange, or nothing for the wallet.
    virtual void updateSelectedBank(const std::any& bank) = 0;
    // How a screen ended that was opened to link a bank.
    virtual void onLinkbankState(const ViewControllerStateProtocol::Dictionary& data) = 0;
};
