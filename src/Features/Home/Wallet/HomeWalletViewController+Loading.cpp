/*
 * Loads the configuration, the profile, the identity status, balances, history and banks, and
 * passes the results on to the views. At the start the configuration comes first, then
 * loadForIdentity; later passes begin in appInit with a new profile. Both ways split by identity:
 * a verified user gets balances, another one a status request. The branches meet in allApiFinish,
 * which lifts the loading cover once callsUnderWay is zero and updates the views. Errors for which
 * isLeftToTheKit is true get no alert here.
 */
#include "Cores/Networking/ServiceManager.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Features/Home/Wallet/HomeWalletViewController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using namespace Const::Keychain;
static KeychainServices& keychain() { return GlobalServices::keychainServices(); }

static bool hasCode(const std::optional<AppError>& error, const QString& code) {
    return error && error->errorCode == code;
}

// --- The remote configuration

void HomeWalletViewController::loadAtStart() {
    // Captures by value, because it may run after loadAtStart has returned.
    const auto goOn = [this] {
        handlerCompleteFetchConfig();
        loadForIdentity();
    };
    if (isConfigCurrent()) return goOn();
    fetchAppConfig([this, goOn](const auto& error) {
        if (ZPay::shared()->APP_CONFIG) return goOn(); // if need be, with the old one
        // With no configuration at all the home cannot go on, so closing the alert leaves the kit.
        showAlertTypeSystem(messageOf(error) + " (Config)", whileOpen([this] { exitSDK(); }));
    });
}

// Unlike at the start, a failure is passed over here: the home already shows something and stays
// with the configuration it has.
void HomeWalletViewController::checkAppConfig() {
    if (!isOpen() || isConfigCurrent()) return;
    fetchAppConfig([this](const auto&) {
        if (ZPay::shared()->APP_CONFIG) handlerCompleteFetchConfig();
    });
}

// Both halves are needed: the keychain can hold a current mark while no configuration is in
// memory, as after a restart.
bool HomeWalletViewController::isConfigCurrent() const {
    return ZPay::shared()->APP_CONFIG && keychain().isMasterDataCurrent(CONFIG_INFO);
}

void HomeWalletViewController::fetchAppConfig(std::function<void(const std::optional<AppError>&)> then) {
    showLoading(true);
    BaseViewModel::getAppConfig(whileOpen([this, then](const auto& configuration, const auto& error) {
        showLoading(false);
        // Marked after success alone. Marking a failure would make isConfigCurrent accept the old
        // configuration as new.
        if (configuration) keychain().setMasterDataInfo(CONFIG_INFO);
        // `then` is not called for an error that is left to the kit, so the cover has to be lifted
        // before this line.
        if (!isLeftToTheKit(error)) then(error);
    }));
}

// --- A pass: the profile, then what follows from the user's identity

void HomeWalletViewController::onRefresh(UIRefreshControl* control) {
    control->endRefreshing(); // the loading cover takes over
    appInit();
}

void HomeWalletViewController::appInit(Action onLoaded) {
    if (!isOpen() || !ZPay::shared()->isLogged()) return;
    showLoading(true);
    // Raised before the request and lowered first thing in the answer, so failures count as
    // finished too.
    ++callsUnderWay;
    viewModel->refreshUserProfile(whileOpen([this, onLoaded](const auto& profile, const auto& error) {
        --callsUnderWay;
        if (!profile) return profileFailed(error);
        EncryptUtils::checkDeviceID();
        // In the QR flow showQRPaymentVC has hidden the body, and a reload must not bring it back.
        if (ZPay::shared()->flow->exportRouter != RouteExport::QR_PAYMENT) setSigned(true);
        utilitiesCollectionView->reloadData(); // both take taps only from a verified user
        hsCycleGalleryView->reloadData();
        loadForIdentity(onLoaded);
    }));
}

// The home goes on with the profile that it has. Without an error nothing was sent: there is no network, and the user
// has been told, as of a failed key check.
void HomeWalletViewController::profileFailed(const std::optional<AppError>& error) {
    if (isLeftToTheKit(error)) return showLoading(false);
    allApiFinish();
    if (!error || GlobalServices::serviceManager().isPinningFail) return;
    // With an earlier profile an alert is enough. Without one there is nobody to show, so the
    // invalid token notice replaces the body.
    if (ZPay::shared()->userProfile) return showAlertTypeSystem(messageOf(error));
    showTokenInvalidView(String::invalidDataTitle(), String::da_co_loi_xay_ra_vui_long_thu_lai_sau());
}

// For a verified user `onLoaded` runs before this returns. Otherwise it waits for the status, and
// is dropped if the error is left to the kit.
void HomeWalletViewController::loadForIdentity(Action onLoaded) {
    if (!viewModel->kycSuccess()) return callKycStatus(std::move(onLoaded));
    callIfKycSuccess();
    if (onLoaded) onLoaded();
}

void HomeWalletViewController::callIfKycSuccess() {
    kycStatusNotFound = false;
    // Expired before the two calls below, otherwise they could show amounts from before the
    // reload.
    balances().expire();
    showBalance(Balances::Main);
    showBalance(Balances::Bonus);
    allFunctionsIcon->enable();
    if (ZPay::shared()->supportBanks().isEmpty()) callSupportBankList({});
    allApiFinish();
    const auto flow = ZPay::shared()->flow->exportRouter;
    if (flow == RouteExport::XQ_PAYMENT || (flow == RouteExport::HOME && !Config::isWalletApp())) callHistory();
}

void HomeWalletViewController::callKycStatus(Action onLoaded) {
    if (!Config::isWalletApp()) callHistory();
    ++callsUnderWay;
    viewModel->kycStatus(whileOpen([this, onLoaded](const auto& status, const auto& error) {
        --callsUnderWay;
        if (isLeftToTheKit(error)) return showLoading(false);
        // An error comes with the last status there was. Only one that this answer has brought is in the profile.
        const auto& profile = ZPay::shared()->userProfile;
        // For example, a status with an error counts as found if the profile holds a status, and
        // as not found if it holds none. No status at all is not found.
        kycStatusNotFound = !status || (error && !(profile && profile->kycStatus));
        allApiFinish();
        if (onLoaded) onLoaded();
    }));
}

void HomeWalletViewController::callHistory() {
    const auto show = whileOpen([this](const auto& page, const auto&) {
        activityLoadingTransactionHistory->stopAnimating();
        updateHistoryView(page.has_value());
    });
    activityLoadingTransactionHistory->startAnimating();
    historyViewModel->getTransactionHistory(true, 5, show);
}

// May run several times in a pass. If two passes overlap, the first answer lowers the count from 2
// to 1 and the cover stays, while the views are already updated.
void HomeWalletViewController::allApiFinish() {
    if (callsUnderWay == 0) showLoading(false);
    runOnUIThread(this, whileOpen([this] { updateView(); }));
}

// --- Banks

// Calls back only when it is known which cards the user has; "906" says that there are none.
void HomeWalletViewController::callLinkCards(Action callBack) {
    showLoading(true);
    linkBankViewModel->getLinkBankCards(whileOpen([this, callBack](const auto& cards, const auto& error) {
        // "906" is let through as an answer: a user without cards must still reach the callback,
        // which can then offer to link one.
        if (!cards && !hasCode(error, "906")) {
            showLoading(false);
            if (error && !isLeftToTheKit(error)) showAlertTypeSystem(messageOf(error));
            return;
        }
        const auto finish = [this, callBack] {
            showLoading(false);
            callBack();
        };
        const bool knowsBanks = ZPay::shared()->SUPPORT_BANK && keychain().isMasterDataCurrent(BANK_LINK_INFO);
        // The bank list is fetched if it is missing or out of date. `finish` does not look at the
        // outcome, so a failed list does not hold up the caller.
        knowsBanks ? finish() : callSupportBankList(finish);
    }));
}

void HomeWalletViewController::callSupportBankList(Action then) {
    SupportedBanks::load(whileOpen([then](const auto&) {
        if (then) then();
    }));
}
