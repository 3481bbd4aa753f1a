#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UIControl.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "StandInRegistrar.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Walks/HostTest.h"

#include <random>

namespace {

// Somebody who does anything at any time, in an app whose flows meet. The number is the seed: RANDOM_USERS=1000 in the
// environment brings more of them.
class RandomUserTest : public HostTest, public testing::WithParamInterface<int> {
protected:
    struct Call {
        qint64 amount; // no other call has the same
        std::optional<int> heard{};
    };

    RandomUserTest() : random(unsigned(GetParam())) {
        bankPages.emplace(QStringList{"AddLinkBankWebNormalViewController", "WebBaseViewController"});
        UIApplication::shared().opener = [](const URL&) {};
    }
    ~RandomUserTest() override { UIApplication::shared().opener = opener; }

    int below(int limit) { return int(random() % unsigned(limit)); }
    template <class T> const T& oneOf(const std::vector<T>& choices) { return choices[below(int(choices.size()))]; }

    void act();
    void callKit();
    void heard(size_t index, int status);
    void openPageAlone();
    void tapAnything();
    void leaveWindow();
    void askForBalance();
    void check();

    std::minstd_rand random;
    std::vector<Call> calls;
    size_t answers = 0;
    size_t balancesAsked = 0, balancesTold = 0;
    bool hasPage = false; // opened alone, maybe still there
    StandInRegistrar flutter;
    QStringList steps;
    const decltype(UIApplication::opener) opener = UIApplication::shared().opener;
};

void RandomUserTest::callKit() {
    using enum RouteExport;
    phone = oneOf<QString>({"0901234567", "0907654321"});
    tenant = oneOf<QString>({"ZUVELAPAY", "AELTRO_APP", "PARTNER"});
    const auto index = calls.size();
    const int ending = oneOf<int>({0, 0, 0, 1, 2, 3, 4, 5, 6, 7, 8});
    const qint64 amount = 100'000 + qint64(index) * 100 + ending;
    calls.push_back({amount});
    hasPage = false;

    auto order = session();
    order.insert({{"amount", amount}, {"orderId", QString("ORDER")}, {"bookingId", QString("BOOK42")}});
    ZPay::Texts texts;
    for (const auto& [key, value] : session().asKeyValueRange()) texts.insert(key, std::any_cast<QString>(value));
    const auto hear = [this, index](bool, int status, auto...) { heard(index, status); };
    auto& kit = ZPay::shared();
    kit->URL_PARTNER = backend().url();
    const int flow = below(8);
    steps += QString("call %1 for %2 of %3: %4").arg(flow).arg(phone, tenant).arg(amount);
    if (flow == 0) kit.showZPWallet(texts, hear);
    if (flow == 1) kit.showZPQRScanner(texts, hear);
    if (flow == 2) kit.showZPLinkBank(order, hear);
    if (flow == 3) kit.showZPTopup(order, hear);
    if (flow == 4) kit.showZPPayment(order, {}, hear);
    if (flow == 5 || flow == 6) kit.showXQPayment(order, hear);
    if (flow != 7) return;
    QVariantMap arguments{{"tenantID", tenant}, {"amount", QString::number(amount)}, {"orderID", "ORDER"}};
    for (const auto& [key, text] : texts.asKeyValueRange()) arguments.insert(key, text);
    flutter.call("confirmPaymentAppInApp", arguments, [this, index](const FlutterValue& reply) {
        const auto flags = JSON::parse(std::get<QString>(reply).toUtf8());
        heard(index, flags->at("transactionStatus").get<int>());
    });
}

// Each call once, and in order.
void RandomUserTest::heard(size_t index, int status) {
    steps += QString("heard %1 of call %2").arg(status).arg(index);
    EXPECT_EQ(index, answers++);
    EXPECT_FALSE(calls[index].heard);
    calls[index].heard = status;
    if (below(4) == 0) callKit();
}

void RandomUserTest::openPageAlone() {
    hasPage = hasPage || !ZPay::shared()->flow->isOpen();
    ZPay::shared().showPasswordAndSecurity();
}

static void findTappable(const UIView& view, std::vector<UIView*>& found) {
    for (const auto& child : view.subviews()) {
        if (child->isHidden() || !child->isUserInteractionEnabled()) continue;
        const auto& taps = child->gestureRecognizers();
        if (dynamic_cast<UIControl*>(child.get()) ||
            std::ranges::any_of(taps, [](const auto& tap) { return tap->cancelsTouchesInView; }))
            found.push_back(child.get());
        findTappable(*child, found);
    }
}

void RandomUserTest::tapAnything() {
    std::vector<UIView*> found;
    findTappable(*window, found);
    if (found.empty()) return;
    auto* view = oneOf(found);
    steps.last() += " " + view->className();
    tap(view, 1 + below(2));
}

void RandomUserTest::leaveWindow() {
    auto& last = windows.back();
    switch (below(4)) {
    case 0:
        last->hide();
        break;
    case 1:
        last->close();
        break;
    case 2:
        last.reset();
        break;
    }
    openWindow();
}

void RandomUserTest::askForBalance() {
    ++balancesAsked;
    ZPay::shared().getWalletBalance({{"phone", oneOf<QString>({"0901234567", "0907654321"})},
                                     {"accessToken", "token"},
                                     {"tenantId", "ZUVELAPAY"},
                                     {"clientKey", Backend::clientKey}},
                                    [this](const QString&) { ++balancesTold; });
}

void RandomUserTest::act() {
    const auto say = [this](const QString& step) { steps += step + " on " + topScreen(); };
    const QStringList waysOn{"Thanh toán", "Tiếp tục", "Nạp tiền", "Thay đổi", "Liên kết", "Đóng", "Chuyển tiền"};
    const int choice = below(100);
    if (choice < 30) return say("tap"), tapAnything();
    if (choice < 45) {
        const auto& text = waysOn[below(int(waysOn.size()))];
        if (!shows(text)) return;
        say("tap " + text);
        return tap(text);
    }
    if (choice < 60) return say("type"), type("123456");
    if (choice < 72) return say("a moment"), advance(oneOf<double>({0, 0.01, 0.1, 0.3}));
    if (choice < 80) return say("settle"), settle();
    if (choice < 83) return say("wait"), wait(8);
    if (choice < 88) return say("call"), callKit();
    if (choice < 90) return say("push"), ZPay::shared().broadcastNotification(R"({"id": "1", "action": "MY_QR"})");
    if (choice < 92) return say("network"), setOnline(below(2));
    if (choice < 94) return say("leave window"), leaveWindow();
    if (choice < 95) return say("share"), ZPay::shared()->showShareAction(URL("https://zuvelapay.example"), [] {});
    if (choice < 96) return say("page alone"), openPageAlone();
    if (choice < 98) return say("balance"), askForBalance();
    if (auto* screen = dynamic_cast<BaseViewController*>(getTopViewController())) say("back"), screen->onBackPress();
}

void RandomUserTest::check() {
    if (answers < calls.size() || hasPage) return;
    settle();
    if (answers == calls.size()) EXPECT_TRUE(isHostFree()) << "left: " << qPrintable(topScreen());
}

INSTANTIATE_TEST_SUITE_P(Walks, RandomUserTest,
                         testing::Range(0, std::max(6, qEnvironmentVariableIntValue("RANDOM_USERS"))));

TEST_P(RandomUserTest, IsAnsweredTrulyAndLeavesNothingOpen) {
    for (int step = 0; step < 100 && !HasFailure(); ++step) {
        if (!ZPay::shared()->flow->isOpen() && below(3) == 0) callKit();
        act();
        window = UIApplication::shared().keyWindow();
        check();
    }
    setOnline(true);
    while (answers < calls.size() && !HasFailure()) { // an answer may bring the next call
        leaveWindow();
        windows.back().reset();
        openWindow();
        settle();
    }
    settle();
    EXPECT_EQ(balancesTold, balancesAsked);
    for (const auto& [amount, status] : calls) {
        const auto states = ledgerOf(amount);
        const bool isPaid = states.contains("SUCCESS"), mayBePaid = isPaid || states.contains("PENDING");
        const bool isTrue = status == 1 ? isPaid : status == 0 || !mayBePaid;
        EXPECT_TRUE(isTrue) << amount << " is " << qPrintable(states.join(' ')) << ", heard " << status.value_or(99);
        EXPECT_LE(states.count("SUCCESS"), 1) << amount;
    }
    if (HasFailure()) std::fprintf(stderr, "%s\n", qPrintable(steps.join('\n')));
}

}
