#pragma once

#include <any>

// The four things that a user does with money. The data goes to the screen that opens.
class WalletActionDelegate {
public:
    virtual ~WalletActionDelegate() = default;
    virtual void showTransferVC(const std::any& data) = 0;
    virtual void showCashInVC(const std::any& data) = 0;
    virtual void showCashOutVC(const std::any& data) = 0;
    virtual void showQRPaymentVC(const std::any& data) = 0;
};
