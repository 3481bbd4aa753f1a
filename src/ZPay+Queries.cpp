#include "Features/Bases/ViewModels/MerchantSofLoader.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/JSONAny.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/NotificationNames.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

void ZPay::getMerchantSof(const Dictionary& host, std::function<void(const ResponseMerchantSof&)> callback) {
    const auto phone = value<QString>(host, "phone"), token = value<QString>(host, "accessToken"),
               tenant = value<QString>(host, "tenantId"), clientKey = value<QString>(host, "clientKey");
    const auto amount = value<qint64>(host, "amount");
    if (!phone || !token || !tenant || !amount || !clientKey) return callback({false, "FAIL", {}});

    session->takeToken(token);
    session->takePhone(*phone);
    session->CLIENT_KEY = clientKey;
    session->TENANT_ID = tenant;
    session->language = languageOf(getString(value<QString>(host, "language")));
    DispatchQueue::main().async([tenant = *tenant, amount = QString::number(*amount), callback] {
        const auto loader = std::dynamic_pointer_cast<MerchantSofLoader>(ClassRegistry::make("MerchantViewModel"));
        if (!loader) return callback({false, String::da_co_loi_xay_ra_vui_long_thu_lai_sau(), {}});
        loader->getListSof(tenant, amount, callback);
    });
}

void ZPay::getWalletBalance(const Texts& host, TextCallback callback) {
    const auto answer = [kit = session, callback](const std::optional<ResponseAccountBalance>& balance) {
        Dictionary values{{"isSuccess", balance.has_value()}};
        if (balance) values.insert("balance", balance->balance);
        callback(QString::fromUtf8(JSON::encodeAny(values).value_or(QByteArray())));
        kit->endQuery();
    };
    for (const auto* key : {"phone", "accessToken", "tenantId", "clientKey"}) {
        if (!host.contains(key)) return answer(std::nullopt);
    }
    session->takeToken(host["accessToken"]);
    session->takePhone(host["phone"]);
    session->CLIENT_KEY = host["clientKey"];
    session->TENANT_ID = host["tenantId"];
    DispatchQueue::main().async([answer] {
        std::make_shared<WalletViewModel>()->getAccountBalance(
            [answer](const auto& balance, const auto& error) { answer(error ? std::nullopt : balance); });
    });
}

void ZPay::getSelectedLanguage(const TextCallback& callback) const {
    callback(Preferences::instance().getString(PreferencesKey::LANGUAGE, rawValue(Language::vi)));
}

void ZPay::showVerInformation(const TextCallback& callback) const { callback(Config::sdkVersion); }

void ZPay::showDemoVerInformation(const TextCallback& callback) const {
    callback(MultiLangueString::text(StringVi::version) + " " + Config::sdkVersion + " " +
             rawValue(Config::environment()));
}

void ZPay::broadcastNotification(const QString& payload) {
    NotificationCenter::defaultCenter().post(NSNotificationName::zpNotify, nullptr, {{"payload", payload}});
}
