/*
 * Builds the requests that pay for a booking and sends them for the ticket screen. A Booking
 * produces an order, and the wallet and bank requests each wrap a new one. The first two payment
 * calls take a finished request, while the face payment builds its own, once it is handed the
 * biometric proof.
 */
#include "Features/Ticket/XQAPaymentViewModel.h"

#include "Cores/Networking/API/Requests/RequestXQAPaymentBankBiometric.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentBiometric.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Features/Bases/Payment/OrderPayment.h"
#include "Features/Bases/Payment/PaymentRequests.h"

// The braces fill XQAOrder by position, so the sequence has to follow its fields.
XQAOrder Booking::order() const { return {BaseViewModel::auditGenerate(), amount, merchantId, orderId, {bookingId}}; }

RequestXQAPaymentBank Booking::bankRequest(const ListSof::BankData& source) const {
    return {order(), {.bank = payingBankOf(source)}};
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
    // The builder captures booking and card by reference, so it may only run while the caller's
    // objects still exist.
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        const auto& id = proof.requestID;
        // Both branches make the order only now that there is a proof, and send the proof's
        // request ID beside the body.
        if (!card)
            return ApiService::BiometricPayment(proof.addedAs<RequestXQAPaymentBiometric>(booking.walletRequest()), id);
        return ApiService::BiometricPaymentBank(
            proof.addedAs<RequestXQAPaymentBankBiometric>(booking.bankRequest(*card)), id);
    });
}
