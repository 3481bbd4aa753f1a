#pragma once

#include "Cores/Networking/API/Responses/ResponseCaptureID.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// The number that is topped up, the carriers that the back end offers, and which of them serves that number.
class MobileTopupViewModel : public BaseViewModel {
public:
    using Provider = TopupMobileDataProvider::TopupProvider;

    QString enterPhone;
    QList<Provider> originProvider;
    std::optional<Provider> userPickProvider; // for a number that has moved to another carrier

    // Fills `originProvider`; a failure leaves it empty. A list that the session has is told before this returns.
    void getProvider(const QString& service, std::function<void()> callback);
    QString currentCarrier() const; // by the first three digits; empty when they are unknown
    std::optional<Provider> autoProvider() const;
    std::optional<Provider> currentProvider() const { return userPickProvider ? userPickProvider : autoProvider(); }

    // --- The user
    QString myPhoneNumber() const;
    bool hasLinkCard() const; // not called
    bool kycSuccess() const;  // not called
    void kycStatus(); // loads it for `kycSuccess`; a refusal may tell it too

private:
    std::optional<ResponseKycStatus> responseKycStatus;
};
