/*
 * Sends a withdrawal as a direct-bank request, plainly or with a Face ID proof added to the same
 * body. Sources pass through in the order they arrive, without the sorting that top-ups apply.
 */
#include "Features/TopupWithdraw/WithdrawViewModel.h"

#include "Features/Bases/Payment/PaymentRequests.h"

void WithdrawViewModel::getListSof(qint64 amount, Callback<Sources> callback) {
    getBankSources(TypeTransaction::WITHDRAW, amount, std::move(callback));
}

void WithdrawViewModel::goWithdraw(const WithdrawViewModelData& data, const PaymentReply& reply) {
    sendFirstRequest(ApiService::ZPayWithdraw(directBankRequest(data.amount, data.cardData)), reply);
}

void WithdrawViewModel::doWithdrawWithFaceId(const WithdrawViewModelData& data, const PaymentReply& reply) {
    // The body is built once the proof is there, since the proof is added to it.
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        return ApiService::BiometricWithdraw(proof.added(directBankRequest(data.amount, data.cardData)),
                                             proof.requestID);
    });
}
