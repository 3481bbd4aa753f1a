#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Features/Bases/Payment/PaymentSource.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

inline QList<ResponseBillProvider> childrenOf(const std::optional<ResponseBillProvider>& provider) {
    return provider && provider->child ? *provider->child : QList<ResponseBillProvider>();
}

// The providers of one bill service, the saved bills, the look-up of what is due, and the requests that pay a bill or a
// pack. Held by a shared pointer.
class BillingViewModel : public BaseViewModel {
public:
    using Done = std::function<void()>;
    using Topup = TopupMobileDataProvider::TopupProvider;

    QList<ResponseMyBill> responseMyBill;       // grouped by service
    QList<ResponseBillProvider> originProvider; // all of them
    QList<ResponseBillProvider> providers;      // as shown: searched, and one of them perhaps open
    QString searchKey;

    // --- Providers
    // Calls back at once from the cache. A failure leaves no providers.
    void getProvider(const QString& service, Done callback);
    void setOriginProvider(const QList<ResponseBillProvider>& list);
    void searchProvider(const QString& key);
    void providerExpandAt(const ResponseBillProvider& provider); // and closes the others
    void closeProviderExpandAt();

    // --- Saved bills
    // When the back end can't be reached, the bills stay as they were.
    void getMyBill(Done callback);
    void updateMyBill(const ResponseMyBill& old, const ResponseMyBill& updated); // not called
    void deleteMyBillDetail(const ResponseMyBill& myBill, DoneCallback callback);

    // --- Look-ups: of a saved bill, or of the code and the provider that a service's record carries
    void getMyBillDetail(const ResponseMyBill& myBill, Callback<ResponseMyBill> callback);
    void getMyBillDetailByService(const ResponseAppConfig::Service& service, Callback<ResponseMyBill> callback);
    // Not called.
    void getMyBillDetailBySubService(const ResponseAppConfig::SubService& service, Callback<ResponseMyBill> callback);

    // --- Paying. Without Face ID these ask for the code that the PIN confirms.
    void payBill(bool withFaceId, const ResponseMyBill& bill, const std::optional<PaymentCard>& card, bool isBonus,
                 const PaymentReply& reply);
    void payBillTopup(bool withFaceId, const Topup& bill, bool isBonus, const PaymentReply& reply);
    // Confirm that code with the PIN that was typed last. Not called: the road of a payment does it.
    void payBillVerify(const QString& authCode, const QString& pinProof, const PaymentReply& reply);
    void payBillTopupVerify(const QString& authCode, const QString& pinProof, const PaymentReply& reply);
};
