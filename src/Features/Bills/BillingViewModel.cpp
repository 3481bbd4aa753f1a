/*
 * Loads and keeps a service's providers and the saved bills, and looks up what is due.
 * `originProvider` holds the full list, from which each search builds `providers` anew, so
 * narrowing a search loses nothing. The requests that change the model capture a shared pointer to
 * it and so keep it alive until the answer. Look-ups store nothing and go straight to the
 * callback.
 */
#include "Features/Bills/BillingViewModel.h"

#include "Cores/Networking/API/Requests/RequestBillGet.h"
#include "Cores/Networking/API/Requests/RequestBillProvider.h"
#include "Cores/Networking/API/Requests/RequestBillRemove.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/Providers/ProviderCache.h"
#include "Features/Bills/BillServices.h"
#include "Supports/Configuration/UtilitiesDashBoard.h"
#include "Supports/Extensions/String+Search.h"
#include "ZuvelaPay.h"

// A missing or unreadable body gives an empty list. A caller that must tell a failure from "none"
// has to look at the error itself.
template <class Record> static QList<Record> listIn(const std::optional<QString>& body) {
    return responseWith<QList<Record>>(body.value_or("")).value_or(QList<Record>());
}

// --- Providers

void BillingViewModel::getProvider(const QString& service, Done callback) {
    const auto take = [self = shared(this), callback](const QList<ResponseBillProvider>& list) {
        self->originProvider = list;
        // Applies the last key again, so a list that arrives after the user has typed is shown
        // already filtered.
        self->searchProvider(self->searchKey);
        callback();
    };
    // An empty cached list counts as no cache. A failed load, which stores an empty list, is
    // therefore tried again the next time.
    if (const auto cached = cachedProviders<ResponseBillProvider>(service); !cached.isEmpty()) return take(cached);

    ApiService::BillProvider(RequestBillProvider{.service = service}).request([=](const auto& body, const auto&) {
        const auto list = listIn<ResponseBillProvider>(body);
        cacheProviders(service, list);
        take(list);
    });
}

// Shows the whole list and leaves `searchKey` alone. The open or closed state comes from the new
// list too.
void BillingViewModel::setOriginProvider(const QList<ResponseBillProvider>& list) { providers = originProvider = list; }

// Entries are copied afresh from `originProvider`, so a provider that was opened in `providers`
// does not stay open through a new search.
void BillingViewModel::searchProvider(const QString& key) {
    searchKey = key;
    if (key.isEmpty()) return setOriginProvider(originProvider);
    const auto matches = [&](const ResponseBillProvider& provider) {
        // A provider without a name never matches.
        return provider.name && !search(*provider.name, key).isEmpty();
    };
    providers.clear();
    // `parent` is a copy, because its children may be cut down below while the full list must keep
    // them.
    for (auto parent : std::as_const(originProvider)) {
        auto children = childrenOf(parent);
        children.removeIf(std::not_fn(matches));
        // Take a parent with children A and B. If the key matches B, the parent is shown with B
        // only, whether or not its own name matches. If it matches just the parent's name, both
        // children stay. If it matches none of them, the parent is left out.
        if (!children.isEmpty()) parent.child = children;
        if (!children.isEmpty() || matches(parent)) providers.append(parent);
    }
}

void BillingViewModel::providerExpandAt(const ResponseBillProvider& provider) {
    // Compares IDs, so `provider` may be a copy or one of the list's own entries.
    for (auto& each : providers) each.isExpanded = each.id == provider.id;
}

void BillingViewModel::closeProviderExpandAt() {
    for (auto& each : providers) each.isExpanded = false;
}

// --- Saved bills

static QList<ResponseMyBill> groupedByService(const QList<ResponseMyBill>& bills) {
    // Services come in the order of `statusList`, and the bills of one service keep the order in
    // which they arrived. A bill whose service is not in that list is dropped.
    QList<ResponseMyBill> grouped;
    for (const auto& service : UtilitiesDashBoard::statusList())
        for (const auto& bill : bills)
            if (bill.service == service) grouped.append(bill);
    return grouped;
}

void BillingViewModel::getMyBill(Done callback) {
    ApiService::BillMySelf().request([self = shared(this), callback](const auto& body, const auto& error) {
        // Any other refusal may be how the back end says "none".
        const bool isUnknown = error ? error->errorCode == code_no_response_data || error->errorCode == "500" : !body;
        // Any other answer replaces the list, and one without a readable body empties it. The
        // callback runs in every case.
        if (!isUnknown) self->responseMyBill = groupedByService(listIn<ResponseMyBill>(body));
        callback();
    });
}

void BillingViewModel::updateMyBill(const ResponseMyBill& old, const ResponseMyBill& updated) {
    const auto id = old.billID; // `old` may be one of the list's own
    for (auto& bill : responseMyBill)
        if (bill.billID == id) bill = updated;
}

void BillingViewModel::deleteMyBillDetail(const ResponseMyBill& myBill, DoneCallback callback) {
    // The order ID is copied to outlast the call. A bill without one removes nothing from the
    // list, since two absent IDs would compare equal and take out every such bill.
    const auto onAnswer = [self = shared(this), id = myBill.orderID, callback](const auto& body, const auto& error) {
        const bool isDeleted = hasSucceeded(body, error);
        // Should the next load fail, the bills that stay must not hold this one.
        if (isDeleted) self->responseMyBill.removeIf([&](const auto& bill) { return id && bill.orderID == id; });
        callback(isDeleted, error);
    };
    ApiService::BillRemove(RequestBillRemove{myBill.orderID.value_or("")}).requestRawBody(onAnswer);
}

// --- Look-ups

void BillingViewModel::getMyBillDetail(const ResponseMyBill& myBill, Callback<ResponseMyBill> callback) {
    // Only these three fields of the bill matter here, so a partly filled record will do. An
    // absent one is sent as an empty text.
    const RequestBillGet request{.providerId = myBill.providerID.value_or(""),
                                 .customerCode = myBill.customerCode.value_or(""),
                                 .service = myBill.service.value_or("")};
    ApiService::BillGet(request).requestRawBody(dataFor<ResponseMyBill>(std::move(callback)));
}

void BillingViewModel::getMyBillDetailByService(const ResponseAppConfig::Service& service,
                                                Callback<ResponseMyBill> callback) {
    // The child stands in for its parent only if it has an ID. With provider 12 and child 34 the
    // request asks for 34; if the child has no ID, it asks for 12.
    const auto& provider =
        service.childProvider && service.childProvider->id ? service.childProvider : service.provider;
    // Packs the record into a partial bill, so that both kinds of look-up share one request.
    getMyBillDetail({.service = service.service,
                     .providerID = provider ? provider->id : std::nullopt,
                     .customerCode = service.enterBillCode},
                    std::move(callback));
}

void BillingViewModel::getMyBillDetailBySubService(const ResponseAppConfig::SubService& service,
                                                   Callback<ResponseMyBill> callback) {
    getMyBillDetailByService(asService(service), std::move(callback));
}
