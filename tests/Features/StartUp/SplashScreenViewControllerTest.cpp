/*
 * Runs the start-up screen as a host would, against a test back end, and checks where each flow
 * leads. start() builds a session and open() hands it to the kit, whose closing callback adds a
 * word to ends. The screens that the flow opens are replaced by Opened, so reached() can wait for
 * loading to finish and then name the destination or give the texts of a notice. Opened::report()
 * plays a screen that closes and sends its result back to the start-up screen. The tenant colours,
 * the network state and the ZPay object are shared, so tests put back or clear what they change.
 */
#include "Features/StartUp/SplashScreenViewController.h"

#include "Platform/Devices/Reachability.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Support/ScreenTest.h"
#include "Support/StandIns.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Theme/ZPColor.h"

namespace {

using Dictionary = ZPay::Dictionary;
using enum RouteExport;

// Whatever the start-up screen opens.
struct Opened : UIViewController, ScreenInput {
    QString name;

    void report(const Dictionary& data) {
        // The opener and the data are captured by value, so the callback doesn't rely on this
        // screen or on the caller's temporary once the dismissal has run. The strong pointer keeps
        // the opener alive until it has been called.
        dismiss(false, [data, opener = delegate.lock()] { opener->onCloseController(data); });
        advance(1);
    }
};

class StartUpTest : public KitScreenTest {
protected:
    // The tenant is forgotten both before and after a test, as ZPColor holds it outside the
    // fixture and would carry one tenant's colours into the next test.
    explicit StartUpTest(const QSizeF& size = {375, 812}) : KitScreenTest(size) { ZPColor::forgetTenant(); }
    ~StartUpTest() override {
        ZPColor::forgetTenant();
        // AFailureEndsTheFlowOnce swaps this global function, so the network is put back even when
        // a test stops early.
        Reachability::provider = [] { return true; };
    }

    // As a host does.
    void start(RouteExport flow, const QString& tenant = "ZUVELAPAY", const Dictionary& order = {}) {
        auto session = sessionOf(tenant);
        // The order comes last, so its entries win over session entries of the same name.
        session.insert(order);
        open(flow, session);
    }
    static Dictionary sessionOf(const QString& tenant) {
        return {{"accessToken", QString("token")},
                {"clientKey", Backend::clientKey},
                {"tenantId", tenant},
                {"phone", QString("0901234567")},
                {"language", QString("vi")}};
    }
    void open(RouteExport flow, const Dictionary& session) {
        // HOME and QR_PAYMENT take texts only, so values of other types are dropped here: the int
        // amount that AUserWithoutABankLinksOneFirst passes never reaches QR_PAYMENT. The other
        // four flows get the session with its types intact.
        ZPay::Texts texts;
        for (const auto& [key, value] : session.asKeyValueRange())
            if (const auto* text = std::any_cast<QString>(&value)) texts.insert(key, *text);
        // One word is kept for each call, so ends shows how often the host was told as well as
        // what. An end that is both invalid and expired counts as "invalid".
        const auto ended = [this](bool invalid, int, bool, bool, bool expired, auto...) {
            ends += invalid ? "invalid" : expired ? "expired" : "left";
        };
        // Set before the flow starts, so that its requests go to the test back end.
        ZPay::shared()->URL_PARTNER = backend().url();
        auto& kit = ZPay::shared();
        if (flow == HOME) kit.showZPWallet(texts, ended);
        if (flow == QR_PAYMENT) kit.showZPQRScanner(texts, ended);
        if (flow == XQ_PAYMENT) kit.showXQPayment(session, ended);
        if (flow == ZJ_PAYMENT) kit.showZPPayment(session, {}, ended);
        if (flow == ZP_LINKBANK) kit.showZPLinkBank(session, ended);
        if (flow == ZP_TOPUP) kit.showZPTopup(session, ended);
    }

    // What lies on the start-up screen once it has loaded: a screen and what it was given, or the texts of a sheet.
    QString reached() {
        // Polls until the start-up screen is no longer on top. The clock moves only when advance()
        // is called, so each look has to push it on; if loading never ends, the expectation fails
        // here and the rest still runs.
        EXPECT_TRUE(waitUntil([this] {
            advance(0.1); // lets the screens come in
            return !isLoading();
        }));
        advance(0.5);
        const auto* screen = opened();
        if (!screen) return texts().join(" | ");
        // The keys are listed but not their values, as in "TopupViewController accessToken amount
        // clientKey". Input that is not a Dictionary leaves the bare name.
        const auto* data = std::any_cast<Dictionary>(&screen->inputData);
        return data ? screen->name + " " + data->keys().join(' ') : screen->name;
    }
    bool isLoading() const { return dynamic_cast<SplashScreenViewController*>(getTopViewController()); }
    static Opened* opened() { return dynamic_cast<Opened*>(getTopViewController()); }

    // Changes what the back end says of the user.
    static void profile(const QByteArray& members) {
        // Wraps the members in resData. Empty members send {}, a change that alters nothing and so
        // gives back the usual user after an earlier call.
        backend().change("PROFILE", members.isEmpty() ? "{}" : R"({"resData":)" + members + "}");
    }

    // A destination that is not in this list would not be an Opened, and reached() would return
    // its texts instead of its name.
    const StandIns<Opened> screens{{"BaseTabBarController", "HomeWalletViewController", "NotLinkedWalletViewController",
                                    "QRViewController", "TopupViewController", "MerchantPaymentViewController",
                                    "XQATicketPaymentViewController", "AddLinkBankViewController",
                                    "AlertNeedKycViewController", "CreateSupportTicketViewController"}};
    QStringList ends; // what the host was told
};

// Takes std::any so that a row sets the amount's type as well as its value; the two ids are always
// there, which leaves the amount as the only thing to fail on.
const Dictionary ticket(const std::any& amount) {
    return {{"amount", amount}, {"orderId", QString("1")}, {"bookingId", QString("2")}};
}

const QString unverified = "Tài khoản chưa xác thực. Vui lòng quay lại ứng dụng, chọn “Liên kết ví” hoặc biểu tượng ví "
                           "Vellpay và tiến hành định danh.";

// The detail goes in before the full stop and brings its own leading space, as in " (amount 0)".
// An empty detail gives the general message that failed requests show.
QString missing(const QString& detail) {
    return "Dữ liệu đầu vào chưa đủ thông tin để chúng tôi xử lý" + detail + ". Vui lòng thử lại sau.";
}

// Title, content and button, joined the way reached() joins the texts of a sheet.
QString notice(const QString& content) { return "Dữ liệu không hợp lệ | " + content + " | Hoàn thành"; }

}

// Rows with two faults pin the order of the checks. An XQ payment with amount -1 and an unverified
// user complains about the amount, so the amount comes first there; a ZJ payment with no amount
// and an unverified user complains about the user, so there it is the other way round.
TEST_F(StartUpTest, EachFlowReachesItsFirstScreen) {
    // Each of these turns off one thing in the profile. A partner entry without "linked" still
    // opens the wallet, so only an explicit false leads to the screen for unlinked wallets.
    const QByteArray unlinked = R"({"linkBank": false})", unknown = R"({"kyc": false})",
                     inactive = R"({"partners": {"AELTRO": {"linked": false}}})";
    // The limit itself is refused: 1999999999 passes and 2000000000 does not.
    const QString limit = "Số tiền giao dịch vượt quá hạn mức cho phép.";
    const struct {
        RouteExport flow;
        const char* tenant;
        // Amounts are ints. The top-up row with the text "5" gets the same notice as the row with
        // no amount, so a text is not converted. Zero is refused for a top-up but accepted for a
        // ZJ payment.
        Dictionary order;
        QByteArray profile;
        // Compared with contains(), so a row may give just the telling part of a longer sheet.
        QString reached;
    } cases[]{
        {HOME, "ZUVELAPAY", {}, {}, "BaseTabBarController"},
        {HOME, "PELTOPAY", {}, {}, "BaseTabBarController"},
        {HOME, "AELTRO_APP", {}, {}, "HomeWalletViewController"},
        {HOME, "PARTNER", {}, {}, "HomeWalletViewController"},
        {HOME, "AELTRO_APP", {}, R"({"partners": {"AELTRO": {}}})", "HomeWalletViewController"},
        {HOME, "AELTRO_APP", {}, inactive, "NotLinkedWalletViewController"},
        {QR_PAYMENT, "AELTRO_APP", {}, inactive, "NotLinkedWalletViewController"},
        {ZP_TOPUP, "AELTRO_APP", {{"amount", 1}}, inactive, notice(unverified)},

        {QR_PAYMENT, "ZUVELAPAY", {}, {}, "QRViewController showFromApp"},
        {QR_PAYMENT, "ZUVELAPAY", {}, unlinked, "Ví cần được liên kết với thẻ/ tài khoản ngân hàng | Liên kết ngay"},
        {QR_PAYMENT, "ZUVELAPAY", {}, unknown, "AlertNeedKycViewController"},

        {ZP_LINKBANK, "ZUVELAPAY", {}, {}, "AddLinkBankViewController"},
        {ZP_LINKBANK, "ZUVELAPAY", {}, unknown, notice(unverified)},

        {ZP_TOPUP, "ZUVELAPAY", {{"amount", 50000}}, {}, "TopupViewController accessToken amount clientKey"},
        {ZP_TOPUP, "ZUVELAPAY", {{"amount", 50000}}, unlinked, "Ví chưa liên kết với nguồn tiền"},
        {ZP_TOPUP, "ZUVELAPAY", {{"amount", 50000}}, unknown, notice(unverified)},
        {ZP_TOPUP, "ZUVELAPAY", {}, {}, notice(missing(" (amount required)"))},
        {ZP_TOPUP, "ZUVELAPAY", {{"amount", QString("5")}}, {}, notice(missing(" (amount required)"))},
        {ZP_TOPUP, "ZUVELAPAY", {{"amount", 0}}, {}, notice(missing(" (amount 0)"))},

        {ZJ_PAYMENT, "ZUVELAJOY", {{"amount", 0}}, {}, "MerchantPaymentViewController"},
        {ZJ_PAYMENT, "ZUVELAJOY", {{"amount", 1999999999}}, {}, "MerchantPaymentViewController"},
        {ZJ_PAYMENT, "ZUVELAJOY", {{"amount", 2000000000}}, {}, notice(limit)},
        {ZJ_PAYMENT, "ZUVELAJOY", {{"amount", -1}}, {}, notice(missing(" (amount -1)"))},
        {ZJ_PAYMENT, "ZUVELAJOY", {}, {}, notice(missing(" (amount)"))},
        {ZJ_PAYMENT, "ZUVELAJOY", {}, unknown, notice(unverified)},

        {XQ_PAYMENT, "AELTRO_WEB", ticket(1), {}, "XQATicketPaymentViewController"},
        {XQ_PAYMENT, "AELTRO_WEB", {{"amount", 1}}, {}, notice(missing(" (Orderid)"))},
        {XQ_PAYMENT, "AELTRO_WEB", {{"amount", 1}, {"orderId", QString("1")}}, {}, notice(missing(" (BookingId)"))},
        {XQ_PAYMENT, "AELTRO_WEB", ticket(-1), unknown, notice(missing(" (Amount)"))},
        {XQ_PAYMENT, "AELTRO_WEB", ticket(2000000000), {}, notice(limit)},
        {XQ_PAYMENT, "AELTRO_WEB", ticket(1), unknown, notice(unverified)},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE((rawValue(test.flow) + ' ' + test.tenant + ' ' + test.profile).toStdString());
        profile(test.profile);
        start(test.flow, test.tenant, test.order);
        // The local name hides the method, hence this->.
        const auto reached = this->reached();
        EXPECT_TRUE(reached.contains(test.reached)) << reached.toStdString();
        // Clears whatever the row opened, so that the next one starts from the host's bare screen.
        window->rootViewController()->dismiss(false);
        advance(1);
    }
}

// Rows with two missing values show which is checked first: tenantId before accessToken,
// accessToken before clientKey, clientKey before phone.
TEST_F(StartUpTest, TheFirstMissingValueEndsTheFlow) {
    const struct {
        const char* tenant;
        QStringList missing;
        // A null text marks the tenants that show no notice. Without a tenantId the notice appears
        // even though the row is for ZUVELAPAY, as the flow can't know whose it is.
        QString told; // none: the host is told at once
    } cases[]{
        {"ZUVELAPAY", {"tenantId", "accessToken"}, " (tenantId)"},
        {"PARTNER", {"accessToken", "clientKey"}, " (accessToken)"},
        {"PARTNER", {"clientKey", "phone"}, " (clientKey)"},
        {"AELTRO_APP", {"phone"}, " (phone)"},
        {"PELTOPAY", {"accessToken"}, {}},
        {"ZUVELAPAY", {"clientKey"}, {}},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(std::string(test.tenant) + " " + test.missing.join(' ').toStdString());
        ends.clear();
        auto session = sessionOf(test.tenant);
        for (const auto& name : test.missing) session.remove(name);
        open(HOME, session);
        advance(1);
        if (!test.told.isNull()) {
            EXPECT_TRUE(shows(missing(test.told)));
            // The host must not hear of the end while the notice is still up; it is told after the
            // button has been tapped.
            EXPECT_EQ(ends, QStringList());
            tap("Hoàn thành");
            advance(1);
        }
        EXPECT_EQ(ends, QStringList({"invalid"}));
        EXPECT_EQ(getTopViewController(), window->rootViewController().get());
    }
    // All these sessions are turned down before anything goes over the network.
    EXPECT_TRUE(backend().requests().isEmpty());
}

// The same gap ends the flow for AELTRO_APP in TheFirstMissingValueEndsTheFlow.
TEST_F(StartUpTest, OnlyTheWalletAppsDoWithoutAPhone) {
    auto session = sessionOf("ZUVELAPAY");
    session.remove("phone");
    open(HOME, session);
    EXPECT_EQ(reached(), "BaseTabBarController");
}

// However loading fails, the flow ends once, the host hears of it once, and its own screen stays.
TEST_F(StartUpTest, AFailureEndsTheFlowOnce) {
    const struct {
        const char* name;
        // Runs once for each tenant, not once for each row, because the clean-up at the end of the
        // inner loop undoes it. Status 401 and a refusal with code 401 have to end alike.
        std::function<void()> prepare;
        const char* end;
        QString notice; // that the apps without a wallet of their own show first
    } cases[]{
        {"expired token", [] { backend().answer("PROFILE", {.status = 401}); }, "expired",
         "Phiên giao dịch hết hạn. Vui lòng đăng nhập lại ứng dụng để tiếp tục"},
        {"expired token, as a refusal", [] { backend().refuse("PROFILE", "401"); }, "expired",
         "Phiên giao dịch hết hạn. Vui lòng đăng nhập lại ứng dụng để tiếp tục"},
        {"refusal", [] { backend().refuse("PROFILE", "912"); }, "invalid", missing("")},
        {"no profile", [] { backend().change("PROFILE", R"({"resData":{"userId":null}})"); }, "invalid", missing("")},
        {"broken line", [] { backend().answer("PROFILE", {.isCut = true}); }, "invalid", missing("")},
        {"no network", [] { Reachability::provider = [] { return false; }; }, "invalid", missing("")},
        {"other server", [] { Settings::shared().publicKeyPin = "other"; }, "invalid", missing(" (SSL Pinning)")},
    };
    // A screen of the host's own above the root. A flow that dismissed one screen too many would
    // take it along, which the check of the top controller catches.
    const auto checkout = std::make_shared<UIViewController>();
    window->rootViewController()->present(checkout, false);
    advance(1);
    for (const auto& test : cases) {
        for (const auto* tenant : {"ZUVELAPAY", "PARTNER"}) {
            SCOPED_TRACE(std::string(test.name) + ", " + tenant);
            ends.clear();
            test.prepare();
            start(HOME, tenant);
            // PARTNER shows a notice and tells the host when that closes; ZUVELAPAY tells the host
            // straight away. The wait below therefore looks for the button in one case and for an
            // entry in ends in the other.
            const bool tells = !std::strcmp(tenant, "PARTNER");
            EXPECT_TRUE(waitUntil([&] {
                advance(0.1);
                return tells ? shows("Hoàn thành") : !ends.isEmpty();
            }));
            advance(1);
            if (tells) {
                EXPECT_TRUE(shows(test.notice)) << texts().join(" | ").toStdString();
                EXPECT_EQ(ends, QStringList());
            }
            advance(10); // the notice closes by itself
            // Comparing the whole list also catches a second call, which could come when the
            // notice closes.
            EXPECT_EQ(ends, QStringList({test.end}));
            EXPECT_EQ(getTopViewController(), checkout.get());
            // The finished flow must not stay behind as the current one.
            EXPECT_EQ(ZPay::shared()->flow->exportRouter, OTHER);
            backend().reset();
            // reset() takes away the prepared failure, and the kit's answers are served anew for
            // the next tenant.
            backend().serveKit();
            Reachability::provider = [] { return true; };
        }
    }
}

// Here the profile loads and a later request meets the expired token, when the flow is already on
// its way to a screen.
TEST_F(StartUpTest, AnExpiredTokenOpensNothingMore) {
    for (const auto* operation : {"APP_CONFIG", "KYC_STATUS"}) {
        SCOPED_TRACE(operation);
        ends.clear();
        // A configuration kept from an earlier run would not be asked for again, and the 401 would
        // never be met.
        ZPay::shared()->APP_CONFIG = std::nullopt;
        backend().answer(operation, {.status = 401});
        start(QR_PAYMENT);
        EXPECT_TRUE(waitUntil([&] {
            advance(0.1);
            return !ends.isEmpty();
        }));
        // Leaves time for a screen that opens late or a second message to the host.
        advance(3);
        EXPECT_EQ(ends, QStringList({"expired"}));
        EXPECT_EQ(getTopViewController(), window->rootViewController().get());
        backend().reset();
    }
}

// The start-up screen lies on a navigation stack here, so closing has to take one screen off it
// and leave the cart, not go back to the stack's root.
TEST_F(StartUpTest, OnAStackOfTheHostsOnlyItsOwnScreenCloses) {
    const auto cart = std::make_shared<UIViewController>();
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    navigation->pushViewController(cart, false);
    window->setRootViewController(navigation);
    advance(1);
    backend().refuse("PROFILE", "912");
    start(HOME);
    EXPECT_TRUE(waitUntil([&] {
        advance(0.1);
        return !ends.isEmpty();
    }));
    EXPECT_EQ(ends, QStringList({"invalid"}));
    EXPECT_EQ(getTopViewController(), cart.get());
}

TEST_F(StartUpTest, AnExpiredTokenClosesAllItsScreensOnAStackOfTheHosts) {
    const auto cart = std::make_shared<UIViewController>();
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    navigation->pushViewController(cart, false);
    window->setRootViewController(navigation);
    advance(1);
    for (const auto* tenant : {"ZUVELAPAY", "PARTNER"}) {
        SCOPED_TRACE(tenant);
        ends.clear();
        start(QR_PAYMENT, tenant);
        // Called for the wait alone; the screen must be there before opened() can be used.
        reached();
        // Taken before the next screens open, since opened() returns the topmost one. Both of them
        // get the start-up screen as their delegate, so three screens lie above the cart when the
        // token expires.
        const auto startUp = opened()->delegate.lock();
        for (const auto route : {Route::CASHIN, Route::LINK_BANK}) {
            WireframeService::open(route, std::any(), startUp);
            advance(1);
        }
        startUp->onCloseController({{"popTopHomeTokenExprire", true}});
        // The same ten seconds in which a notice closes by itself in AFailureEndsTheFlowOnce.
        advance(10);
        EXPECT_EQ(ends, QStringList("expired"));
        EXPECT_EQ(getTopViewController(), cart.get());
    }
}

TEST_F(StartUpTest, LoadsOnlyWhatHasChanged) {
    const auto loaded = [this] {
        start(HOME);
        EXPECT_EQ(reached(), "BaseTabBarController");
        // The home screen doesn't wait for the bank list, so the list may still be on its way when
        // the screen is reached. Without this wait its request could be missed or be counted in
        // the next run.
        EXPECT_TRUE(waitUntil([] { return ZPay::shared()->SUPPORT_BANK.has_value(); }));
        QStringList names;
        for (const auto& request : backend().requests())
            if (!request.operation.isEmpty()) names += request.operation; // not the pictures
        // Empties the list of requests and also drops a changed profile. That is why the version
        // goes back to 1 for the last run, which shows that a lower version reloads the
        // configuration just as a higher one does.
        backend().reset();
        window->rootViewController()->dismiss(false);
        advance(1);
        return names.join(' ').toStdString();
    };
    EXPECT_EQ(loaded(), "PROFILE APP_CONFIG GET_SUPPORT_BANK_LIST");
    EXPECT_EQ(loaded(), "PROFILE");
    profile(R"({"masterData":{"appInfo":{"version":"2"}}})");
    EXPECT_EQ(loaded(), "PROFILE APP_CONFIG");
    EXPECT_EQ(loaded(), "PROFILE APP_CONFIG"); // back to 1
}

// Both requests are refused and the home screen still opens; the configuration stays empty instead
// of holding a partial answer.
TEST_F(StartUpTest, AFailedConfigurationHoldsNothingUp) {
    backend().refuse("APP_CONFIG", "999");
    backend().refuse("GET_SUPPORT_BANK_LIST", "999");
    start(HOME);
    EXPECT_EQ(reached(), "BaseTabBarController");
    EXPECT_FALSE(ZPay::shared()->APP_CONFIG);
}

TEST_F(StartUpTest, AUserWithoutABankLinksOneFirst) {
    const struct {
        RouteExport flow;
        // The data differs by flow: a top-up hands its amount on to the linking screen, while a QR
        // payment marks the linking as part of a payment.
        const char *link, *close, *data;
    } cases[]{
        {ZP_TOPUP, "Thêm thẻ/tài khoản", "btnClose", "AddLinkBankViewController amount"},
        {QR_PAYMENT, "Liên kết ngay", "closeView", "AddLinkBankViewController linkBankPayment"},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.link);
        profile(R"({"linkBank": false})");
        start(test.flow, "ZUVELAPAY", {{"amount", 50000}});
        reached();
        tap(test.link);
        EXPECT_EQ(reached(), test.data);
        // Linking a bank is a step within the flow, so the host hears nothing yet.
        EXPECT_EQ(ends, QStringList());
        opened()->report({{"exitSDK", false}});
        // Compares and empties the list in one go, so that the second run of the row starts with
        // none.
        EXPECT_EQ(std::exchange(ends, {}), QStringList({"left"}));

        // The second run closes the sheet itself without going to link a bank; the host is told
        // the same.
        start(test.flow, "ZUVELAPAY", {{"amount", 50000}});
        reached();
        tap(outlet(test.close));
        advance(1);
        EXPECT_EQ(std::exchange(ends, {}), QStringList({"left"}));
    }

    // The payment goes on with the new bank.
    start(QR_PAYMENT);
    reached();
    tap("Liên kết ngay");
    reached();
    // The bank is now linked on the back end, so the profile allows the payment when the flow goes
    // on.
    profile({});
    opened()->report({{"linkBankSuccess", true}});
    EXPECT_EQ(reached(), "QRViewController showFromApp");
}

// The user is unverified, but the status REVIEW brings up a notice about the pending check in
// place of AlertNeedKycViewController.
TEST_F(StartUpTest, AReviewedUserCanAskForHelpOrLeave) {
    profile(R"({"kyc": false})");
    backend().change("KYC_STATUS", R"({"resData":{"status":"REVIEW"}})");
    start(QR_PAYMENT, "ZUVELAJOY");
    reached();
    for (const auto& complaint : complaints())
        EXPECT_TRUE(complaint.contains("weak contrast")) << complaint.toStdString(); // the tenant's own colours
    draw("kyc-processing");
    tap("Trung tâm hỗ trợ");
    EXPECT_EQ(reached(), "CreateSupportTicketViewController");
    // Tells the ticket screen where it was opened from.
    EXPECT_EQ(ZPay::shared()->flow->supportRouter, "KYC");
    // An empty report closes the ticket screen alone: the notice is still there, and its home
    // button ends the flow.
    opened()->report({});
    tap("Trang chủ");
    advance(1);
    EXPECT_EQ(ends, QStringList({"left"}));
}

// A report either ends the flow or swaps the first screen for another. From the screen for
// unlinked wallets, onBackPress decides: true leaves, false goes on to the wallet.
TEST_F(StartUpTest, FollowsWhatTheFirstScreenReports) {
    const QString back = "NotLinkedWalletViewController";
    const struct {
        Dictionary report;
        const char* opens; // none: the flow ends
    } cases[]{
        {{{"exitSDK", false}}, nullptr},
        {{{"updateLanguage", true}}, "BaseTabBarController"},
        {{{"popTopHome", true}, {"paymentXQPending", true}}, "HomeWalletViewController"},
        {{{"BACK_FROM", back}, {"onBackPress", true}}, nullptr},
        {{{"BACK_FROM", back}, {"onBackPress", false}}, "HomeWalletViewController"},
    };
    for (size_t i = 0; i < std::size(cases); ++i) {
        SCOPED_TRACE(i);
        ends.clear();
        start(HOME, "PARTNER");
        reached();
        opened()->report(cases[i].report);
        if (cases[i].opens) {
            EXPECT_EQ(reached(), cases[i].opens);
            // Checked in each row that opens a screen, so the flag has to be false again when a
            // later report doesn't carry the key.
            EXPECT_EQ(ZPay::shared()->flow->isPaymentXQPending, cases[i].report.contains("paymentXQPending"));
            // Ends the flow in the rows that are still open, so one expectation serves all of
            // them.
            opened()->report({{"exitSDK", true}});
        }
        EXPECT_EQ(ends, QStringList({"left"}));
    }
}

namespace {

class StartUpOnASmallPhone : public StartUpTest {
protected:
    // Narrower and shorter than the 375 by 812 of the other tests, which is where long texts are
    // most likely not to fit.
    StartUpOnASmallPhone() : StartUpTest({320, 568}) {}
};

}

TEST_F(StartUpOnASmallPhone, LooksLikeItsTenant) {
    for (const auto* tenant : {"ZUVELAPAY", "PELTOPAY", "AELTRO_APP", "ZUVELAJOY", "PARTNER"}) {
        SCOPED_TRACE(tenant);
        // The fixture does this once for each test, but here five tenants follow one another in a
        // single test.
        ZPColor::forgetTenant();
        start(HOME, tenant);
        // Half a second shows the screen while it is still loading, which isLoading() confirms
        // before the picture is drawn.
        advance(0.5);
        EXPECT_TRUE(isLoading());
        EXPECT_EQ(complaints().join('\n').toStdString(), "");
        EXPECT_EQ(shows("Đang xử lý, vui lòng đợi"), !std::strcmp(tenant, "ZUVELAPAY"));
        draw(QString("start-up-") + tenant);
        window->rootViewController()->dismiss(false);
        advance(1);
    }
}

TEST_F(StartUpOnASmallPhone, ItsNoticesAreFitToReadInBothLanguages) {
    backend().refuse("APP_CONFIG", "999"); // the tenant's built-in colours can be read
    const struct {
        RouteExport flow;
        const char *profile, *title;
    } cases[]{
        {ZP_TOPUP, R"({"kyc": false})", "Data is invalid"},
        {ZP_TOPUP, R"({"linkBank": false})", "Your wallet has not linked with bank account yet"},
        {QR_PAYMENT, R"({"linkBank": false})", "Your wallet has not linked with bank account yet"},
    };
    for (const auto* language : {"vi", "en"})
        for (const auto& test : cases) {
            SCOPED_TRACE(std::string(language) + ' ' + test.profile);
            profile(test.profile);
            auto session = sessionOf("ZUVELAJOY");
            // Replaces the "vi" from sessionOf(). The amount is needed by the top-up rows, which
            // would otherwise stop at the missing amount.
            session.insert({{"language", QString(language)}, {"amount", 50000}});
            open(test.flow, session);
            // Checks both ways: the English title must appear in English and must not in
            // Vietnamese.
            EXPECT_EQ(reached().contains(test.title), !std::strcmp(language, "en"));
            EXPECT_EQ(complaints().join('\n').toStdString(), "");
            window->rootViewController()->dismiss(false);
            advance(1);
        }
}
