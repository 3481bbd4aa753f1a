/*
 * Compares a recipient's number with the profile's user ID, and opens the next screen only if they
 * differ; otherwise an alert shows.
 */
#include "Features/WalletTransfer/LatestRecipient.h"

#include "Features/Bases/Alerts/SystemAlert.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

void openLatestRecipient(const ResponseGetContact& contact, const WireframeService::Delegate& opener) {
    if (isOwnNumber(contact.phoneNumber)) return showOwnNumberAlert();
    WireframeService::open(Route::TRANSFER_CONTACT_INFO, contact, opener);
}

bool isOwnNumber(const std::optional<QString>& phoneNumber) {
    const auto& profile = ZPay::shared()->userProfile;
    // Without a profile no number counts as the user's own, so the transfer goes on.
    return profile && phoneNumber == profile->userID;
}

void showOwnNumberAlert() { showAlertTypeSystem(String::transferYourselfAlert()); }
