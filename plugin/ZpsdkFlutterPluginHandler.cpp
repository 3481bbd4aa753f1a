/*
 * Finds the function for a call's method name in a table, and lets it read the arguments, call the
 * shared facade and answer. Flows and questions answer from the facade's callback, a broadcast
 * right after it is handed over, and an unknown name at once as not implemented.
 */
#include "ZpsdkFlutterPluginHandler.h"

#include "ChannelArguments.h"
#include "ChannelReplies.h"

namespace {

using Method = void (*)(const ChannelArguments&, const FlutterResult&);

void goToHome(const ChannelArguments& arguments, const FlutterResult& result) {
    // Some keys change on the way: "isAppFirstInit" becomes "isFirstInitZPApp". What the host left
    // out is passed as an empty text, not as a missing key.
    ZPay::shared().showZPHomeWallet(arguments.session({{"versionApp", arguments.text("versionApp")},
                                                       {"payload", arguments.text("payload")},
                                                       {"isFirstInitZPApp", arguments.text("isAppFirstInit")}}),
                                    flowReply(result));
}

void goQR(const ChannelArguments& arguments, const FlutterResult& result) {
    ZPay::shared().showZPQRScanner(arguments.sessionTexts(), notiFlowReply(result));
}

void goXQPayment(const ChannelArguments& arguments, const FlutterResult& result) {
    // An amount that is missing or malformed goes on as 0.
    ZPay::shared().showXQPayment(arguments.session({{"orderId", arguments.text("orderID")},
                                                    {"bookingId", arguments.text("bookingId")},
                                                    {"amount", arguments.integer("paymentAmount")}}),
                                 flowReply(result));
}

void goConfirmPaymentAppInApp(const ChannelArguments& arguments, const FlutterResult& result) {
    // Bank details with a missing or mistyped field count as none, and then the wallet pays.
    ZPay::shared().showZPPayment(
        arguments.session({{"orderId", arguments.text("orderID")}, {"amount", arguments.integer("amount")}}),
        arguments.bankDetail(), notiFlowReply(result));
}

void goTopup(const ChannelArguments& arguments, const FlutterResult& result) {
    // Falls back to 10000 when the amount is missing or malformed; a given "0" stays 0.
    ZPay::shared().showZPTopup(arguments.session({{"amount", arguments.integer("amountTopup", 10000)}}),
                               notiFlowReply(result));
}

void goLinkBank(const ChannelArguments& arguments, const FlutterResult& result) {
    ZPay::shared().showZPLinkBank(arguments.session(), notiFlowReply(result));
}

void getSourceOfFund(const ChannelArguments& arguments, const FlutterResult& result) {
    // The callback holds its own copy of `result`, because the reference may end before the answer
    // comes.
    ZPay::shared().getMerchantSof(arguments.session({{"amount", arguments.integer("amount")}}),
                                  [result](const ResponseMerchantSof& sources) { result(jsonText(sources)); });
}

void getSelectedLanguage(const ChannelArguments&, const FlutterResult& result) {
    // `result` can be passed as it is, since its variant can be built from the text that the
    // facade gives.
    ZPay::shared().getSelectedLanguage(result);
}

void broadcastNotification(const ChannelArguments& arguments, const FlutterResult& result) {
    ZPay::shared().broadcastNotification(arguments.text("payload"));
    // The facade has no callback here, so the call is answered at once, with no value.
    result({});
}

void getSDKVersion(const ChannelArguments&, const FlutterResult& result) { ZPay::shared().showVerInformation(result); }

}

void ZpsdkFlutterPluginHandler::handle(const FlutterMethodCall& call, FlutterResult result) {
    static const QMap<QString, Method> methods{
        {"goToHome", goToHome},
        {"goQR", goQR},
        {"goXQPayment", goXQPayment},
        {"confirmPaymentAppInApp", goConfirmPaymentAppInApp},
        {"goTopup", goTopup},
        {"goLinkBank", goLinkBank},
        {"getSourceOfFund", getSourceOfFund},
        {"getLanguage", getSelectedLanguage},
        {"broadcastNotification", broadcastNotification},
        {"getSDKVersion", getSDKVersion},
    };
    const auto method = methods.value(call.method);
    // The map gives a null pointer for a name that it doesn't hold.
    if (!method) return result(FlutterMethodNotImplemented{});
    // The arguments are a temporary that ends with this call, so a function must copy what its
    // callback needs.
    method(ChannelArguments(call.arguments), result);
}
