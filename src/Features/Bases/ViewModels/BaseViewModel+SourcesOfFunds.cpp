/*
 * Lists the sources a payment can be made from, by service or by merchant, and fetches an Orvane
 * exchange for an amount. Both lists share one reader, which answers through std::any with the
 * error, the banks, or nothing when the body can't be read.
 */
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

namespace {

// An amount that isn't known is sent too, as an empty text.
QString text(std::optional<qint64> amount) { return amount ? QString::number(*amount) : ""; }

auto sources(const BaseViewModel::AnyCallback& callback) {
    return [callback](const std::optional<QString>& body, const std::optional<AppError>& error) {
        if (error) return callback(*error);
        const auto banks = body ? responseWith<QList<ListSof::BankData>>(*body) : std::nullopt;
        // The list is unwrapped first: an any made from the optional itself would hold an
        // optional, and a caller's any_cast to QList would fail.
        callback(banks ? std::any(*banks) : std::any());
    };
}

}

void BaseViewModel::getSofByService(const QString& service, std::optional<qint64> amount, AnyCallback callback) {
    ApiService::ZPAY_LIST_SOF_PAYMENT(ListSof::Request{.service = service, .amount = text(amount)})
        .request(sources(callback));
}

void BaseViewModel::getSofByMerchant(const QString& merchantID, std::optional<qint64> amount, AnyCallback callback,
                                     Hook onStart, Hook onComplete) {
    // Asks for one page of 100 entries; no further page is fetched.
    ApiService::ZPAY_LIST_SOF_PAYMENT(
        ListSof::Request{.page = "0", .size = "100", .merchantId = merchantID, .amount = text(amount)})
        .request(sources(callback), onStart, onComplete);
}

void BaseViewModel::requestOrvaneExchange(qint64 amount, Callback<Orvane::ResponseOrvaneExchange> callback,
                                          Hook onStart, Hook onComplete) {
    ApiService::ORVANE_EXCHANGE(Orvane::RequestOrvaneExchange{amount})
        .requestRawBody(
            [callback](const auto& body, const auto& error) {
                // A body that can't be read, without an error, reaches the caller as neither value
                // nor error.
                callback(body ? responseWith<Orvane::ResponseOrvaneExchange>(*body) : std::nullopt, error);
            },
            onStart, onComplete);
}
