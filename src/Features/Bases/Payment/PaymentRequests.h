#pragma once

#include "Cores/Networking/ApiService.h"
#include "Features/Bases/Payment/PaymentAnswer.h"

// How a view model sends the two requests of a payment:
//
//     void WithdrawViewModel::goWithdraw(const WithdrawViewModelData& data, PaymentReply reply) {
//         sendFirstRequest(ApiService::ZPayWithdraw(requestFor(data)), reply);
//     }
//
//     void WithdrawViewModel::doWithdrawWithFaceId(const WithdrawViewModelData& data, PaymentReply reply) {
//         sendWithFaceId(reply, [&](const BiometricProof& proof) {
//             return ApiService::BiometricWithdraw(proof.added(requestFor(data)), proof.requestID);
//         });
//     }
//
// Where these are different records, they and the one that confirms a bank's OTP derive from one that says what is paid,
// such as TransferWallet::Order. A new field goes there, and into the one function that fills it.

// Shows that this device sends one request. It holds for a request with this ID alone.
struct BiometricProof {
    QString requestID;
    QString authValue;

    // The request with `authMode` and `authValue` filled in.
    template <class Request> Request added(Request request) const {
        request.authMode = QStringLiteral("BIOMETRIC");
        request.authValue = authValue;
        return request;
    }
    // The same where the record with these two is another, which derives from the request's.
    template <class Signed, class Request> Signed addedAs(const Request& request) const {
        Signed copy;
        static_cast<Request&>(copy) = request;
        return added(copy);
    }
};

void sendFirstRequest(const ApiService& request, const PaymentReply& reply);

// Where Face ID isn't registered nothing is sent, and the reply is the refusal "184".
void sendWithFaceId(const PaymentReply& reply, const std::function<ApiService(const BiometricProof&)>& requestWith);
