#pragma once

#include "Cores/Networking/API/Responses/ResponseCaptureID.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// What the signed-in user may do with the wallet, and how far the identity check is.
class WalletViewModel : public BaseViewModel {
public:
    bool missingUserInfo() const; // not called
    bool coTheNapTien() const;    // top up
    bool coTheChuyenTien() const; // transfer; not called
    bool coTheThanhToan() const;  // pay; not called
    bool coTheRutTien() const;    // withdraw; not called

    // By the profile's state, else the one that this model has loaded; `kycWaiting` knows the latter only.
    bool kycSuccess() const;
    bool kycWaiting() const;
    bool kycReview() const;
    bool kycNone() const;
    bool kycReject() const;
    std::optional<QString> statusText() const; // none while neither is known

    // A refusal may tell the state too. Else the last one that was loaded comes with the error. `onComplete` runs both
    // before and after the callback.
    void kycStatus(Callback<ResponseKycStatus> callback, Hook onStart = {}, Hook onComplete = {});
    void getListBankSofPayment(const QString& merchantID, AnyCallback callback, Hook onStart = {},
                               Hook onComplete = {});
    // The new tokens are the caller's to keep.
    void refreshToken(Callback<ResponseLogin> callback, Hook onStart = {}, Hook onComplete = {});

private:
    std::optional<ResponseKycStatus> responseKycStatus;
};
