/*
 * Holds the entry points through which a host opens the kit's flows. Most describe themselves in
 * an Entry and hand it to begin, which creates the flow, signs the user in and sets the language;
 * then showStartUp opens the first screen, so all settings must be made before it. The host's
 * callback is wrapped into a HostFlow::Answer, which reports either separate flags or a JSON text.
 * goZPUPCPayment goes another way: it keeps the session as it is and opens a web page.
 */
#include "Platform/Foundation/JSONAny.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Stores/Preferences.h"
#include "ZuvelaPay.h"

namespace {

using Dictionary = ZPay::Dictionary;

// In what the entry points differ.
struct Entry {
    // Where the flow leads after start-up; every entry has to name one, as there is no default.
    RouteExport route;
    bool isWallet = false; // starts without linked cards
    // Without it a "payload" from the host is ignored, even for a wallet entry.
    bool takesPayload = false;
    bool isVietnameseByDefault = false;
    bool keepsPaymentInfo = false;
};

// Each text is stored as a QString, the type that begin asks for when it reads the values back.
Dictionary dictionary(const ZPay::Texts& texts) {
    Dictionary dictionary;
    for (const auto& [key, text] : texts.asKeyValueRange()) dictionary.insert(key, text);
    return dictionary;
}

// The common start of a flow. The returned reference is to the kit's new flow, and nothing is
// shown until the caller calls showStartUp on it.
HostFlow& begin(ZuvelaPay& kit, const Entry& entry, const Dictionary& session, HostFlow::Answer callBack) {
    const auto text = [&](const char* key) { return value<QString>(session, key); };
    // Comes first, because the route, payload and payment data below belong to the new flow and
    // not to the one before.
    auto& flow = kit.beginFlow(std::move(callBack));
    flow.exportRouter = entry.route;
    if (entry.takesPayload) flow.notiPayloadFromAppInit = text("payload");
    if (entry.keepsPaymentInfo) flow.paymentInfo = session;

    // The values go by position: phone, token, client key, tenant. A key that the host left out
    // arrives as an empty optional. The phone loses its country code here, so the rest of the kit
    // sees one form of it.
    kit.signIn({formatPhoneWithoutCountryCode(getString(text("phone"))), text("accessToken"), text("clientKey"),
                text("tenantId")});
    // Set anew for each flow, so the language of the last one doesn't carry over.
    kit.language = entry.isVietnameseByDefault ? exactLanguage(getString(text("language")))
                                               : languageOf(getString(text("language")));
    if (entry.isWallet) kit.LINKED_BANK.reset();
    return flow;
}

// --- The forms of the answer

// The flags, when the signal is the end of a flow.
HostFlow::Answer values(ZPay::NotiFlowCallback callback) {
    // The answer owns the callback, as it is called long after the entry point has returned.
    return [callback = std::move(callback)](const HostFlow& flow, const std::any& signal) {
        if (!callback) return;
        // The pointer form of any_cast gives null for a signal of another type, where the other
        // form would throw.
        const auto* data = std::any_cast<Dictionary>(&signal);
        // Any other signal gets this fixed answer, whatever flags the flow has by then.
        if (!data || !value<bool>(*data, Report::endFlow)) return callback(false, 2, false, false, false, false);
        callback(flow.isInValidData, flow.transactionStatus(), flow.isBackFromHomePage, flow.isFlowComplete,
                 flow.isTokenExpired, flow.isEndFlowForNoti);
    };
}

HostFlow::Answer values(ZPay::FlowCallback callback) {
    // An absent callback is passed on as absent. Wrapped in the lambda below it would look
    // present, pass the check in the other overload and then be called.
    if (!callback) return values(ZPay::NotiFlowCallback());
    return values([callback = std::move(callback)](bool isInValidData, int transactionStatus, bool isBackFromHomePage,
                                                   bool isFlowComplete, bool isTokenExpired, bool) {
        // The sixth flag is dropped, as this form of callback has no place for it.
        callback(isInValidData, transactionStatus, isBackFromHomePage, isFlowComplete, isTokenExpired);
    });
}

// Empty when a value has no form in JSON.
void report(const ZPay::TextCallback& callback, const Dictionary& values) {
    if (callback) callback(QString::fromUtf8(JSON::encodeAny(values).value_or(QByteArray())));
}

HostFlow::Answer flagText(ZPay::TextCallback callback) {
    // Ignores the signal and reports the flags as they stand, unlike the answers above, which look
    // for the end of the flow.
    return [callback = std::move(callback)](const HostFlow& flow, const std::any&) {
        report(callback, {{"isInValidData", flow.isInValidData},
                          {"transactionStatus", qint64(flow.transactionStatus())},
                          {"isBackFromHomePage", flow.isBackFromHomePage},
                          {"isFlowComplete", flow.isFlowComplete},
                          {"isTokenExpired", flow.isTokenExpired}});
    };
}

}

void ZPay::showZPHomeWallet(const Dictionary& host, FlowCallback callback) {
    const auto text = [&](const char* key) { return value<QString>(host, key); };
    auto& flow = begin(*session, {.route = RouteExport::HOME, .isWallet = true, .takesPayload = true}, host,
                       values(std::move(callback)));
    // A key that the host leaves out keeps the kit's earlier value.
    session->URL_PARTNER = text("baseUrl").value_or(session->URL_PARTNER);
    session->versionApp = text("versionApp").value_or(session->versionApp);
    // Must follow begin, which has just set the language. This is the entry point that also saves
    // it.
    Preferences::instance().setString(PreferencesKey::LANGUAGE, rawValue(session->language));

    const auto firstStart = text("isFirstInitZPApp");
    // The key is there even when the host gave no value: "1" arrives as 1, an absent text as an
    // empty optional.
    flow.showStartUp(
        QMap<QString, std::optional<qint64>>{
            {"isFirstInitZPApp", firstStart ? std::optional(intValue(*firstStart)) : std::nullopt}},
        false);
}

void ZPay::showZPWallet(const Texts& host, NotiFlowCallback callback) {
    begin(*session, {.route = RouteExport::HOME, .isWallet = true, .takesPayload = true}, dictionary(host),
          values(std::move(callback)))
        .showStartUp();
}

void ZPay::showZPQRScanner(const Texts& host, NotiFlowCallback callback) {
    begin(*session, {.route = RouteExport::QR_PAYMENT, .isVietnameseByDefault = true}, dictionary(host),
          values(std::move(callback)))
        .showStartUp();
}

void ZPay::showZPPayment(const Dictionary& host, const std::optional<BaseBankObjectValue>& model,
                         NotiFlowCallback callback) {
    // The model is copied into the std::any, so the host's object needn't outlive the call.
    // Without a model the std::any is empty.
    begin(*session, {.route = RouteExport::ZJ_PAYMENT, .keepsPaymentInfo = true}, host, values(std::move(callback)))
        .showStartUp(model ? std::any(*model) : std::any());
}

void ZPay::showZPTopup(const Dictionary& host, NotiFlowCallback callback) {
    begin(*session, {.route = RouteExport::ZP_TOPUP, .keepsPaymentInfo = true}, host, values(std::move(callback)))
        .showStartUp();
}

void ZPay::showZPLinkBank(const Dictionary& host, NotiFlowCallback callback) {
    begin(*session, {.route = RouteExport::ZP_LINKBANK}, host, values(std::move(callback))).showStartUp();
}

void ZPay::showXQPayment(const Dictionary& host, FlowCallback callback) {
    begin(*session, {.route = RouteExport::XQ_PAYMENT, .isVietnameseByDefault = true, .keepsPaymentInfo = true}, host,
          values(std::move(callback)))
        .showStartUp();
}

// Takes the same route as showXQPayment, but answers with a JSON text.
void ZPay::showZuvelaPayPayment(const Dictionary& host, TextCallback callback) {
    begin(*session, {.route = RouteExport::XQ_PAYMENT, .keepsPaymentInfo = true}, host, flagText(std::move(callback)))
        .showStartUp();
}

void ZPay::showZuvelaPayWallet(const Texts& host, TextCallback callback) {
    begin(*session, {.route = RouteExport::HOME, .isWallet = true}, dictionary(host), flagText(std::move(callback)))
        .showStartUp();
}

void ZPay::showZuvelaPayQRScanner(const Texts& host, TextCallback callback) {
    begin(*session, {.route = RouteExport::QR_PAYMENT}, dictionary(host), flagText(std::move(callback))).showStartUp();
}

void ZPay::goZPUPCPayment(const Texts& host, TextCallback callback) {
    // Doesn't use begin, so neither the user nor the language changes. The message of the page
    // goes out under "Data"; if it has no form in JSON, the host gets an empty text.
    session->beginFlow([callback = std::move(callback)](const HostFlow& flow, const std::any& message) {
        report(callback, {{"isFlowComplete", flow.isFlowComplete}, {"Data", message}});
    });
    // Fills in a tenant only when none is set, and it stays in the session after this call. It
    // comes before the page opens.
    if (getString(session->TENANT_ID).isEmpty()) session->TENANT_ID = rawValue(TenantXQID::XQ_APP);
    WireframeService::openInAppBrowser("ZPUPCPaymentViewController",
                                       Settings::shared().checkoutDemoBase + "/checkout/aeltro/demo-mobile", host);
}
