#pragma once

#include "Features/Bases/Payment/PaymentAnswer.h"
#include "Features/Bases/Payment/PaymentSource.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/WalletTransfer/TransferDetailsData.h"

// What is transferred, whoever pays.
using TransferViewModelData = TransferWallet::Order;
TransferViewModelData orderOf(const TransferDetailsData& details, qint64 amount);

// Sends money to another wallet: from a linked bank, or without one from the user's own wallet.
class TransferViewModel : public BaseViewModel {
public:
    // The last one that a bank was to pay; its OTP confirms it.
    std::optional<TransferWallet::RequestZpayTransfer> requestWithBank;

    void goTransfer(const TransferViewModelData& data, const std::optional<PaymentCard>& withBank,
                    const PaymentReply& reply);
    // Sends the amount without the fee.
    void doTransferWithFaceId(const TransferDetailsData& data, const std::optional<PaymentCard>& withBank,
                              const PaymentReply& reply);

private:
    TransferWallet::RequestZpayTransfer noted(const TransferWallet::RequestZpayTransfer& request);
};
