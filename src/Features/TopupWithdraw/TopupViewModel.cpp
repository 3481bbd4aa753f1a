/*
 * Builds and sends the first request of a top-up, either by PIN or with Face ID. goTopup and
 * doTopupWithFaceId pick the endpoint alike: a direct bank has its own, and a card goes to the
 * fast-pay or the ordinary one by Config::isFastPay(). Templates fill the card requests for both
 * paths, and the reply passed in carries the outcome back.
 */
#include "Features/TopupWithdraw/TopupViewModel.h"

#include "Cores/Networking/API/Requests/RequestTopupNapas.h"
#include "Cores/Networking/API/Requests/RequestZPayTopupWithOTP.h"
#include "Features/Bases/Payment/PaymentRequests.h"

#include <QUuid>

namespace {

const QString tenantId = "ZUVELAPAY"; // whoever the host is

// The card switch's request, by PIN or by Face ID.
template <class Request> Request napasRequest(const TopupViewModelData& data) {
    return {
        .auditNumber = BaseViewModel::auditGenerate(),
        .deviceId = QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper(),
        .transactionCode = "LOADCASH FROM " + data.cardData.bankID,
        .tokenKey = data.cardData.bankToken,
        .amount = data.amount,
        .tenantId = tenantId,
    };
}

// Serves both fast-pay requests, which carry the card number as well as the token.
template <class Request> Request fastPayRequest(const TopupViewModelData& data) {
    Request request{.auditNumber = BaseViewModel::auditGenerate(), .amount = data.amount};
    request.bankId = data.cardData.bankID;
    request.token = data.cardData.bankToken;
    request.cardNumber = data.cardData.cardNumber;
    return request;
}

}

void TopupViewModel::getListSof(qint64 amount, Callback<Sources> callback) {
    getBankSources(TypeTransaction::TOPUP, amount, [callback](std::optional<Sources> sources, const auto& error) {
        const auto rank = [](const ListSof::BankData& source) {
            return std::tuple(source.activeSort(), source.directBankSort(), source.linkTime());
        };
        // Tuples are compared from left to right and greater() puts the highest first, so link
        // time counts just between sources equal in the first two values. Full ties keep the
        // server's order.
        if (sources) std::ranges::stable_sort(*sources, std::greater(), rank);
        callback(sources, error);
    });
}

void TopupViewModel::goTopupWithDirectBank(const TopupViewModelData& data, const PaymentReply& reply) {
    sendFirstRequest(ApiService::ZPAY_TOPUP(directBankRequest(data.amount, data.cardData)), reply);
}

void TopupViewModel::goTopupNapas(const TopupViewModelData& data, const PaymentReply& reply) {
    auto request = napasRequest<TopupNapas::RequestNapas>(data);
    request.cardNumber = data.cardData.cardNumber;
    sendFirstRequest(ApiService::ZPAY_TOPUP_NAPAS(request), reply);
}

void TopupViewModel::goTopupNapasFastPay(const TopupViewModelData& data, const PaymentReply& reply) {
    sendFirstRequest(ApiService::ZPAY_TOPUP_NAPAS_FASTPAY(fastPayRequest<TopupNapas::RequestNapasFastPay>(data)),
                     reply);
}

void TopupViewModel::goTopupWithOTP(const TopupViewModelData& data, const PaymentReply& reply) {
    // Built here and not through napasRequest: it sets no device ID, and its transaction code has
    // a wording of its own.
    const RequestZPayTopupWithOTP request{
        .auditNumber = auditGenerate(),
        .transactionCode = "REQUEST LOADCASH OTP FROM " + data.cardData.bankID,
        .token = data.cardData.bankToken,
        .amount = data.amount,
        .tenantId = tenantId,
        .cardNumber = data.cardData.cardNumber,
    };
    sendFirstRequest(ApiService::ZPAY_TOPUP_WITH_OTP(request), reply);
}

void TopupViewModel::goTopup(const TopupViewModelData& data, TopupType topupType, const PaymentReply& reply) {
    if (topupType == TopupType::DIRECT) return goTopupWithDirectBank(data, reply);
    // The caller still gets an answer, so it isn't left waiting for one.
    if (topupType != TopupType::Napas) return reply(NotSent{});
    Config::isFastPay() ? goTopupNapasFastPay(data, reply) : goTopupNapas(data, reply);
}

void TopupViewModel::doTopupWithFaceId(const TopupViewModelData& data, TopupType topupType, const PaymentReply& reply) {
    // Tested before sendWithFaceId, so inside the lambda a kind that isn't DIRECT must be Napas.
    if (topupType != TopupType::DIRECT && topupType != TopupType::Napas) return reply(NotSent{});
    sendWithFaceId(reply, [&](const BiometricProof& proof) {
        const auto& id = proof.requestID;
        if (topupType == TopupType::DIRECT)
            return ApiService::BiometricTopup(proof.added(directBankRequest(data.amount, data.cardData)), id);
        // For a Napas card with fast pay off, the proof is added to the ordinary body and its
        // request ID goes alongside.
        if (!Config::isFastPay())
            return ApiService::BiometricTopupNapas(proof.added(napasRequest<RequestTopupNapasBiometric>(data)), id);
        return ApiService::BiometricTopupNapasFastPay(
            proof.added(fastPayRequest<TopupNapas::RequestBiometricFastPay>(data)), id);
    });
}
