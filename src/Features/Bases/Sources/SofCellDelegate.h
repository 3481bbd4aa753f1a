#pragma once

#include "Supports/Extensions/Dictionary+Value.h"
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

// A choice as it travels between screens.
template <class T> std::any anyOf(const std::optional<T>& choice) { return choice ? std::any(*choice) : std::any(); }
