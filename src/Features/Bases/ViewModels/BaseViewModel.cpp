/*
 * Writes the bearer token to Preferences, clears four groups of stored data there to sign out, and
 * fetches a plain address through HTTPClient, without going through ApiService.
 */
#include "Features/Bases/ViewModels/BaseViewModel.h"

#include "Platform/Foundation/HTTPClient.h"
#include "Supports/Stores/Preferences.h"

void BaseViewModel::setBearToken(const QString& token) {
    Preferences::instance().setString(PreferencesKey::BEAR_TOKEN, token);
}

void BaseViewModel::doLogout() {
    auto& preferences = Preferences::instance();
    preferences.clearSessionData();
    preferences.clearSignInData();
    preferences.clearAllUserData();
    preferences.clearAppLockData();
}

void BaseViewModel::callUrl(const QString& url,
                            std::function<void(int, std::optional<QByteArray>, std::optional<URLError>)> dataResponse) {
    HTTPClient::get(URL(url), std::move(dataResponse));
}
