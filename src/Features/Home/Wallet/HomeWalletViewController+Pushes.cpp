/*
 * Follows pushed messages to the screen they name. A message arrives live through
 * handlerReceiveNotification or waits in the flow until updateView asks for it; both end in
 * showNotification. That one checks the recipient, marks the message and reloads what its action
 * depends on before it follows.
 */
#include "Cores/Networking/API/Responses/NotificationItemCodable.h"
#include "Features/Bases/Identity/KycNotices.h"
#include "Features/Bases/Screens/MessageSubject.h"
#include "Features/Bases/ViewModels/NotificationViewModel.h"
#include "Features/Home/Texts.h"
#include "Features/Home/Wallet/HomeWalletViewController.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Extensions/String+Phone.h"
#include "ZuvelaPay.h"

// Outside the home flows a pushed message ends the kit.
void HomeWalletViewController::handlerReceiveNotification(const QString& payload) {
    BaseViewController::handlerReceiveNotification(payload);
    if (isOpen()) showNotification(payload, true);
}

// One that the host opened the kit with, or that came during the start-up.
void HomeWalletViewController::showPendingNotification() {
    auto& pending = ZPay::shared()->flow->notiPayloadFromAppInit;
    if (!pending || pending->trimmed().isEmpty()) return;
    // Emptied before it is shown: updateView comes here repeatedly, and the message would open
    // again.
    const auto payload = *std::exchange(pending, std::nullopt);
    NotificationViewModel().storeIfComplete(payload) ? showNotification(payload, false) : open(Route::NOTIFICATION);
}

// The phone is compared without its country code, the form in which the user ID is held. Without a
// profile the message belongs to nobody.
static bool isForThisUser(const NotificationItemCodable& message) {
    const auto& profile = ZPay::shared()->userProfile;
    return profile && profile->userID == formatPhoneWithoutCountryCode(message.phone.value_or(""));
}

void HomeWalletViewController::showNotification(const QString& payload, bool refresh) {
    const auto message = JsonUtils::parse<NotificationItemCodable>(payload);
    if (!message) return open(Route::NOTIFICATION);
    if (!isForThisUser(*message))
        return open(Route::NOTIFICATION, Dictionary{{"errMsg", String::noti_data_invalid_message()}});
    NotificationViewModel().updateStateNotification(message->notificationId.value_or(""), [](bool) {});

    const auto action = message->action.value_or("");
    const auto follow = [this, action, extraData = message->extraData] {
        isKycAction(action) ? handleFlowKyc(*this, *viewModel, action) : openSubject(*this, action, extraData);
    };
    // The new card is not known here yet, so the cards are loaded before the message is followed.
    if (action == "LINKBANK_SUCCESS") return callLinkCards(follow);
    // An identity action needs the new status first. Callers that come from a finished pass give
    // false, which avoids starting another.
    if (refresh && isKycAction(action)) return appInit(follow);
    follow();
}
