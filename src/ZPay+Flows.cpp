#include "Platform/Foundation/JSONAny.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Phone.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Stores/Preferences.h"
#include "ZuvelaPay.h"

namespace {

using Dictionary = ZPay::Dictionary;
using FlowResult = ZuvelaPay::FlowResult;
using EndOfFlow = std::function<void(std::any signal)>;

constexpr FlowResult nothingDone{false, int(TransactionStatus::NEW), false, false, false, false};

// In what the entry points differ.
struct Flow {
    RouteExport route;
    bool isWallet = false; // starts without linked cards and a typed code
    bool takesPayload = false;
    bool isVietnameseByDefault = false;
    bool forgetsBanks = false;
    bool keepsPaymentInfo = false;
    bool resetsNotiFlag = true;
};

Dictionary dictionary(const ZPay::Texts& texts) {
    Dictionary dictionary;
    for (const auto& [key, text] : texts.asKeyValueRange()) dictionary.insert(key, text);
    return dictionary;
}

// Only for two entry points, whose hosts rely on it.
Language exactLanguage(const std::optional<QString>& text) {
    return getString(text).isEmpty() || text == "vi" ? Language::vi : Language::en;
}

void takeSession(ZuvelaPay& kit, const Flow& flow, const Dictionary& session) {
    const auto text = [&](const char* key) { return value<QString>(session, key); };
    kit.exportRouter = flow.route;
    kit.takeToken(text("accessToken"));
    kit.takePhone(formatPhoneWithoutCountryCode(getString(text("phone"))), flow.forgetsBanks);
    kit.CLIENT_KEY = text("clientKey");
    kit.TENANT_ID = text("tenantId");
    kit.language =
        flow.isVietnameseByDefault ? exactLanguage(text("language")) : languageOf(getString(text("language")));
    if (flow.isWallet) {
        kit.LINKED_BANK.reset();
        kit.TempEnterOTP.clear();
    }
    if (flow.takesPayload) kit.notiPayloadFromAppInit = text("payload");
    if (flow.keepsPaymentInfo) kit.paymentInfo = session;
}

void resetFlags(ZuvelaPay& kit, bool notiFlagToo) {
    const bool isEndFlowForNoti = kit.isEndFlowForNoti;
    kit.setFlowResult(nothingDone);
    if (!notiFlagToo) kit.isEndFlowForNoti = isEndFlowForNoti;
}

void open(ZuvelaPay& kit, const Flow& flow, const Dictionary& session, EndOfFlow callBack, std::any data = {}) {
    kit.beginFlow();
    resetFlags(kit, flow.resetsNotiFlag);
    takeSession(kit, flow, session);
    WireframeService::open(Route::SPLASH_SCREEN, std::move(data), kit.weak_from_this());
    kit.callBackEndFlow = std::move(callBack);
}

// The flags as they stand then, when the signal is the end of a flow.
FlowResult resultOf(ZuvelaPay& kit, const std::any& signal) {
    const auto* data = std::any_cast<Dictionary>(&signal);
    return data && value<bool>(*data, "endFlow") ? kit.flowResult() : nothingDone;
}

EndOfFlow values(ZuvelaPay& kit, ZPay::NotiFlowCallback callback) {
    return [&kit, callback = std::move(callback)](const std::any& signal) {
        if (callback) std::apply(callback, resultOf(kit, signal));
    };
}

EndOfFlow values(ZuvelaPay& kit, ZPay::FlowCallback callback) {
    return values(kit, [callback = std::move(callback)](bool isInValidData, int transactionStatus,
                                                        bool isBackFromHomePage, bool isFlowComplete,
                                                        bool isTokenExpired, bool) {
        if (callback) callback(isInValidData, transactionStatus, isBackFromHomePage, isFlowComplete, isTokenExpired);
    });
}

// Empty when a value has no form in JSON.
void report(const ZPay::TextCallback& callback, const Dictionary& values) {
    if (callback) callback(QString::fromUtf8(JSON::encodeAny(values).value_or(QByteArray())));
}

EndOfFlow flagText(ZuvelaPay& kit, ZPay::TextCallback callback) {
    return [&kit, callback = std::move(callback)](const std::any&) {
        report(callback, {{"isInValidData", kit.isInValidData},
                          {"transactionStatus", qint64(kit.transactionStatus)},
                          {"isBackFromHomePage", kit.isBackFromHomePage},
                          {"isFlowComplete", kit.isFlowComplete},
                          {"isTokenExpired", kit.isTokenExpired}});
    };
}

}

void ZPay::showZPHomeWallet(const Dictionary& host, FlowCallback callback) {
    const Flow flow{.route = RouteExport::HOME, .isWallet = true, .takesPayload = true, .forgetsBanks = true};
    const auto text = [&](const char* key) { return value<QString>(host, key); };
    session->beginFlow();
    takeSession(*session, flow, host);
    session->URL_PARTNER = text("baseUrl").value_or(session->URL_PARTNER);
    session->versionApp = text("versionApp").value_or(session->versionApp);
    Preferences::instance().setString(PreferencesKey::LANGUAGE, rawValue(session->language));

    const auto firstStart = text("isFirstInitZPApp");
    const QMap<QString, std::optional<qint64>> data{
        {"isFirstInitZPApp", firstStart ? std::optional(intValue(*firstStart)) : std::nullopt}};
    WireframeService::open(Route::SPLASH_SCREEN, data, session, false);
    resetFlags(*session, false);
    session->callBackEndFlow = values(*session, std::move(callback));
}

void ZPay::showZPWallet(const Texts& host, NotiFlowCallback callback) {
    open(*session, {.route = RouteExport::HOME, .isWallet = true, .takesPayload = true, .forgetsBanks = true},
         dictionary(host), values(*session, std::move(callback)));
}

void ZPay::showZPQRScanner(const Texts& host, NotiFlowCallback callback) {
    open(*session, {.route = RouteExport::QR_PAYMENT, .isVietnameseByDefault = true, .forgetsBanks = true},
         dictionary(host), values(*session, std::move(callback)));
}

void ZPay::showZPPayment(const Dictionary& host, const std::optional<BaseBankObjectValue>& model,
                         NotiFlowCallback callback) {
    open(*session, {.route = RouteExport::ZJ_PAYMENT, .keepsPaymentInfo = true}, host,
         values(*session, std::move(callback)), model ? std::any(*model) : std::any());
}

void ZPay::showZPTopup(const Dictionary& host, NotiFlowCallback callback) {
    open(*session, {.route = RouteExport::ZP_TOPUP, .keepsPaymentInfo = true}, host,
         values(*session, std::move(callback)));
}

void ZPay::showZPLinkBank(const Dictionary& host, NotiFlowCallback callback) {
    open(*session, {.route = RouteExport::ZP_LINKBANK}, host, values(*session, std::move(callback)));
}

void ZPay::showXQPayment(const Dictionary& host, FlowCallback callback) {
    open(*session, {.route = RouteExport::XQ_PAYMENT, .isVietnameseByDefault = true, .keepsPaymentInfo = true}, host,
         values(*session, std::move(callback)));
}

void ZPay::showZuvelaPayPayment(const Dictionary& host, TextCallback callback) {
    open(*session, {.route = RouteExport::XQ_PAYMENT, .keepsPaymentInfo = true, .resetsNotiFlag = false}, host,
         flagText(*session, std::move(callback)));
}

void ZPay::showZuvelaPayWallet(const Texts& host, TextCallback callback) {
    open(*session, {.route = RouteExport::HOME, .isWallet = true, .forgetsBanks = true, .resetsNotiFlag = false},
         dictionary(host), flagText(*session, std::move(callback)));
}

void ZPay::showZuvelaPayQRScanner(const Texts& host, TextCallback callback) {
    open(*session, {.route = RouteExport::QR_PAYMENT, .forgetsBanks = true, .resetsNotiFlag = false}, dictionary(host),
         flagText(*session, std::move(callback)));
}

void ZPay::goZPUPCPayment(const Texts& host, TextCallback callback) {
    session->beginFlow();
    resetFlags(*session, true);
    if (getString(session->TENANT_ID).isEmpty()) session->TENANT_ID = rawValue(TenantXQID::XQ_APP);
    session->callBackEndFlow = [kit = session.get(), callback = std::move(callback)](const std::any& message) {
        report(callback, {{"isFlowComplete", kit->isFlowComplete}, {"Data", message}});
    };
    WireframeService::openInAppBrowser("ZPUPCPaymentViewController",
                                       Settings::shared().checkoutDemoBase + "/checkout/aeltro/demo-mobile", host);
}
