#pragma once

#include "ZuvelaPaySDK/ResponseMerchantSof.h"

#include <QMap>
#include <any>
#include <functional>
#include <memory>

#ifdef ZUVELAPAY_BUILDING
#define ZUVELAPAY_EXPORT Q_DECL_EXPORT
#else
#define ZUVELAPAY_EXPORT Q_DECL_IMPORT
#endif

class ZuvelaPay;

// The facade through which a host app reaches the kit, on its main thread.
//
// A flow opens over the host's own screens with the host's session: a dictionary with "accessToken", "clientKey",
// "tenantId", "phone" (texts) and optionally "language" ("vi" or "en"). The callback comes when the flow has ended; where
// the host shows no window, right after the call.
class ZUVELAPAY_EXPORT ZPay {
public:
    // Texts are QString and numbers int or qint64; a value of another type counts as missing.
    using Dictionary = QMap<QString, std::any>;
    using Texts = QMap<QString, QString>;

    // How a flow ended. The status is 0 in progress, 1 success, -1 failure, 2 nothing done.
    using FlowCallback = std::function<void(bool isInValidData, int transactionStatus, bool isBackFromHomePage,
                                            bool isFlowComplete, bool isTokenExpired)>;
    using NotiFlowCallback = std::function<void(bool isInValidData, int transactionStatus, bool isBackFromHomePage,
                                                bool isFlowComplete, bool isTokenExpired, bool isEndFlowForNoti)>;
    using TextCallback = std::function<void(const QString&)>;

    static ZPay& shared();

    ZPay();

    // The sign behind amounts.
    const QString& unit() const;

    // The wallet's home. Optional: "payload", a push message to open there.
    void showZPWallet(const Texts& session, NotiFlowCallback callback);
    // The same for a wallet's own app. Optional too, as texts: "versionApp", "isFirstInitZPApp" ("10" greets a user who
    // is back, "11" a new one), and "baseUrl", the API address of the tenant PELTOPAY.
    void showZPHomeWallet(const Dictionary& session, FlowCallback callback);
    // Scans a code and pays it. Needs only the session.
    void showZPQRScanner(const Texts& session, NotiFlowCallback callback);
    // Pays an order: "amount" (a number) and "orderId". `model` is the bank or card to pay from, one of those that
    // `getMerchantSof` gave; without one the wallet pays.
    void showZPPayment(const Dictionary& session, const std::optional<BaseBankObjectValue>& model,
                       NotiFlowCallback callback);
    // Tops the wallet up by "amount" (a number above 0).
    void showZPTopup(const Dictionary& session, NotiFlowCallback callback);
    // Links a bank or card. Needs only the session.
    void showZPLinkBank(const Dictionary& session, NotiFlowCallback callback);
    // Pays a ticket: "amount" (a number), "orderId" and "bookingId".
    void showXQPayment(const Dictionary& session, FlowCallback callback);

    // The older forms of `showXQPayment`, `showZPWallet` (without "payload") and `showZPQRScanner`: the callback gets
    // the same values as the text of a JSON object.
    void showZuvelaPayPayment(const Dictionary& session, TextCallback callback);
    void showZuvelaPayWallet(const Texts& session, TextCallback callback);
    void showZuvelaPayQRScanner(const Texts& session, TextCallback callback);

    // A demonstration of the web checkout. In place of a session: "url" and optionally "option", both for its page.
    void goZPUPCPayment(const Texts& session, TextCallback callback);

    // Questions that open no screen. While a flow is open, those about another user or tenant fail.
    // The banks and cards that could pay "amount" (a number).
    void getMerchantSof(const Dictionary& session, std::function<void(const ResponseMerchantSof&)> callback);
    // Needs only the session. The answer is {"isSuccess": true, "balance": 150000} or {"isSuccess": false}.
    void getWalletBalance(const Texts& session, TextCallback callback);
    void getSelectedLanguage(const TextCallback& callback) const;
    void showVerInformation(const TextCallback& callback) const;
    void showDemoVerInformation(const TextCallback& callback) const;

    // Hands a push message's payload to the kit's screens.
    void broadcastNotification(const QString& payload);

    void showPasswordAndSecurity(const std::any& data = {});
    // A hook without behaviour: it never calls back.
    void callLivenessFaceDetect(const std::any& vc, const std::function<void(std::any)>& callback);

    // The kit's own side: the session that its screens and services read and write.
    ZuvelaPay* operator->() const { return session.get(); }

private:
    std::shared_ptr<ZuvelaPay> session;
};
