/*
 * Looks up a transaction's details and the fee for an amount. The two fee operations differ only
 * in their endpoint and in where the code comes from: one maps a TypeTransaction, the other takes
 * the service code as given. Both leave sending and reading to loadFee.
 */
#include "Cores/Networking/API/Requests/RequestTransactionFee.h"
#include "Cores/Networking/API/Responses/ResponseTransactionFee.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

namespace {

QString codeOf(TypeTransaction type) {
    switch (type) {
    case TypeTransaction::TOPUP:
        return "CASHIN";
    case TypeTransaction::WITHDRAW:
        return "CASHOUT";
    case TypeTransaction::PAYMENT:
        return "PAYMENT%20ZPAY"; // the code itself has the "%20"
    case TypeTransaction::TRANSFER_IBFT:
        return "TRANSFER_IBFT";
    // Types without a case are priced as a money transfer, so a new type with a fee of its own
    // needs a case here.
    default:
        return "TRANSFER_MONEY";
    }
}

void loadFee(const ApiCase<RequestTransactionFee>& operation, const QString& code, qint64 amount,
             const BaseViewModel::Callback<qint64>& callback, const BaseViewModel::Hook& onStart,
             const BaseViewModel::Hook& onComplete) {
    operation(RequestTransactionFee{"PERSONAL", code, amount})
        .request(after(onComplete,
                       [=](const auto& body, const auto& error) {
                           const auto fee = body ? responseWith<ResponseTransactionFee>(*body) : std::nullopt;
                           // A record without a total is treated like an unreadable answer, and
                           // withoutData supplies the error. The tests ask whether a total is
                           // there, not how large it is, so a fee of 0 reaches the caller as a
                           // value.
                           const auto total = fee ? fee->total() : std::nullopt;
                           callback(total, total ? std::nullopt : withoutData(body, error));
                       }),
                 onStart);
}

}

void BaseViewModel::transactionDetails(const RequestTransactionDetail& request,
                                       Callback<ResponseTransactionDetail> callback) {
    ApiService::TransactionDetails(request).request(dataFor(callback));
}

void BaseViewModel::getTransactionFee(qint64 amount, TypeTransaction type, Callback<qint64> callback, Hook onStart,
                                      Hook onComplete) {
    loadFee(ApiService::TransactionFee, codeOf(type), amount, callback, onStart, onComplete);
}

void BaseViewModel::getPaymentFee(qint64 amount, const QString& serviceCode, Callback<qint64> callback, Hook onStart,
                                  Hook onComplete) {
    loadFee(ApiService::GET_PAYMENT_FEE, serviceCode, amount, callback, onStart, onComplete);
}
