#pragma once

#include "ZuvelaPay.h"

// The providers of each service, kept as long as the process runs. Billers and carriers share the store: a list of the
// other kind counts as none, as an empty one does.
template <class Provider> QList<Provider> cachedProviders(const QString& service) {
    QList<Provider> providers;
    for (const auto& entry : ZPay::shared()->mapProvider.value(service)) {
        const auto* provider = std::any_cast<Provider>(&entry);
        if (!provider) return {};
        providers.append(*provider);
    }
    return providers;
}

template <class Provider> void cacheProviders(const QString& service, const QList<Provider>& providers) {
    ZPay::shared()->mapProvider[service] = QList<std::any>(providers.begin(), providers.end());
}
