#pragma once

#include "ZuvelaPaySDK/ResponseMerchantSof.h"

#include <functional>

// Answers a host that asks what a merchant's amount can be paid with. The merchant feature registers the class that
// does, "MerchantViewModel".
class MerchantSofLoader {
public:
    using Callback = std::function<void(const ResponseMerchantSof&)>;

    virtual ~MerchantSofLoader() = default;
    virtual void getListSof(const QString& tenant, const QString& amount, Callback callback) = 0;
};
