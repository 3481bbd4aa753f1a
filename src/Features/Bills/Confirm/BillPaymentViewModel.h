#pragma once

#include "Features/Bases/Payment/PaymentSource.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// The requests that pay a bill, airtime or a data pack. Without Face ID they ask for the code that the PIN confirms.
class BillPaymentViewModel : public BaseViewModel {
public:
    using Topup = TopupMobileDataProvider::TopupProvider;

    void payBill(bool withFaceId, const ResponseMyBill& bill, const std::optional<PaymentCard>& card, bool isBonus,
                 const PaymentReply& reply);
    void payBillTopup(bool withFaceId, const Topup& bill, bool isBonus, const PaymentReply& reply);

    // Confirm that code with the PIN that was typed last.
    void payBillVerify(const QString& authCode, const PaymentReply& reply);
    void payBillTopupVerify(const QString& authCode, const PaymentReply& reply);
};
