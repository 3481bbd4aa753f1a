/*
 * Plays a user who acts at random and checks that the kit answers truly. In each of up to 100
 * steps a weighted draw picks an action, and calls may also be made from inside the callbacks.
 * Each call has an amount of its own, by which its answer is compared with the ledger at the end.
 * The callbacks must come once and in the order of the calls, and whenever all are answered the
 * host must be free. All choices come from one seeded generator, so a new draw or a changed order
 * of draws alters the whole walk of a seed.
 */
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
        // Empty until the callback has run, which lets a second answer be noticed.
        std::optional<int> heard{};
    };

    RandomUserTest() : random(unsigned(GetParam())) {
        bankPages.emplace(QStringList{"AddLinkBankWebNormalViewController", "WebBaseViewController"});
        // Opening a link does nothing here. The opener is shared by the whole process, so the
        // destructor puts the former one back.
        UIApplication::shared().opener = [](const URL&) {};
    }
    ~RandomUserTest() override { UIApplication::shared().opener = opener; }

    // Gives 0 to limit - 1, and the limit must be above 0.
    int below(int limit) { return int(random() % unsigned(limit)); }
    // Returns a reference into the list. With a list written in the call, it is good only until
    // the end of that statement, so the result must be copied there.
    template <class T> const T& oneOf(const std::vector<T>& choices) { return choices[below(int(choices.size()))]; }

    void act();
    void callKit();
    void heard(size_t index, int status);
    void openPageAlone();
    void goOn();
    void tapAnything();
    void goBack();
    void share();
    void leaveWindow();
    void askForBalance();
    void check();

    std::minstd_rand random;
    std::vector<Call> calls;
    // How many answers have come, and so also the index of the call whose turn is next.
    size_t answers = 0;
    size_t balancesAsked = 0, balancesTold = 0;
    bool hasPage = false; // opened alone, maybe still there
    // Keeps callbacks from making new calls once the test winds up.
    bool isLeaving = false;
    StandInRegistrar flutter;
    QStringList steps;
    // Initialised before the constructor's body replaces the opener, so it holds the former one.
    const decltype(UIApplication::opener) opener = UIApplication::shared().opener;
};

void RandomUserTest::callKit() {
    using enum RouteExport;
    phone = oneOf<QString>({"0901234567", "0907654321"});
    tenant = oneOf<QString>({"ZUVELAPAY", "AELTRO_APP", "PARTNER"});
    const auto index = calls.size();
    const int ending = oneOf<int>({0, 0, 0, 1, 2, 3, 4, 5, 6, 7, 8});
    // The endings stay below 100, so the steps of 100 keep amounts apart. The fourth call has
    // index 3, and with ending 5 it gets 100'305.
    const qint64 amount = 100'000 + qint64(index) * 100 + ending;
    // Entered before the kit is called, so that the callback finds its entry. It goes by the index
    // because further calls can move the entries.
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
    // 5 and 6 both open a ticket, which makes it twice as likely as the others. Only 7 goes on, to
    // the call that comes through Flutter.
    if (flow != 7) return;
    QVariantMap arguments{{"tenantID", tenant}, {"amount", QString::number(amount)}, {"orderID", "ORDER"}};
    for (const auto& [key, text] : texts.asKeyValueRange()) arguments.insert(key, text);
    flutter.call("confirmPaymentAppInApp", arguments, [this, index](const FlutterValue& reply) {
        // Flutter gets its reply as JSON text, so the status is read from there and then checked
        // like the others.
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
    // One answer in four leads to a new call from inside the callback. This one's status is stored
    // first, as the new entry may move the list.
    if (!isLeaving && below(4) == 0) callKit();
}

void RandomUserTest::openPageAlone() {
    // Asked before the page opens. A page opened over a flow does not count as alone, and one that
    // was already alone still does.
    hasPage = hasPage || !ZPay::shared()->flow->isOpen();
    ZPay::shared().showPasswordAndSecurity();
}

static void findTappable(const UIView& view, std::vector<UIView*>& found) {
    for (const auto& child : view.subviews()) {
        // A view that is hidden or takes no touches rules out everything inside it too.
        if (child->isHidden() || !child->isUserInteractionEnabled()) continue;
        const auto& taps = child->gestureRecognizers();
        // Besides controls, only views with a gesture that cancels touches count as something to
        // tap.
        if (dynamic_cast<UIControl*>(child.get()) ||
            std::ranges::any_of(taps, [](const auto& tap) { return tap->cancelsTouchesInView; }))
            found.push_back(child.get());
        findTappable(*child, found);
    }
}

void RandomUserTest::tapAnything() {
    std::vector<UIView*> found;
    findTappable(*window, found);
    // oneOf cannot choose from an empty list.
    if (found.empty()) return;
    auto* view = oneOf(found);
    steps.last() += " " + view->className();
    tap(view, 1 + below(2));
}

void RandomUserTest::goBack() {
    // The cast gives null when nothing is open or the screen is of another kind, and then nothing
    // happens.
    if (auto* screen = dynamic_cast<BaseViewController*>(getTopViewController())) screen->onBackPress();
}

void RandomUserTest::share() {
    if (!topScreen().isEmpty()) ZPay::shared()->showShareAction(URL("https://zuvelapay.example"), [] {});
}

void RandomUserTest::leaveWindow() {
    auto& last = windows.back();
    // A draw of 3 matches no case, so the old window stays visible beneath the new one. After a
    // reset, a null pointer stays in the list, but the new window is always the last.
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

// As somebody does who wants to pay.
void RandomUserTest::goOn() {
    static const QStringList ways{"Thanh toán", "Nạp tiền", "Tiếp tục", "Chuyển tiền", "Thay đổi"};
    // The lower of two draws favours the front of the list, and 5 to 7 wrap round to its first
    // three. The first label comes up 20 times in 64 and the last one 7 times.
    const auto& way = ways[std::min(below(8), below(8)) % ways.size()];
    if (outlet("inputPin") || outlet("otpInput")) type("123456");
    if (shows(way)) tap(way);
    if (below(3)) settle();
}

void RandomUserTest::act() {
    // The shares add up to 100, the limit of the draw below, and must go on doing so. A draw of 55
    // leaves 15 after the first share and 3 after the second, and falls below 0 at the third, "a
    // moment".
    const std::pair<int, std::pair<const char*, std::function<void()>>> actions[]{
        {40, {"go on", [this] { goOn(); }}},
        {12, {"tap", [this] { tapAnything(); }}},
        {12, {"a moment", [this] { advance(oneOf<double>({0, 0.01, 0.1, 0.3})); }}},
        {8, {"settle", [this] { settle(); }}},
        {6, {"wait", [this] { wait(8); }}},
        {5, {"call", [this] { callKit(); }}},
        {3, {"back", [this] { goBack(); }}},
        {2, {"push", [] { ZPay::shared().broadcastNotification(R"({"id": "1", "action": "MY_QR"})"); }}},
        {2, {"network", [this] { setOnline(below(4)); }}},
        {3, {"leave window", [this] { leaveWindow(); }}},
        {2, {"share", [this] { share(); }}},
        {1, {"page alone", [this] { openPageAlone(); }}},
        {4, {"balance", [this] { askForBalance(); }}},
    };
    int choice = below(100);
    for (const auto& [share, action] : actions) {
        choice -= share;
        if (choice >= 0) continue;
        // Noted before the action runs, because the action may close the screen, and tapAnything
        // adds to this entry.
        steps += QString(action.first) + " on " + topScreen();
        return action.second();
    }
}

void RandomUserTest::check() {
    // While a call is unanswered or a page stands alone, something may rightly lie over the host.
    if (answers < calls.size() || hasPage) return;
    settle();
    // Settling can run callbacks that make new calls, so the numbers are compared again.
    if (answers == calls.size()) EXPECT_TRUE(isHostFree()) << "left: " << qPrintable(topScreen());
}

INSTANTIATE_TEST_SUITE_P(Walks, RandomUserTest,
                         testing::Range(0, std::max(6, qEnvironmentVariableIntValue("RANDOM_USERS"))));

TEST_P(RandomUserTest, IsAnsweredTrulyAndLeavesNothingOpen) {
    for (int step = 0; step < 100 && !HasFailure(); ++step) {
        // Calls are more frequent while no flow is open, or many steps would find nothing to act
        // on.
        if (!ZPay::shared()->flow->isOpen() && below(3) == 0) callKit();
        act();
        window = UIApplication::shared().keyWindow();
        check();
    }
    setOnline(true);
    // Must be set before the windows go, since their going brings answers, and these could
    // otherwise start new flows.
    isLeaving = true;
    windows.clear();
    openWindow();
    settle();
    EXPECT_EQ(answers, calls.size());
    EXPECT_EQ(balancesTold, balancesAsked);
    EXPECT_TRUE(isHostFree());
    for (const auto& [amount, status] : calls) {
        const auto states = ledgerOf(amount);
        const bool isPaid = states.contains("SUCCESS"), mayBePaid = isPaid || states.contains("PENDING");
        // Status 1 needs a payment that succeeded, and 0 is accepted for any state. Any other
        // status, or no answer at all, is true only if no payment succeeded or is pending.
        const bool isTrue = status == 1 ? isPaid : status == 0 || !mayBePaid;
        EXPECT_TRUE(isTrue) << amount << " is " << qPrintable(states.join(' ')) << ", heard " << status.value_or(99);
        EXPECT_LE(states.count("SUCCESS"), 1) << amount;
    }
    if (HasFailure()) std::fprintf(stderr, "%s\n", qPrintable(steps.join('\n')));
}

}
