#include "Supports/Router/WireframeService.h"

#include "Platform/UIKit/UINavigationController.h"
#include "Platform/UIKit/UITabBarController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Platform/Web/SFSafariViewController.h"
#include "Support/ScreenTest.h"
#include "Support/SessionTest.h"
#include "Support/StandIns.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/UtilitiesViewType.h"

namespace {

// The input a screen should receive: the 7 passed by the test, the payment view type, or the route
// that was opened.
enum class Data { Callers, Payment, Route };

// One row per route with its expected outcome. A null screen means that nothing opens and the
// completion does not run.
struct {
    Route route;
    const char* screen;
    Data data = Data::Callers;
    // The default equals the value set before each opening, so a row that doesn't name another one
    // asserts that the route leaves supportRouter alone.
    const char* supportRouter = "before";
} const routes[] = {
    {Route::SPLASH_SCREEN, "SplashScreenViewController"},
    {Route::WALLET_HOME, "HomeWalletViewController"},
    {Route::WELCOME_ZP, "NotLinkedWalletViewController"},
    {Route::START_KYC, "EkycStartViewController", Data::Callers, "KYC"},
    {Route::EKYC, "EKycViewController", Data::Callers, "KYC"},
    {Route::PHOTO_VISA, "KycVisaPhotosViewController", Data::Callers, "KYC"},
    {Route::CASHIN, "TopupViewController"},
    {Route::CASHOUT, "WithdrawViewController"},
    {Route::TRANSFER_MONEY, "TransferViewController"},
    {Route::PAYMENT, "QRViewController"},
    {Route::QR_INFO, "QROrderInformationViewController"},
    {Route::QR_CONFIRM, "QRConfirmOrderViewController"},
    {Route::TRANSFER_BANK, "TransferBankViewController"},
    {Route::TRANSFER_BANK_INPUT, "TransferBankInputViewController"},
    {Route::BENEFICIARY_DIRECTORY, "BeneficiaryDirectoryViewController"},
    {Route::TRANSFER_WALLET, "ContactsViewController"},
    {Route::TRANSFER_CONTACT_INFO, "TransferInputInfoViewController"},
    {Route::TRANSFER_DETAIL, "TransferDetailsViewController"},
    {Route::CONFIRM_TRANSFER_IBFT, "ConfirmTransferIBFTViewController"},
    {Route::IBFT_INFO_SERVICE, "IBFTInformationServicesViewController"},
    {Route::Utilities, "UtilitiesViewController"},
    {Route::MY_BILL, "MyBillsViewController"},
    {Route::PAYMENT_BILL, "UtilitiesViewController", Data::Payment},
    {Route::BILL, "UtilitiesViewController", Data::Payment},
    {Route::BILL_ELECTRIC, "EnterBillCodeViewController"},
    {Route::BILL_WATTER, "BillingPickProviderViewController"},
    {Route::BILL_INTERNET, "BillingPickProviderViewController"},
    {Route::BILL_TV, "BillingPickProviderViewController"},
    {Route::TOPUP_MOBILE, "TopupMobilViewController", Data::Route},
    {Route::TOPUP_DATA, "TopupMobilViewController", Data::Route},
    {Route::BILL_LOAN, "UtilitiesViewController"},
    {Route::INSURANCE, "UtilitiesViewController"},
    {Route::BILL_POSTPAID_MOBI, "UtilitiesViewController"},
    {Route::CARD_MOBILE, nullptr},
    {Route::BILLING_PICK_PROVIDER, "BillingPickProviderViewController"},
    {Route::BILLING_ENTER_CODE, "EnterBillCodeViewController"},
    {Route::PAYMENT_SELECTOR, "PaymentTypeSelectorViewController"},
    {Route::BILL_DETAIL, "BillDetailViewController"},
    {Route::BILL_CONFIRM, "BillPaymentConfirmViewController"},
    {Route::LINK_BANK, "AddLinkBankViewController", Data::Callers, "LINK_BANK"},
    {Route::LINK_WEB_BANK, "AddLinkBankWebNormalViewController"},
    {Route::VIEW_DIRECT_BANK, "LinkDirectBankSelectViewController"},
    {Route::LINK_DIRECT_BANK, "LinkHDBankAccountVC", Data::Callers, "LINK_BANK"},
    {Route::CARD_INFO, "CardInfoViewController"},
    {Route::ACCOUNT_MANAGER, "AccountViewController"},
    {Route::ACCOUNT_INFORMATION, "AccountInformationViewController"},
    {Route::MANAGE_LINK_BANK, "ManageLinkedBankVC"},
    {Route::MANAGE_SERCURITY, "PasswordAndSecurityViewController"},
    {Route::MY_QR_CODE, "MyQrViewController"},
    {Route::SUPPORT, "SupportViewController", Data::Callers, "OTHER"},
    {Route::CREATE_SUPPORT_TICKET, "CreateSupportTicketViewController"},
    {Route::RESULT_CREATE_SUPPORT_TICKET, "SupportTicketResultViewController"},
    {Route::HISTORY_SUPPORT_TICKET, "HistorySupportRequestViewController"},
    {Route::SUPPORT_TICKET_INFO, "SupportTicketInfoViewController"},
    {Route::CHANGE_PASSWORD, "ChangePasswordViewController"},
    {Route::CHANGE_LANGUAGE, "LanguageViewController"},
    {Route::NOTIFICATION, "NotificationViewController"},
    {Route::SERVICE_INFO, "ServiceInfoViewController"},
    {Route::MERCHANT_PAYMENT, "MerchantPaymentViewController"},
    {Route::TRANSACTION_HISTORY, "TransactionHistoryViewController"},
    {Route::TRANSACTION_HISTORY_INFO, "TransactionHistoryInformationViewController"},
    {Route::XQ_PAYMENT, "XQATicketPaymentViewController"},
    {Route::XQ_PAYMENT_RESULT, "XQAPaymentStatusViewController"},
    {Route::SAFARI_SERVICE, nullptr},
    {Route::WEBVIEW_SERVICE, nullptr},
    {Route::IN_APP_WEBVIEW, nullptr},
    {Route::ZP_HOME, "BaseTabBarController"},
};

struct {
    const char* code;
    const char* screen;
    Data data = Data::Callers;
} const services[] = {
    {"MY_QR", "MyQrViewController"},
    {"QR_SCANNER", "QRViewController"},
    {"TRANSFER_IBFT", "TransferBankViewController"},
    {"LINKBANK_SUCCESS", "ManageLinkedBankVC"},
    {"LINKBANK_FAIL", "ManageLinkedBankVC"},
    {"UNLINKBANK_SUCCESS", "ManageLinkedBankVC"},
    {"KYC_PROFILE_INFO", "AccountInformationViewController"},
    {"Utilities", "UtilitiesViewController"},
    {"ALL_ORTHER_SERVICE", "UtilitiesViewController"},
    {"BILL", "UtilitiesViewController", Data::Payment},
    {"PAYMENT_BILL", "UtilitiesViewController", Data::Payment},
    {"MY_BILL", "UtilitiesViewController", Data::Payment},
    {"TOPUP_DATA", "TopupMobilViewController"},
    {"TOPUP_MOBILE", "TopupMobilViewController"},
    {"BILL_ELECTRIC", "EnterBillCodeViewController"},
    {"BILLING_ENTER_CODE", "EnterBillCodeViewController"},
    {"BILL_WATTER", "BillingPickProviderViewController"},
    {"BILL_INTERNET", "BillingPickProviderViewController"},
    {"BILL_TV", "BillingPickProviderViewController"},
    {"BILLING_PICK_PROVIDER", "BillingPickProviderViewController"},
    {"BILL_LOAN", "UtilitiesViewController"},
    {"INSURANCE", "UtilitiesViewController"},
    {"BILL_POSTPAID_MOBI", "UtilitiesViewController"},
    {"PAYMENT_SELECTOR", "PaymentTypeSelectorViewController"},
    {"BILL_DETAIL", "BillDetailViewController"},
    {"BILL_CONFIRM", "BillPaymentConfirmViewController"},
    {"utilities", nullptr},
    {"CASHIN", nullptr},
    {"", nullptr},
};

// Stands in for the ordinary screens. The name tells which registration produced it, and the
// ScreenInput base exposes what was handed over.
struct Screen : UIViewController, ScreenInput {
    QString name;
};

struct TabBar : UITabBarController, ScreenInput {
    QString name;
    using UIViewController::addChild;
};

// The delegate passed to opened screens. The tests compare it by identity, so one instance serves
// the whole fixture.
struct Opener : NSObject, ViewControllerStateProtocol {
    void onCloseController(const Dictionary& data) override { closed = data; }
    Dictionary closed;
};

// The pointer form of any_cast gives null for another type or an empty value, so a mismatch is
// false instead of an exception. The stored type must be exactly T: a 7 held as int does not match
// a qint64.
template <class T> bool holds(const std::any& value, T expected) {
    const auto* held = std::any_cast<T>(&value);
    return held && *held == expected;
}

class WireframeServiceTest : public SessionTest {
protected:
    WireframeServiceTest() {
        UIWindow::setKey(window);
        window->setRootViewController(host);
        advance(1);
    }
    // The key window is static state and would otherwise outlive this test. This body runs before
    // the members are destroyed.
    ~WireframeServiceTest() override { UIWindow::setKey(nullptr); }

    static QStringList screens() {
        QStringList names;
        for (const auto& row : routes)
            if (row.screen && row.route != Route::ZP_HOME) names.append(row.screen);
        return names;
    }

    // What was opened over the host, with the caller's data as it should have got them; then closes it.
    void expectOpened(const char* screen, Data data, Route route) {
        const auto* opened = host->presentedViewController();
        // Exactly one call is expected for an opened screen, so a completion that runs twice fails
        // as well.
        EXPECT_EQ(completions, screen ? 1 : 0);
        // ASSERT leaves only this function, so the caller's loop goes on with its next row.
        ASSERT_EQ(bool(opened), bool(screen));
        if (!opened) return;
        const auto* input = dynamic_cast<const ScreenInput*>(opened);
        const auto* standIn = dynamic_cast<const Screen*>(opened);
        // Anything that is not a Screen must be a TabBar; the reference cast throws for a third
        // type.
        EXPECT_EQ(standIn ? standIn->name : dynamic_cast<const TabBar&>(*opened).name, screen);
        // The screen holds its delegate weakly, so the fixture's opener has to stay alive for this
        // to match.
        EXPECT_EQ(input->delegate.lock(), opener);
        EXPECT_TRUE(data == Data::Callers   ? holds(input->inputData, 7)
                    : data == Data::Payment ? holds(input->inputData, UtilitiesViewType::payment)
                                            : holds(input->inputData, route));
        EXPECT_EQ(opened->modalPresentationStyle, UIModalPresentationStyle::FullScreen);
        // The host must be bare again before the next row, or the old screen would still be found
        // as its presented controller.
        host->dismiss(false);
        advance(1);
    }

    const StandIns<Screen> standIns{screens()};
    const StandIns<TabBar> tabBars{{"BaseTabBarController"}};
    const std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    const std::shared_ptr<UIViewController> host = std::make_shared<UIViewController>();
    const std::shared_ptr<Opener> opener = std::make_shared<Opener>();
    int completions = 0;
    // Counts calls instead of setting a flag, so the tests can tell one call from two.
    const WireframeService::Completion count = [this] { ++completions; };
};

}

TEST_F(WireframeServiceTest, EachRouteOpensItsScreen) {
    // The number is kept by hand and must change together with the table. It catches a row that
    // was dropped by mistake.
    ASSERT_EQ(std::size(routes), 67);
    for (const auto& row : routes) {
        SCOPED_TRACE(rawValue(row.route).toStdString());
        completions = 0;
        // A previous row may have left KYC or another value, which would hide whether this route
        // writes anything.
        ZPay::shared()->flow->supportRouter = "before";
        WireframeService::open(row.route, 7, opener, true, count);
        // A nonfatal check made before the clock moves; the screen may appear only during the next
        // step.
        EXPECT_FALSE(host->presentedViewController()); // never at once
        advance(1);
        expectOpened(row.screen, row.data, row.route);
        EXPECT_EQ(ZPay::shared()->flow->supportRouter, row.supportRouter);
    }
    EXPECT_EQ(fromRawValue<Route>(""), Route::WALLET_HOME);
    // The raw text of a route need not be its enumerator's name: this one maps to no route at all.
    EXPECT_EQ(fromRawValue<Route>("WALLET_HOME"), std::nullopt);
}

TEST_F(WireframeServiceTest, EachServiceCodeOpensItsScreen) {
    // Set once, outside the loop: no service code may change it, so a single check after all the
    // rows is enough.
    ZPay::shared()->flow->supportRouter = "before";
    ResponseAppConfig config;
    // TRANSFER_IBFT opens only while the configuration marks this feature as active; the end of
    // the test shows the opposite case.
    config.features = {.other = ResponseAppConfig::FeatureData{.IBFT = "ACTIVE"}};
    ZPay::shared()->APP_CONFIG = config;
    for (const auto& row : services) {
        SCOPED_TRACE(row.code);
        completions = 0;
        WireframeService::open(row.code, 7, opener, true, count);
        advance(1);
        // No row of this table expects the route as data, so an empty route is passed and not
        // looked at.
        expectOpened(row.screen, row.data, {});
    }
    EXPECT_EQ(ZPay::shared()->flow->supportRouter, "before");

    // A banner has no data, and the top-up screen must know what it sells.
    completions = 0;
    // With the caller's 7, the loop above expects that 7 to arrive. With no data, the route takes
    // its place.
    WireframeService::open("TOPUP_DATA", {}, opener, true, count);
    advance(1);
    expectOpened("TopupMobilViewController", Data::Route, Route::TOPUP_DATA);

    // Without a configuration the transfer service counts as unavailable and nothing is presented.
    ZPay::shared()->APP_CONFIG = std::nullopt;
    WireframeService::open("TRANSFER_IBFT", 7, opener);
    advance(1);
    EXPECT_FALSE(host->presentedViewController());
}

TEST_F(WireframeServiceTest, PushesOntoTheNavigationStackOnTop) {
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    const auto tabs = std::make_shared<TabBar>();
    // The search for the top goes through the presented tab bar into this stack, so the stack is
    // where the push must land.
    tabs->addChild(navigation);
    host->present(tabs, false);
    advance(1);
    // The false asks for a push instead of a presentation.
    WireframeService::open(Route::CASHIN, 7, opener, false, count);
    // Only the stack's own root is there, because pushing is delayed just like presenting.
    EXPECT_EQ(navigation->children().size(), 1u);
    // At 1.9 s the screen is already on the stack while its completion is still due. The last 0.1
    // s brings the total to 2 s, which is when the completion must run.
    advance(1.9);
    const auto* pushed = dynamic_cast<Screen*>(getTopViewController());
    ASSERT_TRUE(pushed);
    EXPECT_EQ(pushed->name, "TopupViewController");
    // The parent shows that the screen was pushed, not presented over the tabs.
    EXPECT_EQ(pushed->parent(), navigation.get());
    EXPECT_TRUE(pushed->hidesBottomBarWhenPushed);
    EXPECT_EQ(completions, 0);
    advance(0.1);
    EXPECT_EQ(completions, 1);
}

TEST_F(WireframeServiceTest, NothingIsShownWithoutAWindow) {
    UIWindow::setKey(nullptr);
    WireframeService::open(Route::CASHIN, 7, opener, true, count);
    // Well beyond the 2 s that a push takes, so a merely late opening would be noticed.
    advance(5);
    EXPECT_FALSE(host->presentedViewController());
    EXPECT_EQ(completions, 0);
}

TEST_F(WireframeServiceTest, TheBrowserOpensOnlyAddressesOnTheWeb) {
    // Replaces the static page opener with one that returns an empty view, so no real page is
    // loaded. The old one is kept and put back at the end, since it is shared by all browser
    // controllers.
    const auto openPage =
        std::exchange(SFSafariViewController::openPage, [](const URL&) { return std::make_shared<UIView>(); });
    const std::pair<const char*, bool> links[] = {
        {"https://host.example/page?a=1", true},
        {"http://host.example", true},
        {"", false},
        {"not a link", false},
        {"https:///page", false},
        {"file:///etc/passwd", false},
        {"javascript:alert(1)", false},
        {"otherapp://pay", false},
    };
    for (const auto& [link, opens] : links) {
        SCOPED_TRACE(link);
        completions = 0;
        WireframeService::openInAppBrowser(Route::SAFARI_SERVICE, link, count);
        advance(1);
        const auto* browser = dynamic_cast<SFSafariViewController*>(host->presentedViewController());
        ASSERT_EQ(bool(browser), opens);
        // The bool compares as 1 or 0, so a refused link must not run the completion.
        EXPECT_EQ(completions, opens);
        if (!browser) continue;
        EXPECT_EQ(browser->url, URL(link));
        host->dismiss(false);
        advance(1);
    }
    // The same kind of address that opens the browser above shows nothing through this route.
    WireframeService::openInAppBrowser(Route::IN_APP_WEBVIEW, "https://host.example", count);
    advance(1);
    EXPECT_FALSE(host->presentedViewController());
    SFSafariViewController::openPage = openPage;
}

TEST_F(WireframeServiceTest, WebScreensGetTheirLinkAndData) {
    struct WebScreen : Screen, WebPageInput {};
    const StandIns<WebScreen> webScreens{{"WebBaseViewController", "ZPUPCPaymentViewController"}};
    // This screen exists but takes no page address. It must be turned down without a completion,
    // even though the link is valid.
    const StandIns<Screen> other{{"OtherViewController"}};
    WireframeService::openInAppBrowser("OtherViewController", "https://host.example", 7, count);
    advance(1);
    EXPECT_FALSE(host->presentedViewController());
    EXPECT_EQ(completions, 0);

    WireframeService::openInAppBrowser(Route::WEBVIEW_SERVICE, "https://host.example/1", count);
    advance(1);
    // Opened while the first web screen is still up, so it has to land on top of it and not
    // replace it.
    WireframeService::openInAppBrowser("ZPUPCPaymentViewController", "https://host.example/2", 7, count);
    advance(1);
    const auto* checkout = dynamic_cast<WebScreen*>(getTopViewController());
    ASSERT_TRUE(checkout);
    EXPECT_EQ(checkout->name, "ZPUPCPaymentViewController");
    EXPECT_EQ(checkout->url, "https://host.example/2");
    EXPECT_TRUE(holds(checkout->inputData, 7));
    // The host still presents the first page, with its own link untouched by the second opening.
    EXPECT_EQ(dynamic_cast<WebScreen&>(*host->presentedViewController()).url, "https://host.example/1");
    // One for each page that opened; the refused screen added none.
    EXPECT_EQ(completions, 2);
}
