/*
 * Runs flows of the kit against the back end and keeps the test in step with them. A flow starts
 * either at one of the kit's entry points, whose answers land in `hostHeard`, or by a route after
 * signIn, whose closing data lands in `reports`. The steps then settle: they wait for real
 * requests and workers, and move the test's clock in between, until several rounds bring no new
 * work.
 */
#include "Support/FlowTest.h"

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Devices/Reachability.h"
#include "Platform/UIKit/ScreenStack.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Theme/ZPColor.h"

#include <QThreadPool>

namespace {

struct Opener : ViewControllerStateProtocol {
    explicit Opener(QList<Dictionary>& reports) : reports(reports) {}
    void onCloseController(const Dictionary& data) override { reports += data; }
    QList<Dictionary>& reports;
};

bool isIdle() { return URLSession::isIdle() && QThreadPool::globalInstance()->activeThreadCount() == 0; }

// True if anything was waited for.
bool awaitAnswers() {
    if (isIdle()) return false;
    EXPECT_TRUE(waitUntil(isIdle)) << "a request got no answer";
    advance();
    return true;
}

}

FlowTest::FlowTest() : opener(std::make_shared<Opener>(reports)) { ZPColor::forgetTenant(); }

FlowTest::~FlowTest() {
    ZPColor::forgetTenant();
    setOnline(true);
}

ZPay::Dictionary FlowTest::session() const {
    return {{"accessToken", QString("token")},
            {"clientKey", Backend::clientKey},
            {"tenantId", tenant},
            {"phone", phone},
            {"baseUrl", backend().url()},
            {"language", QString(rawValue(language))}};
}

void FlowTest::start(RouteExport flow, const Dictionary& order, const std::optional<BaseBankObjectValue>& source) {
    call(flow, order, source);
    settle();
}

void FlowTest::call(RouteExport flow, const Dictionary& order, const std::optional<BaseBankObjectValue>& source) {
    auto dictionary = session();
    // Members of `order` replace the session's of the same name, so a test can pass its own phone
    // or token.
    dictionary.insert(order);
    // Two of the entry points take texts only. A number in `order`, such as an amount, doesn't
    // reach them.
    ZPay::Texts texts;
    for (const auto& [key, value] : dictionary.asKeyValueRange())
        if (const auto* text = std::any_cast<QString>(&value)) texts.insert(key, *text);
    // Takes as many values as an entry point gives. One answer becomes one entry of the list.
    const auto hear = [this](auto... values) { hostHeard += QStringList{QVariant(values).toString()...}.join(", "); };

    using enum RouteExport;
    auto& kit = ZPay::shared();
    kit->URL_PARTNER = backend().url();
    ZPColor::forgetTenant();
    if (flow == HOME) kit.showZPWallet(texts, hear);
    if (flow == QR_PAYMENT) kit.showZPQRScanner(texts, hear);
    if (flow == XQ_PAYMENT) kit.showXQPayment(dictionary, hear);
    if (flow == ZJ_PAYMENT) kit.showZPPayment(dictionary, source, hear);
    if (flow == ZP_LINKBANK) kit.showZPLinkBank(dictionary, hear);
    if (flow == ZP_TOPUP) kit.showZPTopup(dictionary, hear);
}

void FlowTest::signIn(RouteExport flow) {
    auto& kit = ZPay::shared();
    kit->TENANT_ID = tenant;
    kit->URL_PARTNER = backend().url();
    kit->language = language;
    kit->flow->exportRouter = flow;
    ZPColor::forgetTenant();
    const auto model = std::make_shared<BaseViewModel>();
    const auto ignore = [](const auto&, const auto&) {};
    model->getUserProfile(ignore);
    model->getAppConfig(ignore);
    model->getSupportBankList(ignore);
    settle();
}

void FlowTest::openRoute(Route route, std::any data) {
    // signIn fetches the profile, so a second route in the same test finds it and doesn't sign in
    // again.
    if (!ZPay::shared()->userProfile) signIn();
    WireframeService::open(route, std::move(data), opener);
    settle();
}

void FlowTest::settle() {
    constexpr int quietSteps = 5; // longer than any transition
    // A request starts the quiet count anew each time, but workers alone do so three times at
    // most.
    int workLeft = 3;             // a worker that reads a camera's frames is never done
    for (int quiet = 0; quiet < quietSteps || window->screens().isMoving();) {
        advance();
        // Asked before awaitAnswers, after which the requests are over and can't be told from
        // workers.
        const bool isAsking = !URLSession::isIdle();
        quiet = awaitAnswers() && (isAsking || workLeft-- > 0) ? 0 : quiet + 1;
        if (quiet > 0) advance(0.1);
        window->layoutIfNeeded();
    }
    // The last step of the clock or the last layout may have sent one more request.
    awaitAnswers();
}

void FlowTest::wait(double seconds) {
    // Small steps let a request that a timer sends be answered before much more time goes by. One
    // second makes ten of them.
    for (int step = 0; step < qRound(seconds * 10); ++step) {
        awaitAnswers();
        advance(0.1);
    }
    awaitAnswers();
}

void FlowTest::tapAndSettle(const QString& text) {
    // The texts are read before the tap, so a failure tells what the user had in view.
    SCOPED_TRACE(("tap " + text + " in: " + texts().join(" | ")).toStdString());
    tap(text);
    settle();
}

void FlowTest::back() {
    auto* screen = dynamic_cast<BaseViewController*>(getTopViewController());
    // This leaves only the method. The test itself goes on.
    ASSERT_TRUE(screen) << "no screen to go back from";
    screen->onBackPress();
    settle();
}

void FlowTest::push(const QString& payload) {
    ZPay::shared().broadcastNotification(payload);
    settle();
}

void FlowTest::setOnline(bool isOnline) {
    // All tests share the provider, so the destructor sets it back to online.
    Reachability::provider = [isOnline] { return isOnline; };
}

QString FlowTest::topScreen() const {
    const auto* top = getTopViewController();
    // The root controller is the host's own, so with nothing above it the kit shows nothing.
    return top && top != window->rootViewController().get() ? top->className() : QString();
}
