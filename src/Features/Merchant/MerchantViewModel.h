#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Features/Bases/Sources/MerchantSofLoader.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// An order that the host app created, and what pays it.
struct MerchantOrder {
    MerchantPayment::RequestPaymentWithEwallet walletRequest;
    std::optional<ListSof::BankData> bank; // none: the wallet

    MerchantPayment::RequestPaymentWithBank bankRequest() const;
};

// The payment of such an order.
class MerchantViewModel : public BaseViewModel, public MerchantSofLoader {
public:
    // The user's linked banks and cards, those that can pay the amount first.
    void getListSof(const QString& tenant, const QString& amount, MerchantSofLoader::Callback callback) override;

    void doRequestMerchantPaymentWithEwallet(const MerchantOrder& order, const PaymentReply& reply);
    void doRequestMerchantPaymentWithBank(const MerchantOrder& order, const PaymentReply& reply);
    // Under a new audit number, and without the order's note.
    void doMerchantPayWithFaceId(MerchantOrder order, const PaymentReply& reply);
};
