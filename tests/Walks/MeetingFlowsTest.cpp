/*
 * Checks what becomes of a flow when something comes between: a newer flow, another user, a
 * question of the host's, or the loss of its window. A table of moments brings a ticket's flow to
 * a certain point, and the parameterised tests then disturb it at each of them. The other tests
 * take single meetings, with calls made from callbacks and answers that arrive late. Throughout, a
 * call must be answered once, in order and with a true status, and the next user must neither see
 * nor lose anything through the former one. Many steps depend on how much time has passed, so tap
 * and advance are not interchangeable with tapAndSettle.
 */
#include "Backend/Services/PaymentService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIApplication.h"
#include "Support/BankPage.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/String+Texts.h"
#include "Walks/HostTest.h"

namespace {

using enum RouteExport;

// Where a flow is when something comes between, and the status that its host then hears.
struct Moment {
    // Becomes the end of the test's name through PrintTo, so it must be unique and hold only
    // letters, digits and underscores.
    const char* name;
    std::function<void(HostTest&)> reach;
    // 2 stands where no payment has been sent, 0 where its end is still open, -1 where it failed
    // and 1 where it is paid.
    int status = 2;
};

void PrintTo(const Moment& moment, std::ostream* out) { *out << moment.name; }

// The last digits of the amount choose how the back end treats the payment. With 0 the order is
// for 100'000 and succeeds, while PaymentService::Fails or PendingForGood is added to it for the
// other ends.
void toOrder(HostTest& user, int ending = 0) {
    user.order(100'000 + ending);
    user.settle();
}

void toPin(HostTest& user, int ending = 0) {
    toOrder(user, ending);
    user.tapAndSettle("Thanh toán");
}

void toResult(HostTest& user, int ending) {
    toPin(user, ending);
    user.enterPin();
}

// The card is what brings the bank's page up after the PIN, so it must be chosen before paying.
void toBankPage(HostTest& user) {
    toOrder(user);
    user.choose(WalkTest::Card);
    user.tapAndSettle("Thanh toán");
    user.enterPin();
}

// Ordered along the life of a flow, from a call with no time passed to a paid order. An entry that
// ends in tap and advance stops in the middle of an animation or a request.
const Moment moments[]{
    {"AtOnce", [](auto& user) { user.order(100'000); }},
    {"StartUpComesIn", [](auto& user) { user.order(100'000), advance(0.1); }},
    {"StartUpLoads", [](auto& user) { user.order(100'000), advance(0.5); }},
    {"StartUpHasLoaded",
     [](auto& user) {
         user.order(100'000);
         // Small steps stop at the first moment the screen is on top, which a settle would run
         // past. The limit of 50 steps, or 5 seconds, keeps a screen that never comes from hanging
         // the test.
         for (int step = 0; user.topScreen() != "XQATicketPaymentViewController" && step < 50; ++step) user.wait(0.1);
     }},
    {"OrderShows", [](auto& user) { toOrder(user); }},
    {"SheetComesIn", [](auto& user) { toOrder(user), user.tap("Thay đổi"), advance(0.1); }},
    {"SheetIsOpen", [](auto& user) { toOrder(user), user.tapAndSettle("Thay đổi"); }},
    {"PaymentBegins", [](auto& user) { toOrder(user), user.tap("Thanh toán"); }},
    {"PinSheetIsOpen", [](auto& user) { toPin(user); }},
    {"PinSheetCloses", [](auto& user) { toPin(user), user.tap(user.outlet("btnClose")), advance(0.1); }},
    {"PinIsUnderWay", [](auto& user) { toPin(user), user.type("123456"), advance(0.5); }, 0},
    {"BankPageIsOpen", toBankPage, 0},
    {"ResultIsPending", [](auto& user) { toResult(user, PaymentService::PendingForGood); }, 0},
    {"HasFailed", [](auto& user) { toResult(user, PaymentService::Fails); }, -1},
    {"IsPaid", [](auto& user) { toResult(user, 0); }, 1},
    {"SystemsShareSheetIsOpen",
     [](auto& user) {
         toResult(user, 0);
         ZPay::shared()->showShareAction(URL("https://zuvelapay.example"), {});
         user.settle();
     },
     1},
    {"AlertIsOpen",
     [](auto& user) {
         toOrder(user);
         // The network is gone only for this one tap, which raises the alert. It is back before
         // the test goes on, so that the next flow can load.
         user.setOnline(false), user.tapAndSettle("Thay đổi"), user.setOnline(true);
     }},
};

class MeetingFlowsTest : public HostTest, public testing::WithParamInterface<Moment> {
protected:
    void expectAnswered(int index) { // and no later one yet
        // Fatal, because the next line reads the list at this index.
        ASSERT_EQ(hostHeard.size(), index + 1);
        // In "false, 1, false, true, false" the second part is the status, here 1.
        EXPECT_EQ(hostHeard[index].split(", ")[1].toInt(), GetParam().status);
    }
};

INSTANTIATE_TEST_SUITE_P(Walks, MeetingFlowsTest, testing::ValuesIn(moments), testing::PrintToStringParamName());

// For another user and tenant, and in another window.
TEST_P(MeetingFlowsTest, TheNewerFlowTakesTheOldOnesPlace) {
    GetParam().reach(*this);
    // No moment may answer by itself. Otherwise the answer below would not come from the meeting.
    EXPECT_EQ(hostHeard, QStringList());
    openWindow();
    phone = "0907654321";
    tenant = "AELTRO_APP";
    enter(ZJ_PAYMENT, {{"amount", 200'000}, {"orderId", QString("ORDER-2")}});
    // The new flow has a window of its own, and the taps that follow must go there. Its parent
    // shows that it lies over the newer host window and not the older one.
    window = UIApplication::shared().keyWindow();
    EXPECT_EQ(window->widget()->parentWidget(), windows.back().get());
    // The old flow must be answered by the time the new one has opened, not when the new one ends.
    expectAnswered(0);
    // Long enough for a payment of the old flow to come to its end while the new one is open.
    wait(30);
    EXPECT_EQ(hostHeard.size(), 1) << "the former result has ended the new flow";

    enterPin();
    wait(8);
    // The first answer belongs to the old flow, so only what came after it is compared.
    EXPECT_EQ(hostHeard.mid(1), QStringList{"false, 1, false, true, false, false"});
    EXPECT_EQ(ledgerOf(200'000), QStringList{"SUCCESS"});
    EXPECT_EQ(backend().requests().last().headers.value("X-Phone"), phone);
    EXPECT_TRUE(isHostFree());
}

TEST_P(MeetingFlowsTest, TheHostsWindowTakesTheFlowWithIt) {
    // Hiding and closing leave the widget in the list, while reset deletes it and leaves a null
    // pointer there. That is why windows.back() is tested further down.
    const std::function<void(std::unique_ptr<QWidget>&)> ways[]{
        [](auto& host) { host->hide(); }, [](auto& host) { host->close(); }, [](auto& host) { host.reset(); }};
    for (int i = 0; i < 3; ++i) {
        SCOPED_TRACE(i);
        GetParam().reach(*this);
        ways[i](windows.back());
        wait(1);
        // One answer is added in each round, so the number of the round is also the index of its
        // answer.
        expectAnswered(i);

        QString balance;
        // A question for another user shows that the kit is free for work again and holds on to
        // nothing of the flow that went.
        ZPay::shared().getWalletBalance({{"phone", "0907654321"},
                                         {"accessToken", "other"},
                                         {"tenantId", "PARTNER"},
                                         {"clientKey", Backend::clientKey}},
                                        [&](const QString& text) { balance = text; });
        wait(1);
        EXPECT_TRUE(balance.contains("true")) << qPrintable(balance);
        // When the host shows itself again, the flow that went with it must not come back.
        if (windows.back()) windows.back()->show();
        EXPECT_TRUE(!windows.back() || isHostFree());
        windows.clear();
        openWindow();
    }
    // A payment still on its way in one of the three rounds gets time to end, and must not be told
    // as a fourth answer.
    wait(30);
    EXPECT_EQ(hostHeard.size(), 3);
}

using FlowsTest = HostTest;

TEST_F(FlowsTest, EachOfSeveralQuickCallsIsAnsweredInOrder) {
    QStringList answers;
    const auto pay = [&](const QString& name, std::function<void()> next = {}) {
        auto order = session();
        order.insert({{"amount", 100'000}, {"orderId", name}});
        // The name and the next step are copied into the callback, because it runs after pay has
        // returned. The answer is noted before the next call goes out, so the list keeps the order
        // of the answers.
        ZPay::shared().showZPPayment(order, {}, [&answers, name, next](bool, int status, auto...) {
            answers += name + " " + QString::number(status);
            if (next) next();
        });
    };
    // The call from the callback goes out when the first is answered, and by then the second and
    // third have been made. It is therefore the newest, takes the third one's place and is the
    // only flow left to pay.
    pay("first", [&] { pay("from its callback"); });
    pay("second");
    pay("third");
    // A call returns before any callback runs, even where a newer call has already replaced it.
    EXPECT_EQ(answers, QStringList());
    settle();
    EXPECT_EQ(answers, (QStringList{"first 2", "second 2", "third 2"}));
    enterPin();
    wait(8);
    EXPECT_EQ(answers.mid(3), QStringList{"from its callback 1"});
    EXPECT_TRUE(isHostFree());
}

TEST_F(FlowsTest, APendingTicketIsToldByItsOwnFlowOnly) {
    tenant = "AELTRO_APP";
    toResult(*this, PaymentService::PendingForGood);
    wait(60);
    tapAndSettle("Trang chủ");
    tapBackArrow();
    wait(3);
    enter(HOME);
    tapBackArrow();
    wait(3);
    // The ticket's flow reports 0 for its pending payment. The home opened afterwards reports 2,
    // so the pending ticket is not told a second time. A ticket's answer has five values and the
    // home's has six.
    EXPECT_EQ(hostHeard, (QStringList{"false, 0, true, true, false", "false, 2, true, false, false, false"}));
}

// The browser's widget is being deleted along with the window while the page closes.
TEST_F(FlowsTest, ARealBankPageGoesWithTheHostsWindow) {
    // Drops the list of bank screens that the constructor set up, so that the page opens for real.
    bankPages.reset();
    toBankPage(*this);
    awaitBankPage(*this);
    windows.clear();
    wait(1);
    EXPECT_EQ(hostHeard, QStringList{"false, 0, false, false, false"});
}

TEST_F(FlowsTest, LateAnswersForOneUserChangeNothingOfTheNext) {
    signIn();
    const auto model = std::make_shared<BaseViewModel>();
    const auto ignore = [](const auto&, const auto&) {};
    // Nothing settles after these requests, so all seven are still unanswered when the next user
    // signs in.
    model->getUserProfile(ignore);
    model->getLinkBankCards(ignore);
    model->getSupportBankList(ignore);
    model->fetchIBFTBankInfo(ignore);
    model->getAppConfig(ignore);
    model->getAppConfigTemplate(ignore);
    model->requestForgotPIN("OTP", ignore);

    auto& kit = *ZPay::shared().operator->();
    // Filled by hand, so that the sign-in has something of the former user's to clear.
    kit.LINKED_BANK.emplace();
    kit.signIn({"0907654321", "other", "key", "PARTNER"});
    EXPECT_FALSE(kit.userProfile || kit.LINKED_BANK || kit.SUPPORT_BANK || kit.APP_CONFIG);
    // These values belong to the next user. A late answer that still wrote into the kit would
    // replace or clear them.
    kit.userProfile.edit([](auto& profile) { profile.emplace().userID = "0907654321"; });
    kit.TempRequestForgotPasscode.emplace().authCode = "the next user's";
    kit.APP_CONFIG_TEMPLATE.emplace();
    // Now the former user's answers arrive.
    settle();
    ASSERT_TRUE(kit.userProfile && kit.TempRequestForgotPasscode);
    EXPECT_EQ(kit.userProfile->userID, "0907654321");
    EXPECT_EQ(kit.TempRequestForgotPasscode->authCode, "the next user's");
    EXPECT_TRUE(kit.APP_CONFIG_TEMPLATE);
    EXPECT_FALSE(kit.LINKED_BANK || kit.SUPPORT_BANK || kit.IBFT_BANKS || kit.APP_CONFIG);

    // Phone and tenant together make a user, so a change of the tenant alone clears the profile
    // too.
    kit.signIn({"0907654321", "other", "key", "ZUVELAPAY"});
    EXPECT_FALSE(kit.userProfile) << "with the same phone, but at another tenant";
}

// --- Questions of the host's

class QuestionsTest : public HostTest {
protected:
    void askForSources(std::function<void()> next = {}) {
        auto question = session();
        question["amount"] = 50'000;
        ZPay::shared().getMerchantSof(question, [this, next](const ResponseMerchantSof& sources) {
            // Noted before the next step runs. A step that clears the list therefore removes this
            // answer as well.
            answers += sources.isSuccess ? "sources" : "none";
            if (next) next();
        });
    }
    void askForBalance(std::function<void()> next = {}) {
        ZPay::shared().getWalletBalance(
            {{"phone", phone}, {"accessToken", "token"}, {"tenantId", tenant}, {"clientKey", Backend::clientKey}},
            [this, next](const QString& balance) {
                answers += balance.contains("true") ? "balance" : "none";
                if (next) next();
            });
    }
    void leaveFlow() {
        // Ends the flow as leaving the kit would, and settles because the answer and the closing
        // take time.
        ZPay::shared()->onCloseController({{Report::exitSDK, true}});
        settle();
        EXPECT_TRUE(isHostFree());
    }

    const QString otherPhone = "0907654321";
    QStringList answers;
};

TEST_F(QuestionsTest, NobodyHearsOfTheNextUsersCards) {
    for (const auto* step : {"PROFILE", "APP_CONFIG", "GET_SUPPORT_BANK_LIST"}) {
        SCOPED_TRACE(step);
        phone = "0901234567";
        const auto before = backend().requests(step).size();
        askForSources();
        // Stops the question just after it has sent this step's request, so that the change of
        // user falls between the request and its answer.
        ASSERT_TRUE(waitUntil([&] { return backend().requests(step).size() > before; }));
        phone = otherPhone;
        enter(ZP_LINKBANK);
        // The answer must be there once the new flow is open. Taking the list empties it for the
        // next step.
        EXPECT_EQ(std::exchange(answers, {}), QStringList{"none"});
        leaveFlow();
    }
}

TEST_F(QuestionsTest, AFailedOneLeavesThePaymentItsPin) {
    toPin(*this);
    // The question fails at its profile while the PIN sheet is open. The payment must keep what it
    // needs to accept the PIN afterwards.
    backend().refuse("PROFILE", "999");
    askForSources();
    settle();
    EXPECT_EQ(answers, QStringList{"none"});
    enterPin();
    EXPECT_EQ(ledgerOf(100'000), QStringList{"SUCCESS"});
}

TEST_F(QuestionsTest, TheHostMayGoOnFromAnyCallback) {
    using Next = std::function<void()>;
    const std::pair<const char*, std::function<void(const Next&)>> callbacks[]{
        {"balance", [this](const Next& next) { askForBalance(next); }},
        {"refused balance", [](const Next& next) { ZPay::shared().getWalletBalance({}, [=](auto) { next(); }); }},
        {"sources", [this](const Next& next) { askForSources(next); }},
        {"flow", [this](const Next& next) {
             ZPay::shared().showZPLinkBank(session(), [=](auto...) { next(); });
             settle();
             // No settle follows, since the callback is to run while the flow is still closing.
             ZPay::shared()->onCloseController({{Report::exitSDK, true}});
         }}};
    for (const auto& [name, callback] : callbacks) {
        SCOPED_TRACE(name);
        phone = "0901234567";
        callback([] { ZPay::shared().showPasswordAndSecurity(); });
        settle();
        EXPECT_EQ(topScreen(), "PasswordAndSecurityViewController");
        // An expired token closes the page opened from the callback, and its message must be
        // confirmed before the host is free.
        NotificationCenter::defaultCenter().post(NSNotificationName::tokenExpire);
        settle();
        EXPECT_TRUE(shows(String::session_expired_message()));
        tapAndSettle(String::dong());
        EXPECT_TRUE(isHostFree());

        callback([this] {
            phone = otherPhone;
            // The outer balance and sources have already noted their own answers by now. Clearing
            // leaves just the two inner ones, whichever callback started the chain.
            answers.clear();
            askForBalance([this] { askForSources([this] { order(100'000); }); });
        });
        settle();
        EXPECT_EQ(answers, (QStringList{"balance", "sources"}));
        EXPECT_EQ(topScreen(), "XQATicketPaymentViewController");
        leaveFlow();
    }
}

// --- A host without a window

TEST_F(QuestionsTest, AFlowThatNobodyCanSeeIsAnsweredAtOnce) {
    // Hiding must come first, as it needs a window in the list and clearing leaves none.
    const std::function<void()> ways[]{[this] { windows.back()->hide(); }, [this] { windows.clear(); }};
    for (const auto& way : ways) {
        way();
        advance(1);
        order(100'000);
        // Even a call that cannot be shown is not answered from within itself, but in the next
        // turn.
        EXPECT_EQ(hostHeard, QStringList());
        advance();
        EXPECT_EQ(std::exchange(hostHeard, {}), QStringList{"false, 2, false, false, false"});
        phone = otherPhone;
        // A question needs no window, so it is answered as usual.
        askForBalance();
        settle();
        EXPECT_EQ(std::exchange(answers, {}), QStringList{"balance"});
    }
    order(100'000);
    // The list is empty after the loop. Whether the flow can be seen is decided only after the
    // call has returned, so a window opened right behind it is in time.
    openWindow(); // only now, in the same turn
    settle();
    EXPECT_EQ(topScreen(), "XQATicketPaymentViewController");
}

}
