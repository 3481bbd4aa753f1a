/*
 * Creates the one session behind the facade and manages its token, user and flow. `signIn` drops
 * the records of a different user, stores the new credentials in the preferences and then takes
 * them over. `beginFlow` ends the flow at hand and installs a fresh one, while `beginPage` does so
 * only when none is open. Observers set in the constructor react whenever the configuration or the
 * profile is assigned.
 */
#include "ZuvelaPay.h"

#include "Platform/Devices/LAContext.h"
#include "Platform/Foundation/NSManagedObjectContext.h"
#include "Platform/Foundation/PrivateFile.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/Web/WKWebView.h"
#include "Supports/Extensions/String+Phone.h"
#include "Supports/Stores/Preferences.h"

ZPay::ZPay() : session(std::make_shared<ZuvelaPay>()) {}

ZPay& ZPay::shared() {
    static ZPay& instance = *new ZPay; // lives as long as the process, also while it ends
    instance->loadToken();
    return instance;
}

const QString& ZPay::unit() const { return session->unit; }

// The wallet home's icons and banners are in memory before it shows them.
static void loadPictures(const ResponseAppConfig& config) {
    QStringList addresses;
    // An absent service list counts as an empty one.
    for (const auto& service : config.service.value_or(QList<ResponseAppConfig::Service>())) {
        addresses.append(service.icon);
    }
    if (config.image) {
        for (const auto& banner : config.image->topBanner) addresses.append(banner.imgBanner());
        for (const auto& banner : config.image->centerBanner) addresses.append(banner.img);
    }
    for (const auto& address : addresses) std::make_shared<UIImageView>()->setImage(URL(QUrl(address)));
}

ZuvelaPay::ZuvelaPay() {
    // The handlers hold `this`, which stays valid because the session can't be copied. Assigning
    // nothing runs them too: `forgetUser` thereby empties `currentSessionPhone`, while the picture
    // loading is skipped.
    APP_CONFIG.didSet = [this] {
        if (APP_CONFIG) loadPictures(*APP_CONFIG);
    };
    userProfile.didSet = [this] { currentSessionPhone = userProfile ? userProfile->userID : QString(); };
}

void ZuvelaPay::loadToken() { BEAR_TOKEN = Preferences::instance().getStringOrEmpty(PreferencesKey::BEAR_TOKEN); }

bool ZuvelaPay::isSupportFaceId() {
    LAContext context;
    // When biometry can't be used, `hasTouchId` keeps its earlier value, so it means something
    // only after a true result.
    if (!context.canEvaluatePolicy()) return false;
    hasTouchId = context.biometryType() != LAContext::BiometryType::faceID;
    return true;
}

NSManagedObjectContext& ZuvelaPay::persistentContainer() {
    if (!localDatabase) {
        localDatabase = std::make_shared<NSManagedObjectContext>(PrivateFile::dataFolder() + "/SDKLocalDB.sqlite");
    }
    return *localDatabase;
}

// --- The flow and the user

HostFlow& ZuvelaPay::beginFlow(HostFlow::Answer callBackEndFlow) {
    // The old flow has to end while `flow` still points to it; the lines below replace it. The
    // returned reference belongs to the new flow, so it shouldn't be kept beyond the next
    // replacement.
    flow->end();
    clearSession();
    flow = std::make_shared<HostFlow>();
    flow->begin(std::move(callBackEndFlow));
    return *flow;
}

void ZuvelaPay::beginPage() {
    if (!flow->isOpen()) beginFlow();
}

// Of the old flow only `isOver` is carried into the new one.
void ZuvelaPay::clearSession() { flow = std::make_shared<HostFlow>(flow->isOver()); }

static void forgetUser(ZuvelaPay& kit) {
    kit.userProfile = std::nullopt;
    kit.biometricInfo = nullptr;
    kit.TempRequestForgotPasscode.reset();
    kit.LINKED_BANK.reset();
    kit.SUPPORT_BANK.reset();
    kit.IBFT_BANKS.reset();
    kit.APP_CONFIG = std::nullopt;
    kit.APP_CONFIG_TEMPLATE.reset();
    WKWebView::forgetUser();
}

void ZuvelaPay::signIn(const UserSession& user) {
    // Has to run before the last line of this method, after which every user would look the same.
    if (!isSameUser(user)) forgetUser(*this);
    auto& preferences = Preferences::instance();
    const auto last = preferences.getString(PreferencesKey::PHONE_FROM_APP);
    // Read before the number is overwritten below. Both sides are formatted first, so a country
    // code alone doesn't cost the user their recipients. Without a stored number there is nothing
    // to compare, and nothing is cleared.
    if (last && formatPhoneWithoutCountryCode(*last) != formatPhoneWithoutCountryCode(user.phone))
        preferences.clear(PreferencesKey::LATEST_USER_TRANSFERS);
    preferences.setString(PreferencesKey::PHONE_FROM_APP, user.phone);
    preferences.setString(PreferencesKey::USER_PHONE, user.phone);
    // Every access to the shared facade takes the stored token.
    preferences.setString(PreferencesKey::BEAR_TOKEN, user.BEAR_TOKEN);
    // Replaces only the `UserSession` part; the flow, the language and the loaded records are left
    // alone.
    static_cast<UserSession&>(*this) = user;
}
