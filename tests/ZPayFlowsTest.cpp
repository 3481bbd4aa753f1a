#include "Balances.h"
#include "Features/Bases/Alerts/PermissionModal.h"
#include "Platform/Devices/UIActivityViewController.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/SessionTest.h"
#include "Support/StandIns.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/ScreenInput.h"
#include "Supports/Stores/Preferences.h"

namespace {

using Dictionary = ZPay::Dictionary;
using Texts = ZPay::Texts;
using Flags = std::tuple<bool, int, bool, bool, bool, bool>; // as ZPay::NotiFlowCallback has them

// Takes the place of a real screen. The tests compare its name with the identifier they expect,
// and read the input data and delegate that the kit handed over.
struct Screen : UIViewController, ScreenInput {
    QString name;
};

// Adds the page address, which the web checkout sets on its screen and a plain Screen could not
// receive.
struct WebScreen : Screen, WebPageInput {};

// What the host gets, whatever the form of its callback.
struct Answers {
    // The five-value form gets a false as its sixth value, so that both forms can be compared as
    // the same Flags tuple.
    ZPay::FlowCallback five = [this](auto... values) { flags.append(Flags(values..., false)); };
    ZPay::NotiFlowCallback six = [this](auto... values) { flags.append(Flags(values...)); };
    ZPay::TextCallback text = [this](const QString& text) { texts.append(text); };

    Answers() = default;
    // The callbacks capture this. A copy's callbacks would go on filling the lists of the
    // original.
    Answers(const Answers&) = delete;

    QList<Flags> flags;
    QStringList texts;
};

// Some entry points take texts only, so values of another type are dropped. Of the session below,
// the amount 50000 is an int and is left out, while the other five entries stay.
Texts textsOf(const Dictionary& session) {
    Texts texts;
    for (const auto& [key, value] : session.asKeyValueRange()) {
        if (const auto* text = std::any_cast<QString>(&value)) texts.insert(key, *text);
    }
    return texts;
}

// The entry points and in what they differ.
struct {
    const char* name;
    // Passes the session in the form that this entry point takes and picks the callback that fits
    // it, so that one loop can run them all.
    std::function<void(const Dictionary&, Answers&)> open;
    RouteExport route;
    // What should be seen after opening: a wallet forgets the linked bank, the payload and the
    // payment info are kept or not, and the language is the one chosen when the host names none.
    bool isWallet, takesPayload, isVietnameseByDefault, keepsPaymentInfo;
    bool answersText = false;
} const entryPoints[]{
    {"showZPHomeWallet", [](auto& host, auto& answers) { ZPay::shared().showZPHomeWallet(host, answers.five); },
     RouteExport::HOME, true, true, false, false},
    {"showZPWallet", [](auto& host, auto& answers) { ZPay::shared().showZPWallet(textsOf(host), answers.six); },
     RouteExport::HOME, true, true, false, false},
    {"showZPQRScanner", [](auto& host, auto& answers) { ZPay::shared().showZPQRScanner(textsOf(host), answers.six); },
     RouteExport::QR_PAYMENT, false, false, true, false},
    {"showZPPayment", [](auto& host, auto& answers) { ZPay::shared().showZPPayment(host, {}, answers.six); },
     RouteExport::ZJ_PAYMENT, false, false, false, true},
    {"showZPTopup", [](auto& host, auto& answers) { ZPay::shared().showZPTopup(host, answers.six); },
     RouteExport::ZP_TOPUP, false, false, false, true},
    {"showZPLinkBank", [](auto& host, auto& answers) { ZPay::shared().showZPLinkBank(host, answers.six); },
     RouteExport::ZP_LINKBANK, false, false, false, false},
    {"showXQPayment", [](auto& host, auto& answers) { ZPay::shared().showXQPayment(host, answers.five); },
     RouteExport::XQ_PAYMENT, false, false, true, true},
    {"showZuvelaPayPayment", [](auto& host, auto& answers) { ZPay::shared().showZuvelaPayPayment(host, answers.text); },
     RouteExport::XQ_PAYMENT, false, false, false, true, true},
    {"showZuvelaPayWallet",
     [](auto& host, auto& answers) { ZPay::shared().showZuvelaPayWallet(textsOf(host), answers.text); },
     RouteExport::HOME, true, false, false, false, true},
    {"showZuvelaPayQRScanner",
     [](auto& host, auto& answers) { ZPay::shared().showZuvelaPayQRScanner(textsOf(host), answers.text); },
     RouteExport::QR_PAYMENT, false, false, false, false, true},
};

// Holds no language, so each entry point shows its default. The phone is in international form on
// purpose: the kit stores +84901234567 as 0901234567.
const Dictionary session{{"accessToken", QString("token")},  {"clientKey", QString("key")},
                         {"tenantId", QString("ZUVELAPAY")}, {"phone", QString("+84901234567")},
                         {"payload", QString("pushed")},     {"amount", 50000}};

class ZPayFlowsTest : public SessionTest {
protected:
    // The kit looks for the topmost controller to open on, so a key window with a root must stand
    // before any entry point is called.
    ZPayFlowsTest() {
        UIWindow::setKey(window);
        window->setRootViewController(host);
        advance(1);
    }
    ~ZPayFlowsTest() override { UIWindow::setKey(nullptr); }

    Screen* top() const { return dynamic_cast<Screen*>(getTopViewController()); }
    // What the start-up screen does at the end of a flow.
    void leave() {
        auto* screen = top();
        ASSERT_TRUE(screen);
        // Fetched before the dismissal and held by the completion, which then needs nothing of the
        // screen itself. The delegate is weak, so the lock also keeps the opener alive until it
        // has been told.
        const auto opener = screen->delegate.lock();
        screen->dismiss(false, [opener] { opener->onCloseController({{"exitSDK", true}}); });
        advance(1);
    }

    const StandIns<Screen> standIns{{"SplashScreenViewController", "ContactsViewController", "TopupViewController",
                                     "WithdrawViewController", "PasswordAndSecurityViewController",
                                     "HomeNotLoginViewController"}};
    const StandIns<WebScreen> webStandIns{{"ZPUPCPaymentViewController"}};
    const std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    const std::shared_ptr<UIViewController> host = std::make_shared<UIViewController>();
    Preferences& preferences = Preferences::instance();
    Answers answers;
};

}

TEST_F(ZPayFlowsTest, EachEntryPointTakesTheSessionAndOpensTheKit) {
    for (const auto& entry : entryPoints) {
        SCOPED_TRACE(entry.name);
        preferences.clear(PreferencesKey::USER_PHONE); // a failed request for the profile has emptied it
        Preferences::set(PreferencesKey::LATEST_USER_TRANSFERS, QByteArray("[]"));
        // Another user's number than the session's 0901234567, so the transfers stored above have
        // to be forgotten.
        preferences.setString(PreferencesKey::PHONE_FROM_APP, "0900000000");
        // Filled for every entry, so that the check below tells the wallets, which clear it, from
        // the others, which leave it.
        ZPay::shared()->LINKED_BANK.emplace();

        // Fresh for each entry and hiding the fixture's own, so the single answer expected below
        // cannot come from an earlier round.
        Answers answers;
        entry.open(session, answers);
        EXPECT_EQ(ZPay::shared()->flow->exportRouter, entry.route);
        EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "token");
        EXPECT_EQ(ZPay::shared()->CLIENT_KEY, "key");
        EXPECT_EQ(ZPay::shared()->TENANT_ID, "ZUVELAPAY");
        EXPECT_EQ(preferences.getString(PreferencesKey::USER_PHONE), "0901234567");
        EXPECT_EQ(preferences.getString(PreferencesKey::PHONE_FROM_APP), "0901234567");
        EXPECT_FALSE(preferences.isKeyPresentInUserDefaults(PreferencesKey::LATEST_USER_TRANSFERS));
        EXPECT_EQ(ZPay::shared()->LINKED_BANK.has_value(), !entry.isWallet);
        EXPECT_EQ(ZPay::shared()->flow->notiPayloadFromAppInit.has_value(), entry.takesPayload);
        EXPECT_EQ(ZPay::shared()->flow->paymentInfo.has_value(), entry.keepsPaymentInfo);
        EXPECT_EQ(ZPay::shared()->language, entry.isVietnameseByDefault ? Language::vi : Language::en);

        advance(1);
        ASSERT_TRUE(top());
        EXPECT_EQ(top()->name, "SplashScreenViewController");

        // Completed before leaving, because the answer is made from the flow's state at its end:
        // status 1 and the completion flag.
        ZPay::shared()->flow->complete(TransactionStatus::SUCCESS);
        leave();
        EXPECT_FALSE(top());
        if (entry.answersText) {
            ASSERT_EQ(answers.texts.size(), 1);
            EXPECT_EQ(
                answers.texts[0],
                R"({"isBackFromHomePage":false,"isFlowComplete":true,"isInValidData":false,"isTokenExpired":false,"transactionStatus":1})");
        } else {
            // The second value is the status and the fourth the completion, the same outcome that
            // the text form spells out as JSON.
            EXPECT_EQ(answers.flags, QList<Flags>({{false, 1, false, true, false, false}}));
        }
    }
}

// The exact rule, used by showXQPayment, takes Vietnamese for "vi" and for a missing, empty or
// non-text value, and English for any other text. The tolerant rule, used by showZPTopup, trims
// and ignores case, takes Vietnamese for "vi" only and English for all else. So " VI\n" is English
// by the first and Vietnamese by the second, while a missing value is the other way round.
TEST_F(ZPayFlowsTest, LanguagesFollowTwoRules) {
    const struct {
        std::any language;
        Language exact, tolerant;
    } cases[]{
        {{}, Language::vi, Language::en},
        {QString(), Language::vi, Language::en},
        {QString("vi"), Language::vi, Language::vi},
        {QString(" VI\n"), Language::en, Language::vi},
        {QString("en"), Language::en, Language::en},
        {1, Language::vi, Language::en},
    };
    for (size_t i = 0; i < std::size(cases); ++i) {
        SCOPED_TRACE(i);
        // Both calls write the same shared language, so each result is checked before the next
        // call replaces it.
        ZPay::shared().showXQPayment({{"language", cases[i].language}}, {});
        EXPECT_EQ(ZPay::shared()->language, cases[i].exact);
        ZPay::shared().showZPTopup({{"language", cases[i].language}}, {});
        EXPECT_EQ(ZPay::shared()->language, cases[i].tolerant);
    }
}

TEST_F(ZPayFlowsTest, AnEmptySessionLeavesNothingOfTheLast) {
    ZPay::shared().showZPTopup(session, {});
    Preferences::set(PreferencesKey::LATEST_USER_TRANSFERS, QByteArray("[]"));
    // A tenant that is not a text counts as missing. The id of the first call must be reset and
    // not kept, or the next user would act with the last one's session.
    ZPay::shared().showZPTopup({{"tenantId", 5}}, {});
    EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "");
    EXPECT_EQ(ZPay::shared()->CLIENT_KEY, std::nullopt);
    EXPECT_EQ(ZPay::shared()->TENANT_ID, std::nullopt);
    EXPECT_EQ(preferences.getString(PreferencesKey::USER_PHONE), "");
    EXPECT_FALSE(preferences.isKeyPresentInUserDefaults(PreferencesKey::LATEST_USER_TRANSFERS));
}

TEST_F(ZPayFlowsTest, TheSameUserKeepsTheLatestTransfers) {
    // Three spellings of one number. Compared as plain text, two of them would look like a new
    // user and cost the stored transfers.
    for (const auto* phone : {"0901234567", "84901234567", "+84901234567"}) {
        Preferences::set(PreferencesKey::LATEST_USER_TRANSFERS, QByteArray("[]"));
        // Set anew in each round, since opening the kit overwrites it with the session's number in
        // its 0 form.
        preferences.setString(PreferencesKey::PHONE_FROM_APP, phone);
        ZPay::shared().showZPWallet(textsOf(session), {});
        EXPECT_TRUE(preferences.isKeyPresentInUserDefaults(PreferencesKey::LATEST_USER_TRANSFERS)) << phone;
    }
}

TEST_F(ZPayFlowsTest, TheHomeWalletTakesMoreOfItsHost) {
    using FirstStart = QMap<QString, std::optional<qint64>>;
    // A text is read as a number, with 0 when it is none: "1" gives 1 and "x" gives 0. A missing
    // value and the int 1, which is no text, both give nothing.
    const std::pair<std::any, std::optional<qint64>> cases[]{{{}, {}}, {QString("1"), 1}, {QString("x"), 0}, {1, {}}};
    // Only this call names the address and the version. The calls in the loop leave them out, so
    // the checks at the end also show that a later opening does not erase them.
    ZPay::shared().showZPHomeWallet({{"baseUrl", QString("https://cinema")}, {"versionApp", QString("5.1")}}, {});
    for (const auto& [given, expected] : cases) {
        ZPay::shared().showZPHomeWallet({{"isFirstInitZPApp", given}, {"language", QString("vi")}}, {});
        advance(1);
        // The pointer form gives null for any other type, so a change in what the start-up screen
        // receives fails here and not in a crash.
        const auto* data = std::any_cast<FirstStart>(&top()->inputData);
        ASSERT_TRUE(data);
        EXPECT_EQ(*data, FirstStart({{"isFirstInitZPApp", expected}}));
    }
    EXPECT_EQ(ZPay::shared()->URL_PARTNER, "https://cinema");
    EXPECT_EQ(ZPay::shared()->versionApp, "5.1");
    EXPECT_EQ(preferences.getString(PreferencesKey::LANGUAGE), "vi");
}

TEST_F(ZPayFlowsTest, ThePaymentCanNameItsBank) {
    BaseBankObjectValue bank;
    bank.bankToken = "bank";
    // The bank given beside the session travels on as the start-up screen's input data.
    ZPay::shared().showZPPayment(session, bank, {});
    advance(1);
    EXPECT_EQ(std::any_cast<BaseBankObjectValue>(top()->inputData).bankToken, "bank");
}

TEST_F(ZPayFlowsTest, OnlyTheEndOfAFlowReportsItsFlags) {
    // What matters is that endFlow holds a bool, not which one: false ends the flow and reports
    // its flags, while the int 1 does not. A plain text and an empty dictionary do not either.
    for (const std::any& signal : {std::any(QString()), std::any(Dictionary()), std::any(Dictionary{{"endFlow", 1}}),
                                   std::any(Dictionary{{"endFlow", false}})}) {
        ZPay::shared().showZPTopup(session, answers.six);
        // Status and expiry are moved off their defaults first, so that a report which leaves them
        // out differs from one which carries them.
        ZPay::shared()->flow->complete(TransactionStatus::SUCCESS);
        ZPay::shared()->flow->isTokenExpired = true;
        ZPay::shared()->flow->answer(signal);
    }
    // Without the end signal the host still gets an answer, but with status 2 and no flag set.
    // With it come status 1, completion in the fourth place and the expired token in the fifth.
    const Flags nothing{false, 2, false, false, false, false}, all{false, 1, false, true, true, false};
    EXPECT_EQ(answers.flags, QList<Flags>({nothing, nothing, nothing, all}));
}

TEST_F(ZPayFlowsTest, OtherReportsOfAScreenDoNotEndTheFlow) {
    ZPay::shared().showZPTopup(session, answers.six);
    advance(1);
    // Only exitSDK with the bool true asks to leave. False, the text "true" and other keys must
    // leave the flow open.
    for (const auto& report : {Dictionary(), Dictionary{{"exitSDK", false}}, Dictionary{{"exitSDK", QString("true")}},
                               Dictionary{{"topupSuccess", true}}}) {
        ZPay::shared()->onCloseController(report);
    }
    // Long enough for the two-second delay with which an exit may answer, so a wrongly started one
    // would show by now.
    advance(3);
    EXPECT_TRUE(top());
    EXPECT_TRUE(answers.flags.isEmpty());
    EXPECT_EQ(ZPay::shared()->flow->exportRouter, RouteExport::ZP_TOPUP);
}

TEST_F(ZPayFlowsTest, TheEndForgetsTheFlowAndKeepsTheSession) {
    ZPay::shared().showZPWallet(textsOf(session), {});
    advance(1);
    balances().take(0);
    // Both are moved off their defaults, OTHER and true, so that the checks below prove a reset.
    // Token and tenant belong to the session and must survive it.
    ZPay::shared()->flow->supportRouter = "KYC";
    ZPay::shared()->flow->isFirstTimeOpen = false;
    leave();
    EXPECT_FALSE(heldBalance());
    EXPECT_EQ(ZPay::shared()->flow->exportRouter, RouteExport::OTHER);
    EXPECT_EQ(ZPay::shared()->flow->supportRouter, "OTHER");
    EXPECT_TRUE(ZPay::shared()->flow->isFirstTimeOpen);
    EXPECT_EQ(ZPay::shared()->flow->notiPayloadFromAppInit, std::nullopt);
    EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "token");
    EXPECT_EQ(ZPay::shared()->TENANT_ID, "ZUVELAPAY");
}

TEST_F(ZPayFlowsTest, SeveralRequestsToLeaveAnswerOnce) {
    ZPay::shared().showZPTopup(session, answers.six);
    advance(1);
    // Three requests at once and a fourth a second later stand for a user who taps repeatedly and
    // a screen that reports late. The host must still hear of one end only.
    for (int i = 0; i < 3; ++i) ZPay::shared()->onCloseController({{"exitSDK", true}});
    advance(1);
    ZPay::shared()->onCloseController({{"exitSDK", true}});
    advance(3);
    EXPECT_EQ(answers.flags.size(), 1);

    // Opened again, it ends for nobody.
    ZPay::shared()->onCloseController({{"popTopHome", true}});
    // The report popTopHome brings the start-up screen back after the flow has answered. Its
    // callback is spent by then, so leaving once more closes the screen and the count stays at 1.
    advance(1);
    EXPECT_TRUE(top());
    leave();
    EXPECT_FALSE(top());
    EXPECT_EQ(answers.flags.size(), 1);
}

TEST_F(ZPayFlowsTest, LeavingClosesNoScreenOfTheHosts) {
    const auto checkout = std::make_shared<UIViewController>();
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    // The host's own screen lies on a stack, and the kit puts its start-up screen on top of that
    // same stack.
    navigation->pushViewController(checkout, false);
    host->present(navigation, false);
    advance(1);
    ZPay::shared().showZPTopup(session, answers.six);
    advance(1);
    ASSERT_TRUE(top());
    navigation->popViewController(false); // the start-up screen has closed itself
    // The kit's screen is already gone. An exit that popped the stack blindly would now take away
    // the checkout, which is why the topmost controller is checked below.
    ZPay::shared()->onCloseController({{"exitSDK", true}});
    // On a stack the answer comes two seconds after the request: none yet at 1.9, one at 2.0.
    advance(1.9);
    EXPECT_TRUE(answers.flags.isEmpty());
    advance(0.1);
    EXPECT_EQ(answers.flags.size(), 1);
    EXPECT_EQ(getTopViewController(), checkout.get());

    const auto form = std::make_shared<UIViewController>();
    // Now the host shows a modal form over the checkout. The kit opens above it, and leaving has
    // to take away the kit's screen but not the form.
    checkout->present(form, false);
    advance(1);
    ZPay::shared().showZPTopup(session, answers.six);
    advance(1);
    leave();
    EXPECT_EQ(answers.flags.size(), 2);
    EXPECT_EQ(getTopViewController(), form.get());
}

TEST_F(ZPayFlowsTest, ALateEndLeavesTheNextFlowAlone) {
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    window->setRootViewController(navigation);
    ZPay::shared().showZPTopup(session, answers.six);
    advance(1);
    ZPay::shared()->flow->complete(TransactionStatus::SUCCESS);
    ZPay::shared()->onCloseController({{"exitSDK", true}});
    // Only half of the two-second delay, so the first flow has not yet finished when the next one
    // opens.
    advance(1);

    Answers next;
    ZPay::shared().showXQPayment(session, next.five);
    // Set on the new flow only. If the late end read the current flow, the expiry would turn up in
    // the first host's flags; if it reset the current flow, the expiry would be lost.
    ZPay::shared()->flow->isTokenExpired = true;
    advance(2);
    EXPECT_EQ(answers.flags, QList<Flags>({{false, 1, false, true, false, false}}));
    EXPECT_TRUE(next.flags.isEmpty());
    EXPECT_EQ(ZPay::shared()->flow->exportRouter, RouteExport::XQ_PAYMENT);
    EXPECT_TRUE(ZPay::shared()->flow->isTokenExpired);
}

TEST_F(ZPayFlowsTest, TheHostMayOpenTheNextFlowFromItsCallback) {
    const auto order = std::make_shared<QString>("unpaid");
    // Opening the next flow replaces the stored callback while this one still runs. It must be
    // kept alive until it returns, or the write to the order after that call would use a destroyed
    // capture.
    ZPay::shared().showZPTopup(session, [order, next = session](auto...) {
        ZPay::shared().showZPLinkBank(next, {});
        *order = "paid"; // what the callback holds is still there
    });
    advance(1);
    leave();
    EXPECT_EQ(*order, "paid");
    // The end of the first flow must not wipe the one its callback has just opened, so its reset
    // may not come after the callback.
    EXPECT_EQ(ZPay::shared()->flow->exportRouter, RouteExport::ZP_LINKBANK);
}

TEST_F(ZPayFlowsTest, TheWebCheckoutAnswersWithItsMessage) {
    Settings::shared().checkoutDemoBase = "https://web";
    ZPay::shared().goZPUPCPayment({{"orderId", "7"}}, answers.text);
    advance(1);
    EXPECT_EQ(ZPay::shared()->TENANT_ID, "AELTRO_APP");
    // Casts sideways from one base of WebScreen to the other. It would give null if a plain Screen
    // had opened.
    EXPECT_EQ(dynamic_cast<WebPageInput*>(top())->url, "https://web/checkout/aeltro/demo-mobile");

    ZPay::shared()->flow->isFlowComplete = true;
    // A dictionary is wrapped under Data next to the completion flag and sent as JSON text.
    ZPay::shared()->flow->answer(Dictionary{{"status", QString("ok")}});
    ZPay::shared().goZPUPCPayment({}, answers.text);
    // The callback is still called for a value that JSON cannot hold, with an empty text, so the
    // host is not left waiting.
    ZPay::shared()->flow->answer(Language::vi); // no value of JSON
    EXPECT_EQ(answers.texts, QStringList({R"({"Data":{"status":"ok"},"isFlowComplete":true})", ""}));
}

TEST_F(ZPayFlowsTest, ShortcutsHandOnWhatTheirScreensTake) {
    // Screens hold their delegate weakly, so this pointer keeps the opener alive while the cases
    // run.
    const std::shared_ptr<ViewControllerStateProtocol> opener = std::make_shared<ZuvelaPay>();
    const struct {
        std::function<void()> open;
        const char* screen;
        // Of the three shortcuts called with the data 7 and an opener, only the cash-in screen is
        // handed that data.
        bool takesData;
        // Null stands for a shortcut that takes no opener; its screen then reports to the kit's
        // current flow.
        std::shared_ptr<ViewControllerStateProtocol> delegate;
    } cases[]{
        {[&] { ZPay::shared()->showTransferVC(7, opener); }, "ContactsViewController", false, opener},
        {[&] { ZPay::shared()->showCashInVC(7, opener); }, "TopupViewController", true, opener},
        {[&] { ZPay::shared()->showCashOutVC(7, opener); }, "WithdrawViewController", false, opener},
        {[&] { ZPay::shared().showPasswordAndSecurity(7); }, "PasswordAndSecurityViewController", false, nullptr},
        {[&] { ZPay::shared()->showAutoPhone("0901", ""); }, "HomeNotLoginViewController", false, nullptr},
        {[&] { ZPay::shared()->showAutoPhone("0901", "secret"); }, nullptr, false, nullptr},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.screen ? test.screen : "none");
        test.open();
        advance(1);
        ASSERT_EQ(bool(top()), bool(test.screen));
        if (!top()) continue;
        EXPECT_EQ(top()->name, test.screen);
        EXPECT_EQ(top()->inputData.has_value(), test.takesData);
        EXPECT_EQ(top()->delegate.lock(), test.delegate ? test.delegate : ZPay::shared()->flow);
        // Clears the screen away, or the next case would find this one on top.
        host->dismiss(false);
        advance(1);
    }
}

TEST_F(ZPayFlowsTest, SharingCallsBackOnlyWhenDone) {
    // Runs on over both rounds. The cancelled share adds nothing and the completed one adds 1, so
    // the count equals the bool in each round.
    int shared = 0;
    for (const bool completed : {false, true}) {
        ZPay::shared()->showShareAction(URL("https://zuvelapay.example"), [&] { ++shared; });
        advance(1);
        auto* sheet = dynamic_cast<UIActivityViewController*>(getTopViewController());
        ASSERT_TRUE(sheet);
        sheet->completionWithItemsHandler(completed);
        host->dismiss(false);
        advance(1);
        EXPECT_EQ(shared, int(completed));
    }
}

TEST_F(ZPayFlowsTest, SheetsLieOverTheScreenAlsoOnAStack) {
    // Also takes the modal's data, which lets the test read the title that was passed in.
    struct Sheet : UIViewController, PermissionModalInput {
        QString name;
    };
    const StandIns<Sheet> sheets{{"PermissionModalViewController", "TermAndConditionViewController"}};
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    window->setRootViewController(navigation);
    ZPay::shared()->showPermissionModal({"title", "message"}, {});
    advance(1);
    auto* sheet = dynamic_cast<Sheet*>(getTopViewController());
    ASSERT_TRUE(sheet);
    EXPECT_EQ(sheet->data.title, "title");
    EXPECT_EQ(sheet->modalPresentationStyle, UIModalPresentationStyle::OverCurrentContext);
    // Closed first, so that the next sheet is opened from the stack and not from this one.
    sheet->dismiss(false);
    advance(1);

    ZPay::shared()->showTermAndCondition();
    advance(1);
    sheet = dynamic_cast<Sheet*>(getTopViewController());
    ASSERT_TRUE(sheet);
    EXPECT_EQ(sheet->modalPresentationStyle, UIModalPresentationStyle::FullScreen);
    // The root alone. Had a sheet been pushed and not presented, the stack would hold it as a
    // second child.
    EXPECT_EQ(navigation->children().size(), 1u);
}
