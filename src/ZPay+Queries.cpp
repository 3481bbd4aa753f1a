#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/Sources/MerchantSofLoader.h"
#include "Features/Bases/ViewModels/NotificationViewModel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/JSONAny.h"
#include "Platform/Foundation/NSObject.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Phone.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/ScreenInput.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

namespace {

// By a flow, or by a page that the host has opened alone.
bool isInUse(const ZuvelaPay& kit) {
    for (auto* shown = getTopViewController(); shown; shown = shown->presentingViewController())
        if (dynamic_cast<ScreenInput*>(shown)) return true;
    return kit.flow->isOpen();
}

// False when the question can't be sent: an open flow keeps its session, which serves its own user only.
bool takeSession(ZuvelaPay& kit, const UserSession& user) {
    if (isInUse(kit)) return kit.isSameUser(user);
    kit.signIn(user);
    return true;
}

// The question leaves in a later turn. By then another call of the host's may have replaced the session.
void askAs(const std::shared_ptr<ZuvelaPay>& kit, const UserSession& user, ZuvelaPay::Action ask,
           ZuvelaPay::Action refuse) {
    takeSession(*kit, user);
    DispatchQueue::main().async([=] { takeSession(*kit, user) ? ask() : refuse(); });
}

}

void ZPay::getMerchantSof(const Dictionary& host, std::function<void(const ResponseMerchantSof&)> callback) {
    const auto phone = value<QString>(host, "phone"), token = value<QString>(host, "accessToken"),
               tenant = value<QString>(host, "tenantId"), clientKey = value<QString>(host, "clientKey");
    const auto amount = value<qint64>(host, "amount");
    const auto refuse = [callback] { callback({false, "FAIL", {}}); };
    if (!phone || !token || !tenant || !amount || !clientKey) return refuse();

    if (!isInUse(*session)) session->language = languageOf(getString(value<QString>(host, "language")));
    const auto ask = [tenant = *tenant, amount = QString::number(*amount), callback] {
        const auto loader = std::dynamic_pointer_cast<MerchantSofLoader>(ClassRegistry::make("MerchantViewModel"));
        if (!loader) return callback({false, String::da_co_loi_xay_ra_vui_long_thu_lai_sau(), {}});
        loader->getListSof(tenant, amount, callback);
    };
    askAs(session, {*phone, *token, *clientKey, *tenant}, ask, refuse);
}

void ZPay::getWalletBalance(const Texts& host, TextCallback callback) {
    const auto answer = [kit = session, callback](const std::optional<ResponseAccountBalance>& balance) {
        Dictionary values{{"isSuccess", balance.has_value()}};
        if (balance) values.insert("balance", balance->balance);
        if (!isInUse(*kit)) kit->clearSession(); // first: the host may open its next flow or page from the callback
        callback(QString::fromUtf8(JSON::encodeAny(values).value_or(QByteArray())));
    };
    const auto refuse = [answer] { answer(std::nullopt); };
    for (const auto* key : {"phone", "accessToken", "tenantId", "clientKey"}) {
        if (!host.contains(key)) return refuse();
    }
    // Not through a view model: the balance that the session holds is a flow's.
    const auto ask = [answer] {
        ApiService::BALANCE().forHost().request(dataFor<ResponseAccountBalance>(
            [answer](const auto& balance, const auto& error) { answer(error ? std::nullopt : balance); }));
    };
    askAs(session, {host["phone"], host["accessToken"], host["clientKey"], host["tenantId"]}, ask, refuse);
}

void ZPay::getSelectedLanguage(const TextCallback& callback) const {
    callback(Preferences::instance().getString(PreferencesKey::LANGUAGE, rawValue(Language::vi)));
}

void ZPay::showVerInformation(const TextCallback& callback) const { callback(Config::sdkVersion); }

void ZPay::showDemoVerInformation(const TextCallback& callback) const {
    callback(String::version() + " " + Config::sdkVersion + " " + rawValue(Config::environment()));
}

// No screen may be there to keep it: the kit's plain pages and the system's hear of no message.
void ZPay::broadcastNotification(const QString& payload) {
    NotificationViewModel().storeIfComplete(payload);
    NotificationCenter::defaultCenter().post(NSNotificationName::zpNotify, nullptr, {{"payload", payload}});
}
