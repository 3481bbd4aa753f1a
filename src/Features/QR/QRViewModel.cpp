/*
 * Turns the steps of paying a code into requests: parsing it, checking it, and paying from the
 * wallet, from a bank or with points. qrParse stores the scanned text in the code, and the check
 * and the orders send that text back. Payments take one of two roads, sendFirstRequest or
 * sendWithFaceId, and both get the caller's PaymentReply.
 */
#include "Features/QR/QRViewModel.h"

#include "Cores/Networking/API/Requests/RequestQRPayBiometric.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentBankBiometric.h"
#include "Cores/Networking/API/Requests/RequestQrCodeCheck.h"
#include "Cores/Networking/API/Requests/RequestQrCodeParse.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Features/Bases/Payment/OrderPayment.h"
#include "Features/Bases/Payment/PaymentRequests.h"

void QRViewModel::qrParse(const QString& code, Callback<Code> callback) {
    // The callback and the scanned text are captured by copy, since the answer comes after this
    // call has returned.
    ApiService::QRCodeParse91(RequestQrCodeParse{code}).requestRawBody([=](const auto& body, const auto& error) {
        if (!body) return callback(std::nullopt, error);
        auto parsed = responseWith<Code>(*body);
        if (!parsed) return callback(std::nullopt, AppError{code_no_response_data, std::nullopt, body});
        // The text is added here from the scan itself; qrCheck and orderOf read it from the code
        // later, so a code without it couldn't be checked or paid.
        parsed->qrInfo = code;
        callback(parsed, std::nullopt);
    });
}

void QRViewModel::qrCheck(const Code& codeParse, DoneCallback callback) {
    // Body and error are judged together for the result, while the error is handed on as it came.
    // Callers must therefore expect a failure without an error.
    ApiService::QRCodeCheck92(RequestQrCodeCheck{codeParse.qrInfo, codeParse.transactionAmountValue()})
        .requestRawBody([=](const auto& body, const auto& error) { callback(hasSucceeded(body, error), error); });
}

// --- The payment

RequestQRPaymentBank QRViewModel::bankRequest(const Code& code, const ListSof::BankData& source) {
    return {orderOf(code), {.bank = payingBankOf(source)}};
}

static void sendBiometricQR(const RequestQRPayBiometric& request, const PaymentReply& reply) {
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        return ApiService::BiometricQR(proof.added(request), proof.requestID);
    });
}

void QRViewModel::qrPay(const RequestQRPay& request, const PaymentReply& reply) {
    sendFirstRequest(ApiService::QRPaymentPay93(request), reply);
}

void QRViewModel::qrPayWithBank(const RequestQRPaymentBank& request, const PaymentReply& reply) {
    sendFirstRequest(ApiService::QRPaymentPayWithBank(request), reply);
}

void QRViewModel::qrPayWithOrvane(const Code& qrData, const Quote& points, bool isBiometric,
                                  const PaymentReply& reply) {
    // The quote becomes the method of payment, the same one on both roads below. A missing token
    // is sent as an empty text and missing points as 0.
    const RequestQRPay::Method method{
        {.signedToken = points.signedToken.value_or(""), .issuer = "ZUVELAJOY", .value = points.maxPoint.value_or(0)}};
    if (!isBiometric) return qrPay({orderOf(qrData), method}, reply);
    // Built from the order alone, so the method has to be set before sending, or the points would
    // be left out.
    RequestQRPayBiometric request{orderOf(qrData)};
    request.method = method;
    sendBiometricQR(request, reply);
}

void QRViewModel::doQRPayWithFaceId(const std::optional<RequestQRPaymentBank>& request, const Code& data,
                                    const PaymentReply& reply) {
    if (!request) return sendBiometricQR({orderOf(data)}, reply);
    // The caller's request is const and may already have been sent under its audit number, so a
    // copy goes out under a new one.
    auto renewed = *request;
    renewed.auditNumber = auditGenerate();
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        return ApiService::BiometricQRBank(proof.addedAs<RequestQRPaymentBankBiometric>(renewed), proof.requestID);
    });
}

void QRViewModel::qrConfirmPasscode(const RequestQRPayVerify& request, Callback<QString> callback) {
    ApiService::QRPaymentPayVerify931(request).requestRawBody(callback);
}
