/*
 * Sends the payments of bills and of top-ups, which differ only in their endpoints and request
 * types. With Face ID one request carries the proof; otherwise a first request goes out, and a
 * second one sends the authorisation code together with the PIN's proof.
 */
#include "Features/Bases/Payment/BillRequests.h"
#include "Features/Bases/Payment/PaymentRequests.h"
#include "Features/Bills/BillingViewModel.h"

namespace {

// `endpoint` is called with the request alone or with the proven request and its ID, so whatever
// is passed must accept both forms.
void pay(bool withFaceId, const auto& endpoint, const auto& request, const PaymentReply& reply) {
    if (!withFaceId) return sendFirstRequest(endpoint(request), reply);
    sendWithFaceId(reply, [&](const BiometricProof& proof) { return endpoint(proof.added(request), proof.requestID); });
}

// Body and error are read together as the PIN step's answer, so a failure reaches `reply` in the
// same form as a success.
void verify(const ApiService& request, const PaymentReply& reply) {
    request.requestRawBody(
        [reply](const auto& body, const auto& error) { reply(readPaymentAnswer(PaymentStep::Pin, body, error)); });
}

}

void BillingViewModel::payBill(bool withFaceId, const ResponseMyBill& bill, const std::optional<PaymentCard>& card,
                               bool isBonus, const PaymentReply& reply) {
    pay(withFaceId, ApiService::BillPayWallet, requestToPay(bill, card, isBonus), reply);
}

void BillingViewModel::payBillTopup(bool withFaceId, const Topup& bill, bool isBonus, const PaymentReply& reply) {
    pay(withFaceId, ApiService::TopupMobilPay, requestToPay(bill, isBonus), reply);
}

void BillingViewModel::payBillVerify(const QString& authCode, const QString& pinProof, const PaymentReply& reply) {
    verify(ApiService::BillVerify(RequestBillPayVerify{authCode, pinProof}), reply);
}

void BillingViewModel::payBillTopupVerify(const QString& authCode, const QString& pinProof, const PaymentReply& reply) {
    verify(ApiService::TopupMobilVerify(TopupMobilePay::Verify{authCode, pinProof}), reply);
}
