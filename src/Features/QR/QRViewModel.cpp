#include "Features/QR/QRViewModel.h"

#include "Cores/Networking/API/Requests/RequestQRPayBiometric.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentBankBiometric.h"
#include "Cores/Networking/API/Requests/RequestQrCodeCheck.h"
#include "Cores/Networking/API/Requests/RequestQrCodeParse.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Features/Bases/Payment/PaymentRequests.h"

void QRViewModel::qrParse(const QString& code, Callback<Code> callback) {
    ApiService::QRCodeParse91(RequestQrCodeParse{code})
        .requestRawBody(dataFor<Code>([=](std::optional<Code> parsed, std::optional<AppError> error) {
            if (parsed) parsed->qrInfo = code;
            if (error && error->errorCode == code_no_response_data) error->errMessage.reset(); // not the back end's
            callback(parsed, error);
        }));
}

void QRViewModel::qrCheck(const Code& codeParse, DoneCallback callback) {
    ApiService::QRCodeCheck92(RequestQrCodeCheck{codeParse.qrInfo, codeParse.transactionAmountValue()})
        .requestRawBody([=](const auto& body, const auto& error) { callback(hasSucceeded(body, error), error); });
}

// --- The payment

template <class Request> static Request requestFor(const QRViewModel::Code& code) {
    return {.auditNumber = BaseViewModel::auditGenerate(),
            .amount = code.total(),
            .content = code.note,
            .qrInfo = code.qrInfo};
}

template <class Request> static Request fromBank(const QRViewModel::Code& code, const PaymentCard& card) {
    auto request = requestFor<Request>(code);
    request.method.bank = {card.bankID, card.bankToken, card.cardNumber, card.channelID.value_or("")};
    return request;
}

template <class Request> static Request fromWalletOrPoints(const QRViewModel::Order& order) {
    auto request = requestFor<Request>(order.code);
    if (const auto& points = order.points)
        request.method = RequestQRPay::Method{
            {points->signedToken.value_or(""), QStringLiteral("ZUVELAJOY"), points->maxPoint.value_or(0)}};
    return request;
}

void QRViewModel::qrPay(const Order& order, PaymentReply reply) {
    if (!order.card)
        return sendFirstRequest(ApiService::QRPaymentPay93(fromWalletOrPoints<RequestQRPay>(order)), reply);
    requestDataBank = fromBank<RequestQRPaymentBank>(order.code, *order.card);
    sendFirstRequest(ApiService::QRPaymentPayWithBank(*requestDataBank), reply);
}

void QRViewModel::doQRPayWithFaceId(const Order& order, PaymentReply reply) {
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        if (!order.card)
            return ApiService::BiometricQR(proof.added(fromWalletOrPoints<RequestQRPayBiometric>(order)),
                                           proof.requestID);
        const auto request = fromBank<RequestQRPaymentBankBiometric>(order.code, *order.card);
        return ApiService::BiometricQRBank(proof.added(request), proof.requestID);
    });
}

void QRViewModel::qrConfirmPasscode(const RequestQRPayVerify& request, Callback<QString> callback) {
    ApiService::QRPaymentPayVerify931(request).requestRawBody(callback);
}
