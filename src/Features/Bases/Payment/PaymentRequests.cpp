/*
 * Sends the first request of a payment and the one confirmed by Face ID, and hands each answer to
 * the reply as a sorted PaymentAnswer.
 */
#include "Features/Bases/Payment/PaymentRequests.h"

#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "ZuvelaPay.h"

#include <QUuid>

static void send(PaymentStep step, const ApiService& request, const PaymentReply& reply) {
    // Captures by value, since the reply is only a reference here and may be gone when the answer
    // comes.
    request.requestRawBody([=](const auto& body, const auto& error) { reply(readPaymentAnswer(step, body, error)); });
}

void sendFirstRequest(const ApiService& request, const PaymentReply& reply) {
    send(PaymentStep::First, request, reply);
}

void sendWithFaceId(const PaymentReply& reply, const std::function<ApiService(const BiometricProof&)>& requestWith) {
    const auto registration = GlobalServices::keychainServices().biometricInfo();
    // The reply runs before this function returns, so the caller must be ready for it.
    if (!registration) return reply(Refused{{"184", "Biometric invalid"}});
    const auto requestID = QUuid::createUuid().toString(QUuid::WithoutBraces);
    // The signature covers the request's ID, so the same ID must go into the request; a fresh one
    // is made each time.
    const auto signature = EncryptUtils::signature(requestID + getString(ZPay::shared()->TENANT_ID));
    send(PaymentStep::FaceId, requestWith({requestID, registration->deviceId + ':' + getString(signature)}), reply);
}
