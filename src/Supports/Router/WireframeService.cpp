/*
 * Opens screens by route, service code, class name or link. A table leads from a route to the
 * class name of its screen; the screen is made from that name, given its input, and then pushed on
 * the top screen's navigation stack or presented. Showing happens later on the main queue, so each
 * request carries a Wish, taken at the call and tested again just before the screen appears. That
 * way nothing opens for a flow that is over or an opener that has closed.
 */
#include "Supports/Router/WireframeService.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UINavigationController.h"
#include "Platform/UIKit/UITabBarController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Platform/Web/SFSafariViewController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Configuration/UtilitiesDashBoard.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/SupportRouter.h"
#include "Supports/Router/UtilitiesViewType.h"
#include "ZuvelaPay.h"

#include <cstdio>

namespace {

// Where a route leads. With a null screen, opening by route does nothing; openInAppBrowser serves
// two such routes.
struct Destination {
    const char* name; // the route's text
    const char* screen = nullptr;
    std::any ownData = {}; // handed over in place of the caller's
    std::optional<SupportRouter> supportRouter = {};
};

// Lookups use at(), which throws for a route that has no entry here. The names are also read out
// in key order, so a route left out would shift the position of those after it.
const std::map<Route, Destination> routes{
    {Route::SPLASH_SCREEN, {"SPLASH_SCREEN", "SplashScreenViewController"}},
    {Route::WALLET_HOME, {"", "HomeWalletViewController"}},
    {Route::WELCOME_ZP, {"WELCOME_ZP", "NotLinkedWalletViewController"}},
    {Route::START_KYC, {"START_KYC", "EkycStartViewController", {}, SupportRouter::KYC}},
    {Route::EKYC, {"EKYC", "EKycViewController", {}, SupportRouter::KYC}},
    {Route::PHOTO_VISA, {"PHOTO_VISA", "KycVisaPhotosViewController", {}, SupportRouter::KYC}},
    {Route::CASHIN, {"CASHIN", "TopupViewController"}},
    {Route::CASHOUT, {"CASHOUT", "WithdrawViewController"}},
    {Route::TRANSFER_MONEY, {"TRANSFER_MONEY", "TransferViewController"}},
    {Route::PAYMENT, {"PAYMENT", "QRViewController"}},
    {Route::QR_INFO, {"QR_INFO", "QROrderInformationViewController"}},
    {Route::QR_CONFIRM, {"QR_CONFIRM", "QRConfirmOrderViewController"}},
    {Route::TRANSFER_BANK, {"TRANSFER_BANK", "TransferBankViewController"}},
    {Route::TRANSFER_BANK_INPUT, {"TRANSFER_BANK_INPUT", "TransferBankInputViewController"}},
    {Route::BENEFICIARY_DIRECTORY, {"BENEFICIARY_DIRECTORY", "BeneficiaryDirectoryViewController"}},
    {Route::TRANSFER_WALLET, {"TRANSFER_WALLET", "ContactsViewController"}},
    {Route::TRANSFER_CONTACT_INFO, {"TRANSFER_CONTACT_INFO", "TransferInputInfoViewController"}},
    {Route::TRANSFER_DETAIL, {"TRANSFER_DETAIL", "TransferDetailsViewController"}},
    {Route::CONFIRM_TRANSFER_IBFT, {"CONFIRM_TRANSFER_IBFT", "ConfirmTransferIBFTViewController"}},
    {Route::IBFT_INFO_SERVICE, {"IBFT_INFO_SERVICE", "IBFTInformationServicesViewController"}},
    {Route::Utilities, {"Utilities", "UtilitiesViewController"}},
    {Route::MY_BILL, {"MY_BILL", "MyBillsViewController"}},
    {Route::PAYMENT_BILL, {"PAYMENT_BILL", "UtilitiesViewController", UtilitiesViewType::payment}},
    {Route::BILL, {"BILL", "UtilitiesViewController", UtilitiesViewType::payment}},
    {Route::BILL_ELECTRIC, {"BILL_ELECTRIC", "EnterBillCodeViewController"}},
    {Route::BILL_WATTER, {"BILL_WATTER", "BillingPickProviderViewController"}},
    {Route::BILL_INTERNET, {"BILL_INTERNET", "BillingPickProviderViewController"}},
    {Route::BILL_TV, {"BILL_TV", "BillingPickProviderViewController"}},
    {Route::TOPUP_MOBILE, {"TOPUP_MOBILE", "TopupMobilViewController", Route::TOPUP_MOBILE}},
    {Route::TOPUP_DATA, {"TOPUP_DATA", "TopupMobilViewController", Route::TOPUP_DATA}},
    {Route::BILL_LOAN, {"BILL_LOAN", "UtilitiesViewController"}},
    {Route::INSURANCE, {"INSURANCE", "UtilitiesViewController"}},
    {Route::BILL_POSTPAID_MOBI, {"BILL_POSTPAID_MOBI", "UtilitiesViewController"}},
    {Route::CARD_MOBILE, {"CARD_MOBILE"}},
    {Route::BILLING_PICK_PROVIDER, {"BILLING_PICK_PROVIDER", "BillingPickProviderViewController"}},
    {Route::BILLING_ENTER_CODE, {"BILLING_ENTER_CODE", "EnterBillCodeViewController"}},
    {Route::PAYMENT_SELECTOR, {"PAYMENT_SELECTOR", "PaymentTypeSelectorViewController"}},
    {Route::BILL_DETAIL, {"BILL_DETAIL", "BillDetailViewController"}},
    {Route::BILL_CONFIRM, {"BILL_CONFIRM", "BillPaymentConfirmViewController"}},
    {Route::LINK_BANK, {"LINK_BANK", "AddLinkBankViewController", {}, SupportRouter::LINK_BANK}},
    {Route::LINK_WEB_BANK, {"LINK_WEB_BANK", "AddLinkBankWebNormalViewController"}},
    {Route::VIEW_DIRECT_BANK, {"VIEW_DIRECT_BANK", "LinkDirectBankSelectViewController"}},
    {Route::LINK_DIRECT_BANK, {"LINK_DIRECT_BANK", "LinkHDBankAccountVC", {}, SupportRouter::LINK_BANK}},
    {Route::CARD_INFO, {"CARD_INFO", "CardInfoViewController"}},
    {Route::ACCOUNT_MANAGER, {"ACCOUNT_MANAGER", "AccountViewController"}},
    {Route::ACCOUNT_INFORMATION, {"ACCOUNT_INFORMATION", "AccountInformationViewController"}},
    {Route::MANAGE_LINK_BANK, {"MANAGE_LINK_BANK", "ManageLinkedBankVC"}},
    {Route::MANAGE_SERCURITY, {"MANAGE_SERCURITY", "PasswordAndSecurityViewController"}},
    {Route::MY_QR_CODE, {"MY_QR_CODE", "MyQrViewController"}},
    {Route::SUPPORT, {"SUPPORT", "SupportViewController", {}, SupportRouter::OTHER}},
    {Route::CREATE_SUPPORT_TICKET, {"CREATE_SUPPORT_TICKET", "CreateSupportTicketViewController"}},
    {Route::RESULT_CREATE_SUPPORT_TICKET, {"RESULT_CREATE_SUPPORT_TICKET", "SupportTicketResultViewController"}},
    {Route::HISTORY_SUPPORT_TICKET, {"HISTORY_SUPPORT_TICKET", "HistorySupportRequestViewController"}},
    {Route::SUPPORT_TICKET_INFO, {"SUPPORT_TICKET_INFO", "SupportTicketInfoViewController"}},
    {Route::CHANGE_PASSWORD, {"CHANGE_PASSWORD", "ChangePasswordViewController"}},
    {Route::CHANGE_LANGUAGE, {"CHANGE_LANGUAGE", "LanguageViewController"}},
    {Route::NOTIFICATION, {"NOTIFICATION", "NotificationViewController"}},
    {Route::SERVICE_INFO, {"SERVICE_INFO", "ServiceInfoViewController"}},
    {Route::MERCHANT_PAYMENT, {"MERCHANT_PAYMENT", "MerchantPaymentViewController"}},
    {Route::TRANSACTION_HISTORY, {"TRANSACTION_HISTORY", "TransactionHistoryViewController"}},
    {Route::TRANSACTION_HISTORY_INFO, {"TRANSACTION_HISTORY_INFO", "TransactionHistoryInformationViewController"}},
    {Route::XQ_PAYMENT, {"XQ_PAYMENT", "XQATicketPaymentViewController"}},
    {Route::XQ_PAYMENT_RESULT, {"XQ_PAYMENT_RESULT", "XQAPaymentStatusViewController"}},
    {Route::SAFARI_SERVICE, {"SAFARI_SERVICE"}},
    {Route::WEBVIEW_SERVICE, {"WEBVIEW_SERVICE"}},
    {Route::IN_APP_WEBVIEW, {"IN_APP_WEBVIEW"}},
    {Route::ZP_HOME, {"ZP_HOME", "BaseTabBarController"}},
};

// Not always the route of the same name. The services of bills and top-ups have a table of their own.
const std::map<QString, Route> services{
    {"MY_QR", Route::MY_QR_CODE},
    {"QR_SCANNER", Route::PAYMENT},
    {"TRANSFER_IBFT", Route::TRANSFER_BANK},
    {"LINKBANK_SUCCESS", Route::MANAGE_LINK_BANK},
    {"LINKBANK_FAIL", Route::MANAGE_LINK_BANK},
    {"UNLINKBANK_SUCCESS", Route::MANAGE_LINK_BANK},
    {"KYC_PROFILE_INFO", Route::ACCOUNT_INFORMATION},
    {"Utilities", Route::Utilities},
    {"ALL_ORTHER_SERVICE", Route::Utilities},
    {"PAYMENT_BILL", Route::BILL},
    {"MY_BILL", Route::BILL},
    {"BILLING_ENTER_CODE", Route::BILLING_ENTER_CODE},
    {"BILLING_PICK_PROVIDER", Route::BILLING_PICK_PROVIDER},
    {"BILL_LOAN", Route::BILL_LOAN},
    {"INSURANCE", Route::INSURANCE},
    {"BILL_POSTPAID_MOBI", Route::BILL_POSTPAID_MOBI},
    {"PAYMENT_SELECTOR", Route::PAYMENT_SELECTOR},
    {"BILL_DETAIL", Route::BILL_DETAIL},
    {"BILL_CONFIRM", Route::BILL_CONFIRM},
};

// The table above wins over the dashboard's. The code MY_BILL, for one, gives Route::BILL and not
// Route::MY_BILL.
std::optional<Route> routeOf(const QString& serviceCode) {
    const auto found = services.find(serviceCode);
    return found == services.end() ? UtilitiesDashBoard::of(serviceCode).route : found->second;
}

// Tells, now or later, whether what was asked for at its making is still wanted.
class Wish {
public:
    // Without an opener the optional stays empty, which is not the same as a weak pointer that has
    // expired: the first means nothing to check, the second that the opener is gone.
    explicit Wish(UIViewController* opener) {
        if (opener) screen = shared(opener);
    }

    bool stands() const {
        if (flow->isOver()) return false;
        // The test for expiry must come first, since lock() gives null for an opener that has been
        // freed.
        return !screen || (!screen->expired() && !screen->lock()->hasClosed());
    }

private:
    // Ties the wish to the flow that was current at its making, even if ZPay holds another by the
    // time it is tested.
    std::shared_ptr<HostFlow> flow = ZPay::shared()->flow;
    std::optional<std::weak_ptr<UIViewController>> screen;
};

using Show = std::function<void(UIViewController& top)>;

// Waits until the window's screens have come to rest. The top screen is looked up only then,
// because the transitions may have changed it. The lambda copies both arguments, though they come
// as references, and so can outlive the caller. Without a key window the request is dropped.
void afterTransitions(const Wish& wish, const Show& show) {
    const auto window = UIApplication::shared().keyWindow();
    if (!window) return;
    window->screens().afterTransitions([=] {
        if (auto* top = getTopViewController(); top && wish.stands()) show(*top);
    });
}

// A stack takes a screen also while it moves.
void place(const std::shared_ptr<UIViewController>& controller, const Wish& wish, bool animation,
           const WireframeService::Completion& completion) {
    controller->modalPresentationStyle = UIModalPresentationStyle::FullScreen;
    const auto show = [=](UIViewController& top) {
        auto* navigation = top.navigationController();
        if (!navigation) return top.present(controller, animation, completion);
        // Must be set before the push, which is when the tab bar is hidden.
        if (navigation->tabBarController()) controller->hidesBottomBarWhenPushed = true;
        navigation->pushViewController(controller, animation);
        // The push takes no completion, so the callback runs after a fixed delay and not at the
        // push's actual end.
        if (completion) DispatchQueue::main().asyncAfter(2, completion);
    };
    DispatchQueue::main().async([=] {
        auto* top = getTopViewController();
        // A screen on a stack takes the new one at once. Otherwise presenting waits for running
        // transitions, and show then looks at the new top, so the screen may still end up pushed.
        if (top && wish.stands()) top->navigationController() ? show(*top) : afterTransitions(wish, show);
    });
}

// An opener that has closed itself in favour of the new screen would fail the test for closed
// openers. It is left out here, and only the flow can then cancel the request.
Wish wishOf(const ScreenInput& input) {
    return Wish(input.closedOpener ? nullptr : WireframeService::screenOf(input.delegate));
}

}

const std::vector<const char*>& rawValues(Route) {
    // Built once from the route table; the pointers lead to string literals and stay valid.
    static const auto names = [] {
        std::vector<const char*> names;
        for (const auto& [route, destination] : routes) names.push_back(destination.name);
        return names;
    }();
    return names;
}

// The common path of opening by route, service code and class name. A class that can't be made
// ends it quietly, without calling the completion.
static void showScreen(const QString& className, ScreenInput input, bool animation,
                       WireframeService::Completion completion) {
    // Taken before the input is moved away below, as it needs the delegate and the closed opener.
    const auto wish = wishOf(input);
    const auto screen = WireframeService::make(className);
    if (!screen) return;
    // Comes before the screen is placed, since a screen may read its input as soon as its view
    // loads.
    WireframeService::give(*screen, std::move(input));
    const auto show = [=] { place(screen, wish, animation, completion); };
    // A tab bar controller is placed a moment later than other screens. The copy of the pointer
    // inside show keeps it alive until then.
    if (!dynamic_cast<UITabBarController*>(screen.get())) return show();
    DispatchQueue::main().asyncAfter(0.002, show);
}

// Leaves closedOpener unset, so an opener that has closed by then cancels the request. One that
// closes itself for the new screen must use the overload that takes a ScreenInput.
void WireframeService::open(Route route, std::any data, Delegate delegate, bool animation, Completion completion) {
    open(route, ScreenInput{std::move(data), std::move(delegate)}, animation, std::move(completion));
}

void WireframeService::open(Route route, ScreenInput input, bool animation, Completion completion) {
    const auto& [name, screen, ownData, supportRouter] = routes.at(route);
    // Checked before the flow is touched, so that a request nobody wants any more leaves
    // supportRouter unchanged.
    if (!screen || !wishOf(input).stands()) return;
    // Stays set until another route with a value of its own is opened: after START_KYC it is KYC,
    // CREATE_SUPPORT_TICKET leaves it so, and SUPPORT makes it OTHER.
    if (supportRouter) ZPay::shared()->flow->supportRouter = rawValue(*supportRouter);
    // Replaces whatever the caller sent: PAYMENT_BILL hands over UtilitiesViewType::payment in any
    // case. The delegate is kept.
    if (ownData.has_value()) input.inputData = ownData;
    showScreen(screen, std::move(input), animation, std::move(completion));
}

void WireframeService::open(const QString& serviceCode, std::any data, Delegate delegate, bool animation,
                            Completion completion) {
    const auto route = routeOf(serviceCode);
    if (!route) return;
    // Tests the code and not the route, so Route::TRANSFER_BANK can still be opened directly.
    if (serviceCode == "TRANSFER_IBFT" && !Config::showTransferIBFT()) return;
    // The session stays as it is. The top-up screen learns from the service's own data what it sells, and from the
    // route only when there is none.
    const auto& [name, screen, ownData, supportRouter] = routes.at(*route);
    // Own data of another type than Route wins outright, as with BILL and its UtilitiesViewType.
    // Own data that is a Route, as with TOPUP_DATA, only fills in when the caller sent nothing.
    const bool ownDataWins = ownData.has_value() && (ownData.type() != typeid(Route) || !data.has_value());
    openScreen(screen, ownDataWins ? ownData : data, delegate, animation, completion);
}

void WireframeService::openScreen(const QString& className, std::any data, Delegate delegate, bool animation,
                                  Completion completion) {
    showScreen(className, {std::move(data), std::move(delegate)}, animation, std::move(completion));
}

// Gives a null string for a route without a screen, as Qt makes one from a null pointer.
QString WireframeService::screenName(Route route) { return routes.at(route).screen; }

// Returns null both when the registry gives nothing and when the class is no view controller, so
// callers must check.
std::shared_ptr<UIViewController> WireframeService::make(const QString& className) {
    const auto screen = std::dynamic_pointer_cast<UIViewController>(ClassRegistry::make(className));
    if (!screen) std::fprintf(stderr, "no screen %s\n", qPrintable(className));
    return screen;
}

// The wish is made right here, in the capture, and not when the lambda runs. If the opener closes
// or the flow ends in between, show is never called.
void WireframeService::withTopScreen(UIViewController* opener, Show show) {
    DispatchQueue::main().async([wish = Wish(opener), show = std::move(show)] { afterTransitions(wish, show); });
}

// Knows no opener, so only the end of the flow cancels it.
void WireframeService::present(const std::shared_ptr<UIViewController>& controller, bool animation,
                               Completion completion) {
    place(controller, Wish(nullptr), animation, completion);
}

// Presents over the top screen even if that sits on a navigation stack, where place would push.
void WireframeService::presentModal(const std::shared_ptr<UIViewController>& controller, Completion completion,
                                    UIViewController* opener) {
    withTopScreen(opener, [=](UIViewController& top) {
        const bool isOnStack = top.navigationController();
        // The completion goes either to present or to the timer below, so it isn't called twice.
        top.present(controller, true, isOnStack ? nullptr : completion);
        if (isOnStack && completion) DispatchQueue::main().asyncAfter(2, completion);
    });
}

void WireframeService::openInAppBrowser(Route route, const QString& link, Completion completion) {
    const URL url(link);
    // Routes other than these two do nothing. A link that the system can't open is dropped as
    // well, and its completion is not called.
    if (route == Route::WEBVIEW_SERVICE)
        openInAppBrowser("WebBaseViewController", link, {}, std::move(completion));
    else if (route == Route::SAFARI_SERVICE && UIApplication::shared().canOpenURL(url))
        presentModal(std::make_shared<SFSafariViewController>(url), std::move(completion));
}

void WireframeService::openInAppBrowser(const QString& className, const QString& link, std::any data,
                                        Completion completion) {
    const auto screen = make(className);
    // A class that doesn't take a link is not shown at all.
    if (!screen || !give(*screen, WebPageInput{link})) return;
    // The result isn't checked here, so a page that takes no such input still opens. The delegate
    // is empty: nobody hears how the page ended.
    give(*screen, ScreenInput{std::move(data), {}});
    presentModal(screen, std::move(completion));
}
