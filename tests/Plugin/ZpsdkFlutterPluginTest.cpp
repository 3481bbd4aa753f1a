#include "StandInRegistrar.h"
#include "Support/FlowTest.h"
#include "Support/StandIns.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"

namespace {

// Registered below under "SplashScreenViewController", so given() finds the flow's input here.
struct StartUp : UIViewController, ScreenInput {
    QString name;
};

class PluginTest : public FlowTest {
protected:
    void call(const QString& method, const QVariantMap& more = {}) {
        // "tenantID" and "tenantId" are both sent, and the kit has to take the first. Entries in
        // more replace defaults with the same key.
        QVariantMap arguments{{"phone", "0901234567"},           {"accessToken", "the token"}, {"tenantID", "PARTNER"},
                              {"clientKey", Backend::clientKey}, {"tenantId", "IGNORED"},      {"language", "en"}};
        arguments.insert(more);
        engine.call(method, arguments, [this](const FlutterValue& value) {
            const auto* text = std::get_if<QString>(&value);
            // A text is kept as it is and an empty value becomes "no value". Whatever else the
            // variant holds is written down as "not implemented".
            replies += text ? *text : std::holds_alternative<std::monostate>(value) ? "no value" : "not implemented";
        });
        settle();
    }
    void endFlow() {
        kit->onCloseController({{"exitSDK", true}});
        settle();
    }
    // The cast to a reference throws if another screen is on top, so a test can't read the input
    // of the wrong one.
    static std::any given() { return dynamic_cast<StartUp&>(*getTopViewController()).inputData; }

    ZuvelaPay* const kit = ZPay::shared().operator->();
    const StandIns<StartUp> startUp{{"SplashScreenViewController"}};
    StandInRegistrar engine;
    QStringList replies;
};

TEST_F(PluginTest, FlowsAnswerAtTheirEndWithTheFixedText) {
    // Left without its closing brace so that six can add a line; the comparison below appends the
    // brace to either.
    const QString five = "{\n \"isInValidData\": false,\n \"isBackFromHomePage\": true,\n \"isFlowComplete\": false,\n"
                         " \"transactionStatus\": -1,\n \"isTokenExpired\": true";
    const QString six = five + ",\n \"isEndFlowForNoti\": true";
    using enum RouteExport;
    const std::tuple<const char*, RouteExport, QString> flows[]{
        {"goToHome", HOME, five},          {"goQR", QR_PAYMENT, six},
        {"goXQPayment", XQ_PAYMENT, five}, {"confirmPaymentAppInApp", ZJ_PAYMENT, six},
        {"goTopup", ZP_TOPUP, six},        {"goLinkBank", ZP_LINKBANK, six}};
    for (const auto& [method, flow, text] : flows) {
        SCOPED_TRACE(method);
        call(method);
        EXPECT_EQ(kit->flow->exportRouter, flow);
        EXPECT_EQ(kit->TENANT_ID, "PARTNER");
        EXPECT_EQ(kit->BEAR_TOKEN, "the token");
        EXPECT_EQ(kit->language, Language::en);
        // The flow is still open, so nothing may have been answered yet.
        EXPECT_EQ(replies, QStringList());
        kit->flow->report(TransactionStatus::FAIL);
        // All three flags are set for every flow, yet only those that expect six may mention the
        // last one.
        kit->flow->isBackFromHomePage = kit->flow->isTokenExpired = kit->flow->isEndFlowForNoti = true;
        endFlow();
        // Taking the replies out also empties the list for the next flow.
        EXPECT_EQ(std::exchange(replies, {}), QStringList{text + "\n}"});
    }
}

TEST_F(PluginTest, AFlowThatANewerOneReplacesIsAnsweredToo) {
    call("goTopup");
    call("goQR");
    ASSERT_EQ(replies.size(), 1);
    // A flow that was replaced before it reported anything gives status 2 and no flag that is
    // true.
    EXPECT_TRUE(replies[0].contains("\"transactionStatus\": 2") && !replies[0].contains("true"));
    kit->flow->complete(TransactionStatus::SUCCESS);
    call("goLinkBank");
    ASSERT_EQ(replies.size(), 2);
    EXPECT_TRUE(replies[1].contains("\"transactionStatus\": 1"));
}

TEST_F(PluginTest, AmountsArePlainIntegersUnderTheirOwnKeys) {
    // A sign is accepted, but spaces, fractions and numbers beyond 64 bits give 0. For goTopup a
    // text that is no number gives 10000, while "0" stays 0. Each method reads its own key, so
    // "amount" means nothing to goXQPayment.
    const std::tuple<const char*, const char*, QString, qint64> cases[]{
        {"confirmPaymentAppInApp", "amount", "15000", 15000},
        {"confirmPaymentAppInApp", "amount", "+15", 15},
        {"confirmPaymentAppInApp", "amount", "-3", -3},
        {"confirmPaymentAppInApp", "amount", "12.5", 0},
        {"confirmPaymentAppInApp", "amount", " 15", 0},
        {"confirmPaymentAppInApp", "amount", "15\n", 0},
        {"confirmPaymentAppInApp", "amount", "99999999999999999999", 0},
        {"goXQPayment", "paymentAmount", "7", 7},
        {"goXQPayment", "amount", "7", 0},
        {"goTopup", "amountTopup", "0", 0},
        {"goTopup", "amountTopup", "ten", 10000}};
    for (const auto& [method, key, text, amount] : cases) {
        call(method, {{key, text}});
        EXPECT_EQ(value<qint64>(*kit->flow->paymentInfo, "amount"), amount) << method << ' ' << qPrintable(text);
        endFlow();
    }
    // The order's key comes in as "orderID" and is stored as "orderId".
    call("goXQPayment", {{"orderID", "O1"}, {"bookingId", "B2"}});
    EXPECT_EQ(value<QString>(*kit->flow->paymentInfo, "orderId"), "O1");
    EXPECT_EQ(value<QString>(*kit->flow->paymentInfo, "bookingId"), "B2");
}

TEST_F(PluginTest, OneArgumentThatIsNoTextEmptiesThemAll) {
    // 50000 is a number here, not a text. The amount falls back to 10000 and the tenant is empty,
    // although its own argument was a proper text.
    call("goTopup", {{"amountTopup", 50000}});
    EXPECT_EQ(value<qint64>(*kit->flow->paymentInfo, "amount"), 10000);
    EXPECT_EQ(kit->TENANT_ID, "");
}

TEST_F(PluginTest, ABankDetailCountsOnlyWhole) {
    const QString whole = R"({"bankId":"HDB","bankShortName":"HDBank","channelId":"HDBANK","cardNumber":"1","icon":"",)"
                          R"("cardNumber4lastDigit":"1","bankToken":"t","active":true,"status":"","statusErrMess":""})";
    call("confirmPaymentAppInApp", {{"bankDetail", whole}});
    EXPECT_EQ(std::any_cast<BaseBankObjectValue>(given()).bankToken, "t");
    // In turn: a missing key, a flag given as text, a list, broken JSON and a null string. Each
    // must leave the screen without any input rather than with a partly filled one.
    for (const auto& detail : {QString(whole).remove(R"("status":"",)"), QString(whole).replace("true", "\"true\""),
                               QString("[]"), QString("{"), QString()}) {
        endFlow();
        call("confirmPaymentAppInApp", {{"bankDetail", detail}});
        EXPECT_FALSE(given().has_value()) << qPrintable(detail);
    }
}

TEST_F(PluginTest, SourcesOfFundsComeAsJson) {
    call("getSourceOfFund", {{"amount", "50000"}});
    const auto sources = JSON::decode<ResponseMerchantSof>(replies.value(0));
    ASSERT_TRUE(sources && sources->isSuccess && !sources->data.isEmpty());
    EXPECT_EQ(sources->data[0].bankId, "HDB");
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").last().path.contains("amount=50000"));

    backend().refuse("ZPAY_LIST_SOF_PAYMENT", "500");
    call("getSourceOfFund");
    // A refusal keeps the shape of the answer, with an empty list. If the second reply were
    // missing, value(1) would be empty and the index after it would not be reached.
    EXPECT_TRUE(replies.value(1).startsWith(R"({"isSuccess":false,)") && replies[1].endsWith(R"("data":[]})"));
}

TEST_F(PluginTest, QuestionsAndUnknownMethodsAreAnsweredAtOnce) {
    for (const auto* method : {"getLanguage", "getSDKVersion", "broadcastNotification", "GoToHome", "goHome"})
        call(method);
    // The language is "vi" although call() passes "en", so asking doesn't set it. Names must match
    // exactly, including case.
    EXPECT_EQ(replies, (QStringList{"vi", "2.0.1", "no value", "not implemented", "not implemented"}));
}

}
