/*
 * Loads what a flow needs before its first screen opens. appInit asks for the user's profile,
 * getAppConfig follows with the configuration, and handlerCompleteFetchConfig ends the chain in
 * navigateTo, the welcome screen or a notice. The answers to both requests pass goesOn first.
 */
#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Features/StartUp/SplashScreenViewController.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIWindow.h"
#include "Supports/Configuration/Config.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

// What the first screens of a process would stall on, done while the first answer is under way.
static void warmUp() {
    static bool isWarm = false;
    const auto window = UIWindow::key();
    // The window is tested first: without one isWarm stays false, and a later call can still do
    // the work.
    if (!window || std::exchange(isWarm, true)) return;
    for (const char* layout : {"HomeWalletViewController", "UtilitiesCollectionViewCell", "CustomTabBar"})
        LayoutFile::rehearse(layout, window->bounds().size(), window->scale());
    if (Config::merchant() == MERCHANT::ZuvelaPay) ZPay::shared()->persistentContainer();
}

void SplashScreenViewController::appInit() {
    walletViewModel->getUserProfile(weakly(this, [this](const auto& profile, const auto& error) {
        if (!goesOn(error)) return;
        if (!profile) return endWithInvalidData();
        EncryptUtils::checkDeviceID();
        getAppConfig();
    }));
    runOnUIThread(this, warmUp);
}

// True can still come with an error, one that is not left to the kit, so callers have to cope with
// a missing result themselves.
bool SplashScreenViewController::goesOn(const std::optional<AppError>& error) const {
    return isOpen() && signalNoti == 0 && !isLeftToTheKit(error);
}

void SplashScreenViewController::getAppConfig() {
    using Const::Keychain::CONFIG_INFO;
    auto& keychain = GlobalServices::keychainServices();
    if (ZPay::shared()->APP_CONFIG && keychain.isMasterDataCurrent(CONFIG_INFO)) return handlerCompleteFetchConfig();
    BaseViewModel::getAppConfig(weakly(this, [this, &keychain](const auto& configuration, const auto& error) {
        if (!goesOn(error)) return;
        // Marked as current only when a configuration arrived, so that after a failed fetch the
        // next run asks again.
        if (configuration) keychain.setMasterDataInfo(CONFIG_INFO);
        handlerCompleteFetchConfig(); // without one, the flow does with what there was before
    }));
}

void SplashScreenViewController::handlerCompleteFetchConfig() {
    callSupportBankList();
    const auto partner = ZPay::shared()->getPartner();
    // A partner that doesn't say whether it is linked counts as linked. Only an explicit false
    // leads past this line, and never in a wallet app.
    if (Config::isWalletApp() || !partner || partner->linked.value_or(true)) return navigateTo();
    const auto flow = ZPay::shared()->flow->exportRouter;
    if (flow == RouteExport::HOME || flow == RouteExport::ZP_HOME || flow == RouteExport::QR_PAYMENT)
        return open(Route::WELCOME_ZP);
    showModalTokenInvalid({}, String::kyc_invalid());
}

// Nothing waits for these.
void SplashScreenViewController::callSupportBankList() {
    if (!SupportedBanks::areCurrent()) SupportedBanks::load();
}
