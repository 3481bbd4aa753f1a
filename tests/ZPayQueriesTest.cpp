/*
 * Checks the questions a host can ask without opening a screen: the wallet balance, the sources of
 * funds, the language, the version and a broadcast. The first two carry a session of their own,
 * which the kit checks before it asks and must not let replace that of an open flow. Some answers
 * come at once and others only after time has passed, so the tests either read them directly,
 * advance the clock or wait. The constructor starts each test with a new shared kit.
 */
#include "Balances.h"
#include "Features/Bases/Sources/MerchantSofLoader.h"
#include "Platform/Devices/Reachability.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/BackendTest.h"
#include "Support/StandIns.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Stores/Preferences.h"

namespace {

using Dictionary = ZPay::Dictionary;

// All four entries are required for a balance; the tests below remove them one at a time.
const ZPay::Texts session{
    {"phone", "0901234567"}, {"accessToken", "token"}, {"tenantId", "ZUVELAPAY"}, {"clientKey", Backend::clientKey}};

// Answers at once and puts tenant and amount into the message, so that a test can read which
// arguments arrived.
struct Loader : NSObject, MerchantSofLoader {
    QString name;
    void getListSof(const QString& tenant, const QString& amount, Callback callback) override {
        callback({true, tenant + " " + amount, {}});
    }
};

struct Screen : UIViewController {
    QString name;
};

class ZPayQueriesTest : public BackendTest {
protected:
    ZPayQueriesTest() {
        // The kit is one shared object, so without this a session or an open flow of the test
        // before would change the answers here.
        ZPay::shared() = ZPay();
        preferences.clear(PreferencesKey::BEAR_TOKEN);
        UIWindow::setKey(std::make_shared<UIWindow>());
    }
    ~ZPayQueriesTest() override { UIWindow::setKey(nullptr); }
    // Asks and waits until a text has come, for answers that pass through the back end.
    QString balance(const ZPay::Texts& host) {
        QString answer;
        ZPay::shared().getWalletBalance(host, [&](const QString& text) { answer = text; });
        EXPECT_TRUE(waitUntil([&] { return !answer.isEmpty(); }));
        return answer;
    }

    Preferences& preferences = Preferences::instance();
};

}

TEST_F(ZPayQueriesTest, TheBalanceIsAskedWithTheHostsOwnSession) {
    backend().change("BALANCE", R"({"resData":{"balance":150000}})");
    // Set to something other than OTHER, so that the check below shows the reset once the query is
    // over.
    ZPay::shared()->flow->exportRouter = RouteExport::HOME;
    EXPECT_EQ(balance(session), R"({"balance":150000,"isSuccess":true})");
    EXPECT_EQ(backend().requests("BALANCE").last().headers.value("Authorization"), "Bearer token");
    // The balance goes to the host only; the kit does not hold it for its own screens.
    EXPECT_FALSE(heldBalance());
    EXPECT_EQ(ZPay::shared()->flow->exportRouter, RouteExport::OTHER);

    backend().refuse("BALANCE", "500");
    EXPECT_EQ(balance(session), R"({"isSuccess":false})");
    Reachability::provider = [] { return false; };
    EXPECT_EQ(balance(session), R"({"isSuccess":false})");
}

TEST_F(ZPayQueriesTest, TheBalanceNeedsACompleteSession) {
    ZPay::shared()->TENANT_ID = "before";
    for (const auto& key : session.keys()) {
        auto host = session;
        host.remove(key);
        ZPay::shared()->flow->exportRouter = RouteExport::HOME;
        QString answer;
        // No wait follows, as a missing entry is refused within the call. The tenant stays as it
        // was, so nothing of a refused session is taken over, though the route is reset.
        ZPay::shared().getWalletBalance(host, [&](const QString& text) { answer = text; });
        EXPECT_EQ(answer, R"({"isSuccess":false})");
        EXPECT_EQ(ZPay::shared()->TENANT_ID, "before");
        EXPECT_EQ(ZPay::shared()->flow->exportRouter, RouteExport::OTHER);
    }
}

TEST_F(ZPayQueriesTest, ABalanceDoesNotDisturbAFlow) {
    const StandIns<Screen> startUp{{"SplashScreenViewController"}};
    QString answer;
    ZPay::shared().getWalletBalance(session, [&](const QString& text) { answer = text; });
    // Opens a flow while the balance is still on its way. The late answer must reach the host
    // without resetting the route or dropping the held balance of 7.
    ZPay::shared().showZPQRScanner(session, {});
    balances().take(7);
    EXPECT_TRUE(waitUntil([&] { return answer.contains("true"); }));
    EXPECT_EQ(ZPay::shared()->flow->exportRouter, RouteExport::QR_PAYMENT);
    EXPECT_EQ(heldBalance(), 7);
}

TEST_F(ZPayQueriesTest, AnOpenFlowKeepsItsSession) {
    const StandIns<Screen> startUp{{"SplashScreenViewController"}};
    auto other = session;
    other["phone"] = "0907654321";
    other["accessToken"] = "other";
    Dictionary order{{"amount", 50000}, {"language", QString("vi")}};
    for (const auto& [key, text] : other.asKeyValueRange()) order[key] = text;

    QStringList answers;
    // Asked before the flow opens but carried out after it. It has to fail then, since going on
    // would put the other user's token into the open flow.
    ZPay::shared().getWalletBalance(other, [&](const QString& text) { answers.append(text); }); // not sent yet
    ZPay::shared().showZPQRScanner(session, {});
    // Differs from the order's "vi", so a refused query that still took over the language would be
    // noticed.
    ZPay::shared()->language = Language::en;
    ZPay::shared().getWalletBalance(other, [&](const QString& text) { answers.append(text); });
    ZPay::shared().getMerchantSof(order, [&](const auto& sof) { answers.append(sof.errMessage.value_or("")); });
    advance();

    EXPECT_EQ(answers, QStringList({R"({"isSuccess":false})", R"({"isSuccess":false})", "FAIL"}));
    EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "token");
    EXPECT_EQ(preferences.getString(PreferencesKey::USER_PHONE), "0901234567");
    EXPECT_EQ(ZPay::shared()->language, Language::en);
}

TEST_F(ZPayQueriesTest, SourcesOfFundsNeedValuesOfTheRightKinds) {
    const StandIns<Loader> loader{{"MerchantViewModel"}};
    const Dictionary complete{{"phone", QString("0901234567")},
                              {"accessToken", QString("new")},
                              {"tenantId", QString("ZUVELAJOY")},
                              {"clientKey", QString("key")},
                              {"amount", 50000},
                              {"language", QString(" VI\n")}};
    QStringList answers;
    const auto ask = [&](const Dictionary& host) {
        ZPay::shared().getMerchantSof(host, [&](const ResponseMerchantSof& sof) { answers.append(*sof.errMessage); });
    };
    for (const auto& key : {"phone", "accessToken", "tenantId", "clientKey", "amount"}) {
        auto host = complete;
        // Swaps the kind of one value: the int amount becomes the text "50000", and a text becomes
        // the int 5. Each must be refused at once, before the tenant is stored.
        host[key] = std::any_cast<int>(&host[key]) ? std::any(QString("50000")) : std::any(5);
        ask(host);
        EXPECT_EQ(answers.takeLast(), "FAIL") << key;
        EXPECT_EQ(ZPay::shared()->TENANT_ID, std::nullopt);
    }
    // The same user as 0901234567 in another spelling, so the stored transfers have to survive the
    // query.
    preferences.setString(PreferencesKey::USER_PHONE, "+84901234567");
    Preferences::set(PreferencesKey::LATEST_USER_TRANSFERS, QByteArray("[]"));
    ask(complete);
    // Valid values are answered later, not within the call, unlike the refusals above.
    EXPECT_TRUE(answers.isEmpty());
    advance();
    EXPECT_EQ(answers, QStringList("ZUVELAJOY 50000"));
    EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "new");
    EXPECT_EQ(ZPay::shared()->language, Language::vi);
    EXPECT_TRUE(preferences.isKeyPresentInUserDefaults(PreferencesKey::LATEST_USER_TRANSFERS));
}

TEST_F(ZPayQueriesTest, SomeAnswersNeedNoBackend) {
    QStringList answers;
    const auto answer = [&](const QString& text) { answers.append(text); };
    preferences.clear(PreferencesKey::LANGUAGE);
    // The stored preference, cleared above, decides the answer and not this value: the result is
    // the default "vi".
    ZPay::shared()->language = Language::en;
    Settings::shared().apiBase = "https://uat.example";
    ZPay::shared().getSelectedLanguage(answer);
    ZPay::shared().showVerInformation(answer);
    ZPay::shared().showDemoVerInformation(answer);
    EXPECT_EQ(answers, QStringList({"vi", "2.0.1", "Version 2.0.1 UAT"}));

    const auto observer = std::make_shared<int>();
    NotificationCenter::defaultCenter().addObserver(
        observer, [&](const Notification& event) { answer(std::any_cast<QString>(event.userInfo["payload"])); },
        "zp-notify");
    // Observers are called within the broadcast, so the answer can be checked straight away.
    ZPay::shared().broadcastNotification("");
    EXPECT_EQ(answers.last(), "");
}
