#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

inline QList<ResponseBillProvider> childrenOf(const std::optional<ResponseBillProvider>& provider) {
    return provider && provider->child ? *provider->child : QList<ResponseBillProvider>();
}

// The providers of one bill service, the saved bills, and the look-up of what is due. Held by a shared pointer.
class BillingViewModel : public BaseViewModel {
public:
    using Done = std::function<void()>;

    QList<ResponseMyBill> responseMyBill;       // grouped by service
    QList<ResponseBillProvider> originProvider; // all of them
    QList<ResponseBillProvider> providers;      // as shown: searched, and one of them perhaps open
    QString searchKey;

    // Calls back at once from the cache. A failure leaves no providers.
    void getProvider(const QString& service, Done callback);
    void setOriginProvider(const QList<ResponseBillProvider>& list);
    void searchProvider(const QString& key);
    void providerExpandAt(const ResponseBillProvider& provider); // and closes the others
    void closeProviderExpandAt();

    // When the back end can't be reached, the bills stay as they were.
    void getMyBill(Done callback);
    void updateMyBill(const ResponseMyBill& old, const ResponseMyBill& updated);
    void deleteMyBillDetail(const ResponseMyBill& myBill, DoneCallback callback);

    void getMyBillDetail(const ResponseMyBill& myBill, Callback<ResponseMyBill> callback);
    void getMyBillDetailByService(const ResponseAppConfig::Service& service, Callback<ResponseMyBill> callback);
};
