#include "Features/Ticket/XQAPaymentViewModel.h"

#include "Cores/Networking/API/Requests/RequestXQAPaymentBankBiometric.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentBiometric.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Features/Bases/Payment/OrderPayment.h"
#include "Features/Bases/Payment/PaymentRequests.h"

// The four requests begin alike.
template <class Request> static Request requestFor(const Booking& booking, const typename Request::Method& method) {
    return {BaseViewModel::auditGenerate(),
            booking.amount,
            booking.merchantId,
            booking.orderId,
            {booking.bookingId},
            method};
}

RequestXQAPaymentEwallet Booking::walletRequest() const { return requestFor<RequestXQAPaymentEwallet>(*this, {}); }

RequestXQAPaymentBank Booking::bankRequest(const ListSof::BankData& source) const {
    return requestFor<RequestXQAPaymentBank>(*this, {.bank = payingBankOf(source)});
}

void XQAPaymentViewModel::validateTenant(const QString& tenant, Callback<ResponseValidateTenant> callback) {
    ApiService::VALIDATE_TENANT(tenant).request(dataFor(std::move(callback)));
}

void XQAPaymentViewModel::doRequestXQAPaymentEwallet(const RequestXQAPaymentEwallet& request,
                                                     const PaymentReply& reply) {
    sendFirstRequest(ApiService::ZPAY_PAYMENT_EWALLET(request), reply);
}

void XQAPaymentViewModel::doRequestXQAPaymentHDBank(const RequestXQAPaymentBank& request, const PaymentReply& reply) {
    sendFirstRequest(ApiService::ZPAY_PAYMENT_HDBANK(request), reply);
}

void XQAPaymentViewModel::doXQPayWithFaceId(const Booking& booking, const std::optional<ListSof::BankData>& card,
                                            const PaymentReply& reply) {
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        if (card) {
            const auto request = requestFor<RequestXQAPaymentBankBiometric>(booking, {.bank = payingBankOf(*card)});
            return ApiService::BiometricPaymentBank(proof.added(request), proof.requestID);
        }
        const auto request = requestFor<RequestXQAPaymentBiometric>(booking, {});
        return ApiService::BiometricPayment(proof.added(request), proof.requestID);
    });
}
