#pragma once

#include "Features/Bases/Sources/MerchantSofLoader.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// The payment of an order that the host app created.
class MerchantViewModel : public BaseViewModel, public MerchantSofLoader {
public:
    // The user's linked banks and cards, those that can pay the amount first.
    void getListSof(const QString& tenant, const QString& amount, MerchantSofLoader::Callback callback) override;

    using WalletRequest = MerchantPayment::RequestPaymentWithEwallet;
    using BankRequest = MerchantPayment::RequestPaymentWithBank;

    void doRequestMerchantPaymentWithEwallet(const WalletRequest& request, const PaymentReply& reply);
    void doRequestMerchantPaymentWithBank(const BankRequest& request, const PaymentReply& reply);
    // The bank's order if there is one, else the wallet's: under a new audit number, and without its note.
    void doMerchantPayWithFaceId(const std::optional<BankRequest>& dataWithBank,
                                 const std::optional<WalletRequest>& data, const PaymentReply& reply);
};
