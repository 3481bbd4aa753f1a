/*
 * Loads the user's profile into the session, and asks whether the phone number kept under
 * PHONE_FROM_APP has an account. Both profile operations go through load and differ only after a
 * failure: getUserProfile empties the session's profile, while refreshUserProfile leaves it alone.
 */
#include "Cores/Networking/API/Responses/ResponseCheckAccount.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Stores/Preferences.h"
#include "ZuvelaPay.h"

static void load(bool keepsOldOne, const BaseViewModel::Callback<ResponseProfile>& callback,
                 const BaseViewModel::Hook& onStart, const BaseViewModel::Hook& onComplete) {
    const auto keep = forPresentUser([keepsOldOne](const std::optional<ResponseProfile>& profile) {
        if (!profile && keepsOldOne) return;
        ZPay::shared()->userProfile = profile;
        // What is stored under USER_PHONE is the profile's userID. It is written or cleared
        // together with the session's profile, so the two don't drift apart.
        Preferences::instance().setString(PreferencesKey::USER_PHONE,
                                          profile ? std::optional(profile->userID) : std::nullopt);
    });
    ApiService::PROFILE().request(dataFor<ResponseProfile>([=](const auto& profile, const auto& error) {
                                      // Kept before the callback runs, so the caller can already
                                      // read the new profile from the session.
                                      keep(profile);
                                      callback(profile, error);
                                  }),
                                  onStart, onComplete);
}

void BaseViewModel::getUserProfile(Callback<ResponseProfile> callback, Hook onStart, Hook onComplete) {
    load(false, callback, onStart, onComplete);
}

void BaseViewModel::refreshUserProfile(Callback<ResponseProfile> callback, Hook onStart, Hook onComplete) {
    load(true, callback, onStart, onComplete);
}

void BaseViewModel::checkAccount(AnyCallback callback) {
    const auto phone = Preferences::instance().getStringOrEmpty(PreferencesKey::PHONE_FROM_APP);
    ApiService::CHECK_ACCOUNT(phone).request([callback](const auto& body, const auto& error) {
        const auto account = body ? responseWith<ResponseCheckAccount>(*body) : std::nullopt;
        // A readable account wins over an error, and a missing keycloak field counts as no
        // account. With neither account nor error, code_no_response_data is reported with the
        // body.
        if (account) return callback(account->keycloak.value_or(false));
        callback(error.value_or(AppError{code_no_response_data, std::nullopt, body}));
    });
}
