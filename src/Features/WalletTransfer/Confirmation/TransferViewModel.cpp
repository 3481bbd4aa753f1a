#include "Features/WalletTransfer/Confirmation/TransferViewModel.h"

#include "Features/Bases/Payment/PaymentRequests.h"

using Request = TransferWallet::RequestZpayTransfer;

TransferViewModelData orderOf(const TransferDetailsData& details, qint64 amount) {
    return {.transactionCode = "TRANSFER ZPAY",
            .toUserId = details.contact.phoneNumber.value_or(""),
            .amount = amount,
            .content = details.content};
}

static Request requestFor(const TransferViewModelData& order, const std::optional<PaymentCard>& card) {
    Request request{order};
    request.auditNumber = BaseViewModel::auditGenerate();
    if (card) {
        request.method = {{card->bankID, card->bankToken, card->cardNumber, card->channelID.value_or("")}};
        request.details = {card->bankShortName.value_or("")};
    } else {
        request.tenantId = "ZUVELAPAY"; // whoever the host is
    }
    return request;
}

Request TransferViewModel::noted(const Request& request) {
    if (request.method) requestWithBank = request;
    return request;
}

void TransferViewModel::goTransfer(const TransferViewModelData& data, const std::optional<PaymentCard>& withBank,
                                   const PaymentReply& reply) {
    sendFirstRequest(ApiService::ZPayTransfer(noted(requestFor(data, withBank))), reply);
}

void TransferViewModel::doTransferWithFaceId(const TransferDetailsData& data,
                                             const std::optional<PaymentCard>& withBank, const PaymentReply& reply) {
    const auto request = requestFor(orderOf(data, data.amount), withBank);
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        return ApiService::BiometricTransfer(noted(proof.added(request)), proof.requestID);
    });
}
