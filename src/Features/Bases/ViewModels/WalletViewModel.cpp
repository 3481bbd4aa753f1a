/*
 * Derives from the session's profile what the user may do with the wallet and how far the identity
 * check is, and sends the requests for that status, the payment sources and a new token. The
 * permission checks all rest on `coTheNapTien`. `kycStatus` writes its answer both to
 * `responseKycStatus` and to the profile, from which `statusText` and the checks built on it read.
 */
#include "Features/Bases/ViewModels/WalletViewModel.h"

#include "Cores/Networking/API/Requests/RequestLogin.h"
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/Identity/KycStatusEnum.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Stores/Preferences.h"
#include "ZuvelaPay.h"

// Looks the profile up at each call, so the checks follow a change of the session at once.
static const std::optional<ResponseProfile>& profile() { return ZPay::shared()->userProfile; }

bool WalletViewModel::missingUserInfo() const { return !profile(); }

// The test for a profile comes first because the three others read through it.
bool WalletViewModel::coTheNapTien() const {
    return profile() && profile()->passcode && profile()->linkBank && profile()->kyc;
}

bool WalletViewModel::coTheChuyenTien() const { return coTheNapTien(); }

bool WalletViewModel::coTheThanhToan() const { return coTheNapTien(); }

// Stricter than the other permissions: the bank with the kit's `HDBankID` must be linked too.
bool WalletViewModel::coTheRutTien() const {
    const auto& kit = ZPay::shared();
    return coTheNapTien() && kit->getLinkedBank(kit->HDBankID);
}

// The profile's status wins over the last answer; with neither, the result is empty.
std::optional<QString> WalletViewModel::statusText() const {
    if (profile() && profile()->kycStatus) return profile()->kycStatus;
    return responseKycStatus ? std::optional(responseKycStatus->status) : std::nullopt;
}

bool WalletViewModel::kycSuccess() const { return profile() && profile()->kyc; }

// Reads the last answer only, so it is false while there is none, whatever the profile says.
bool WalletViewModel::kycWaiting() const {
    return responseKycStatus && responseKycStatus->status == rawValue(KycStatusEnum::WAITING_EXTRAC_DATA);
}

bool WalletViewModel::kycReview() const { return statusText() == rawValue(KycStatusEnum::REVIEW); }

// Covers whatever is neither approved nor in review: a missing status counts, and so does
// `KYC_FAIL`, for which `kycReject` is true as well.
bool WalletViewModel::kycNone() const { return statusText() != rawValue(KycStatusEnum::KYC_OK) && !kycReview(); }

bool WalletViewModel::kycReject() const { return statusText() == rawValue(KycStatusEnum::KYC_FAIL); }

void WalletViewModel::kycStatus(Callback<ResponseKycStatus> callback, Hook onStart, Hook onComplete) {
    ApiService::KYC_STATUS().request(
        retained(this,
                 [=, this](const std::optional<QString>& body, const std::optional<AppError>& error) {
                     // An error may carry a status in its raw response, so that text is read in
                     // the same way as a body.
                     const auto status = responseWith<ResponseKycStatus>(getString(error ? error->rawResponse : body));
                     if (status) {
                         responseKycStatus = status;
                         ZPay::shared()->userProfile.edit([&](auto& profile) {
                             if (profile) profile->kycStatus = status->status;
                         });
                     }
                     // When no status can be read, the callback still gets the last known one,
                     // together with the error that `withoutData` makes.
                     callback(responseKycStatus, status ? error : withoutData(body, error));
                     if (onComplete) onComplete();
                 }),
        onStart, onComplete);
}

void WalletViewModel::getListBankSofPayment(const QString& merchantID, AnyCallback callback, Hook onStart,
                                            Hook onComplete) {
    // Asks for a single page, so a list longer than 100 entries isn't fetched in full.
    ApiService::ZPAY_LIST_SOF_PAYMENT(ListSof::Request{.page = "0", .size = "100", .merchantId = merchantID})
        .request(anyFor<QList<ResponseListBankSofPayment>>(callback), onStart, onComplete);
}

void WalletViewModel::refreshToken(Callback<ResponseLogin> callback, Hook onStart, Hook onComplete) {
    // Read at each call. Storing the new token is left to the receiver of the answer.
    const auto token = Preferences::instance().getStringOrEmpty(PreferencesKey::REFRESH_TOKEN);
    ApiService::REFRESH_TOKEN(RequestRefreshToken{token}).requestRawBody(dataFor(callback), onStart, onComplete);
}
