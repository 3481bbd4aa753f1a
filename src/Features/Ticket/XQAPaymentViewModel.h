#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/ResponseValidateTenant.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// What is paid for. The amount is without the fee, which the back end adds.
struct Booking {
    qint64 amount = 0;
    QString orderId;
    QString bookingId;
    QString merchantId; // known once the tenant is validated

    // Each under a new audit number.
    RequestXQAPaymentEwallet walletRequest() const { return {order()}; }
    RequestXQAPaymentBank bankRequest(const ListSof::BankData& source) const;

private:
    XQAOrder order() const;
};

// The payment of an airline's booking.
class XQAPaymentViewModel : public BaseViewModel {
public:
    // Tells the merchant, and the seconds that are left to pay.
    void validateTenant(const QString& tenant, Callback<ResponseValidateTenant> callback);

    void doRequestXQAPaymentEwallet(const RequestXQAPaymentEwallet& request, const PaymentReply& reply);
    void doRequestXQAPaymentHDBank(const RequestXQAPaymentBank& request, const PaymentReply& reply);
    // Without a card, the wallet pays.
    void doXQPayWithFaceId(const Booking& booking, const std::optional<ListSof::BankData>& card,
                           const PaymentReply& reply);
};
