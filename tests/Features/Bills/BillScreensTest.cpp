/*
 * Drives the bill screens by tapping, typing and reading what is shown, then checks the requests
 * that reached the fake back end. BillsTest holds the shared steps: a screen is opened by route, a
 * code or search key is entered, and asked() and loads() tell what was sent. Many tests come under
 * aliases of that fixture named after the screen they are about. The order of setup counts: a
 * changed answer, a refusal or a lost network has to be in place before the step that loads. The
 * last part goes through the screens' looks in both languages.
 */
#include "Backend/Services/BillService.h"
#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bills/Hub/UtilitiesViewController.h"
#include "Features/Bills/Texts.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Platform/UIKit/UITableView.h"
#include "Platform/UIKit/UITextField.h"
#include "Support/LooksTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class BillsTest : public FlowTest {
protected:
    // The service travels as the argument; with the route alone, the code and provider screens
    // close again, as a test below shows.
    void openService(Route route) { openRoute(route, ResponseAppConfig::SubService{.service = rawValue(route)}); }
    // Typing adds to what the field already holds: after "6", looking up "1" asks for "61", and an
    // empty code sends the same text again.
    void lookUp(const QString& code) {
        tap(outlet("tfInputMaKH"));
        type(code);
        wait(1.1);
        tapAndSettle(String::tiep_tuc());
    }
    void searchFor(const QString& key) {
        tap(outlet("txtSearch"));
        type(key);
        press(Qt::Key_Return);
        wait(0.6);
    }
    void refresh() {
        static_cast<UITableView*>(outlet("tableBody"))->refreshControl()->pulled();
        settle();
    }
    // Needs the list in its editing state and stops at the question; the deletion follows when the
    // test taps the confirming button.
    void askToDeleteLast() {
        tap(outlet("buttonDelete"));
        settle();
    }
    // "nothing" means that no such request was sent, which is how tests show that a step stayed
    // local.
    QString asked(const char* name, const char* operation = "BillGet") const {
        const auto requests = backend().requests(operation);
        return requests.isEmpty() ? "nothing" : text(*JSON::parse(requests.last().body), name);
    }
    BaseViewController& screenWith(const char* name) const {
        return *static_cast<BaseViewController*>(outlet(name)->viewController());
    }
    // Other screens have a tableBody too; the cast to a reference throws when the one found is not
    // on the hub.
    UtilitiesViewController& hub() const { return dynamic_cast<UtilitiesViewController&>(screenWith("tableBody")); }
    qsizetype loads() const { return backend().requests("BillMySelf").size(); }
};

// --- Finding a bill

using EnterBillCodeViewControllerTest = BillsTest;

TEST_F(EnterBillCodeViewControllerTest, TakesTheFirstProviderAndSendsTheTrimmedCode) {
    openService(Route::BILL_ELECTRIC);
    // Blanks alone are no code, so no request goes out. They stay in the field and are trimmed
    // together with the blank after PE7.
    lookUp("  ");
    EXPECT_EQ(asked("customerCode"), "nothing");
    lookUp("PE7 ");
    EXPECT_EQ(asked("customerCode"), "PE7");
    EXPECT_EQ(asked("providerId"), "E1");
    EXPECT_TRUE(shows("356.000đ"));
}

TEST_F(EnterBillCodeViewControllerTest, SaysWhyThereIsNoBillButOpensNoLoan) {
    openService(Route::BILL_ELECTRIC);
    lookUp("6");
    EXPECT_TRUE(shows("Không tìm thấy mã khách hàng"));
    tapAndSettle("Đóng");
    setOnline(false);
    lookUp("1");
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "EnterBillCodeViewController") << "one alert";
    setOnline(true);
    // The bill gets a minAmountLoan key, with null as its value, and must still not lead away from
    // this screen.
    backend().change("BillGet", R"({"resData":{"minAmountLoan":null}})");
    lookUp({});
    EXPECT_EQ(asked("customerCode"), "61");
    EXPECT_EQ(topScreen(), "EnterBillCodeViewController");
}

TEST_F(EnterBillCodeViewControllerTest, ItAndTheProvidersCloseWithoutAService) {
    for (const auto route : {Route::BILL_ELECTRIC, Route::BILL_TV}) {
        reports.clear();
        // No service is passed here, so the screen closes by itself and reports once.
        openRoute(route);
        settle();
        EXPECT_EQ(topScreen(), "");
        EXPECT_EQ(reports.size(), 1);
    }
}

TEST_F(EnterBillCodeViewControllerTest, AnotherInternetProviderReplacesTheChildToo) {
    openService(Route::BILL_INTERNET);
    tapAndSettle("Cáp quang Ánh Dương");
    // The first tap chooses from the list, the second opens the sheet of providers from the code
    // screen.
    tapAndSettle("Cáp quang Ánh Dương");
    tapAndSettle("Mạng Sao Mai");
    tapAndSettle("Sao Mai Cần Thơ");
    lookUp("1");
    EXPECT_EQ(asked("providerId"), "I13");
}

using BillingPickProviderViewControllerTest = BillsTest;

TEST_F(BillingPickProviderViewControllerTest, OneParentIsOpenAtATime) {
    openService(Route::BILL_WATTER);
    // This provider opens nothing, and the list stays usable for the next tap.
    tapAndSettle("Cấp nước Hải Đảo"); // under maintenance
    tapAndSettle("Nước sạch Miền Bắc");
    EXPECT_TRUE(shows("Nước sạch Sông Xanh"));
    tapAndSettle("Nước sạch Miền Trung");
    EXPECT_FALSE(shows("Nước sạch Sông Xanh"));
    tapAndSettle("Nước sạch Núi Cao");
    lookUp("1");
    EXPECT_EQ(asked("providerId"), "W32");
}

TEST_F(BillingPickProviderViewControllerTest, ADropDownFoundBySearchKeepsAllItsChildren) {
    openService(Route::BILL_WATTER);
    // The key is without accents and ends in a blank. "Chi nhánh Tây" does not contain it and can
    // still be chosen afterwards, as the sheet keeps all the children.
    searchFor("nhanh dong ");
    EXPECT_FALSE(shows("Nước sạch Miền Bắc"));
    tapAndSettle("Cấp nước Thành phố");
    tap(outlet("viewChildProvider"));
    settle();
    tapAndSettle("Chi nhánh Tây");
    lookUp("1");
    EXPECT_EQ(asked("providerId"), "W12");
}

TEST_F(BillingPickProviderViewControllerTest, TheSearchIconEmptiesTheFieldAndLeavesTheCaretInIt) {
    openService(Route::BILL_WATTER);
    searchFor("hai dao");
    EXPECT_FALSE(shows("Nước sạch Miền Bắc"));
    tap(outlet("searchIconView"));
    wait(0.6);
    EXPECT_TRUE(shows("Nước sạch Miền Bắc"));
    EXPECT_TRUE(outlet("txtSearch")->isFirstResponder());
}

using BillDetailViewControllerTest = BillsTest;

TEST_F(BillDetailViewControllerTest, TheBillsOwnWordOnMaintenanceCountsBeforeTheConfiguration) {
    // The first bill is due but its provider is off. The second says nothing about its provider,
    // so the configuration decides. The third says the provider is on, which outweighs the
    // configuration and leaves the missing amount to decide. The fourth is not due because of its
    // amount of -1.
    const std::pair<ResponseMyBill, const char*> cases[]{
        {{.service = "BILL_TV", .totalAmount = 1, .providerActive = false}, "Hệ thống đang bảo trì"},
        {{.service = "INSURANCE", .totalAmount = 1}, "Hệ thống đang bảo trì"},
        {{.service = "INSURANCE", .providerActive = true}, "Chưa tới kỳ"},
        {{.service = "BILL_TV", .totalAmount = -1}, "Chưa tới kỳ"}};
    for (const auto& [bill, shown] : cases) {
        openRoute(Route::BILL_DETAIL, bill);
        EXPECT_TRUE(shows(shown)) << shown;
        tapAndSettle("Đóng");
        EXPECT_EQ(topScreen(), "");
    }
}

TEST_F(BillDetailViewControllerTest, APackageWithoutAnAmountShowsWhatIsCharged) {
    // Only the id is given, so both screens have to fall back on the bill's total of 70000.
    const QList<ResponseMyBill::PackageList> packages{{.packageID = "A"}};
    openRoute(Route::BILL_DETAIL, ResponseMyBill{.totalAmount = 70000, .packageList = packages});
    EXPECT_TRUE(shows("70.000đ"));
    tapAndSettle("Tiếp tục");
    EXPECT_TRUE(shows("70.000đ"));
    back();
    EXPECT_TRUE(shows("Chọn gói cước dịch vụ"));
    back();
    EXPECT_EQ(topScreen(), "");
}

TEST_F(BillDetailViewControllerTest, WithoutABillItSaysSoAndCloses) {
    openRoute(Route::BILL_DETAIL);
    EXPECT_TRUE(shows(String::da_co_loi_xay_ra_vui_long_thu_lai_sau()));
    tapAndSettle("Đóng");
    settle();
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(reports.size(), 1);
}

// --- The lists

using MyBillsViewControllerTest = BillsTest;

TEST_F(MyBillsViewControllerTest, WithoutANetworkTheRowsStay) {
    openRoute(Route::MY_BILL);
    tapAndSettle("Sửa");
    askToDeleteLast();
    // The network goes after the question is open, so both the confirmed deletion and the refresh
    // run without it.
    setOnline(false);
    tapAndSettle("Xoá");
    refresh();
    setOnline(true);
    EXPECT_EQ(asked("orderId", "BillRemove"), "nothing");
    auto* table = static_cast<UITableView*>(outlet("tableBody"));
    EXPECT_TRUE(table && table->cellForRow({5}));
}

TEST_F(MyBillsViewControllerTest, DeletesTheBillThatWasAskedAboutThoughTheRowsHaveMoved) {
    openRoute(Route::MY_BILL);
    auto* table = static_cast<UITableView*>(outlet("tableBody"));
    tapAndSettle("Sửa");
    askToDeleteLast();
    // Paying O5 changes its place among the rows, and the refresh brings that in while the
    // question is still open. The deletion must go by the bill and not by the row it stood in.
    backend().with<BillService>([](auto& bills) { bills.markPaid("O5"); });
    table->refreshControl()->pulled();
    settle();
    tapAndSettle("Xoá");
    EXPECT_EQ(asked("orderId", "BillRemove"), "O5");
    EXPECT_FALSE(shows("0912345678"));
    EXPECT_TRUE(shows("SX040008"));
    EXPECT_TRUE(shows("Xong"));
}

TEST_F(MyBillsViewControllerTest, ADeletedBillIsGoneThoughTheNextLoadFails) {
    openRoute(Route::MY_BILL);
    tapAndSettle("Sửa");
    askToDeleteLast();
    // Refused only now, so the first load has filled the list and the one after the deletion
    // fails.
    backend().refuse("BillMySelf", "500");
    tapAndSettle("Xoá");
    EXPECT_FALSE(shows("0912345678"));
    EXPECT_TRUE(shows("SX040008"));
}

TEST_F(MyBillsViewControllerTest, SavedNumbersLoadOnlyOnRefreshAndHoldNoBills) {
    openRoute(Route::MY_BILL, Dictionary{{"TOPUP_DATA", true}});
    EXPECT_EQ(loads(), 0);
    EXPECT_FALSE(shows("Thêm hoá đơn"));
    refresh();
    EXPECT_TRUE(shows("0912345678"));
    EXPECT_FALSE(shows("PE010001"));
}

TEST_F(MyBillsViewControllerTest, LooksABillUpUnlessItsProviderIsOffAndLoadsAgainOnReturn) {
    openRoute(Route::MY_BILL);
    tapAndSettle("SX040008");
    EXPECT_EQ(asked("customerCode"), "nothing");
    back();
    // One load on opening, one on coming back.
    EXPECT_EQ(loads(), 2);
    tapAndSettle("PE010001");
    EXPECT_EQ(asked("customerCode"), "PE010001");
    EXPECT_EQ(topScreen(), "BillDetailViewController");
}

TEST_F(MyBillsViewControllerTest, NoListLoadsAgainWhenTheFlowEnds) {
    // The hub and the saved bills lie under the detail screen. Either key ends the whole flow, so
    // neither list may load as it would on a plain return.
    for (const char* key : {"popTopHomeTokenExprire", "popTopHome"}) {
        reports.clear();
        openRoute(Route::BILL);
        tapAndSettle("Xem thêm");
        tapAndSettle("PE010001");
        const auto before = loads();
        screenWith("viewBaoTri").closeAndTell({{key, true}});
        settle();
        EXPECT_EQ(loads(), before) << key;
        EXPECT_EQ(reports.size(), 1) << key;
    }
}

using UtilitiesViewControllerTest = BillsTest;

TEST_F(UtilitiesViewControllerTest, ShowsThreeBillsAndLooksOneUpOnlyByItsButton) {
    openRoute(Route::BILL);
    EXPECT_TRUE(shows("AD030003"));
    EXPECT_FALSE(shows("SX040008"));
    EXPECT_FALSE(shows("Bảo hiểm"));
    // A tap on the row opens the bill from the list's own data; the pay button looks the bill up
    // first.
    tapAndSettle("PE010001");
    EXPECT_TRUE(shows("Chi tiết hoá đơn"));
    EXPECT_EQ(asked("customerCode"), "nothing");
    back();
    tapAndSettle("Thanh toán");
    EXPECT_EQ(asked("customerCode"), "PE010001");
    back();
    EXPECT_EQ(topScreen(), "UtilitiesViewController");
}

TEST_F(UtilitiesViewControllerTest, TheHomesTilesLeadToItAndToAService) {
    start(RouteExport::HOME);
    tapAndSettle("Tiền nước");
    EXPECT_TRUE(shows("Cấp nước Thành phố"));
    back();
    tapAndSettle("Tiền nước"); // from the cache
    EXPECT_TRUE(shows("Cấp nước Thành phố"));
    back();
    // Climbs from the label to each scroll view around it and moves its content by 120, to bring
    // the tile for the bills within reach.
    for (auto* view = withText("Tiện ích"); view; view = view->superview())
        if (auto* page = dynamic_cast<UIScrollView*>(view)) page->setContentOffset({0, 120});
    tapAndSettle("Hoá đơn");
    EXPECT_TRUE(shows("Hóa đơn đã lưu"));
    EXPECT_EQ(hostHeard, QStringList());
}

TEST_F(UtilitiesViewControllerTest, AServiceNeedsAnIdentityAndASourceOfFunds) {
    openRoute(Route::Utilities);
    EXPECT_EQ(loads(), 0);
    // Identity comes first: without it the tap opens no service. With it, the missing source of
    // funds is what holds the tap up.
    ZPay::shared()->userProfile.edit([](auto& profile) { profile->kyc = profile->linkBank = false; });
    tapAndSettle("Tiền điện");
    EXPECT_EQ(topScreen(), "UtilitiesViewController");
    ZPay::shared()->userProfile.edit([](auto& profile) { profile->kyc = true; });
    tapAndSettle("Tiền điện");
    EXPECT_TRUE(shows("Ví chưa liên kết với nguồn tiền"));
    tapAndSettle("Liên kết ngay");
    EXPECT_EQ(topScreen(), "AddLinkBankViewController");
}

TEST_F(UtilitiesViewControllerTest, ItsPromptsLeadToThePartnerBanksAndToTheIdentityCheck) {
    openRoute(Route::Utilities);
    // True leads to the partner banks, whereas the prompt of a tapped service led to
    // AddLinkBankViewController.
    hub().showModalNeedAddBank(true);
    settle();
    tapAndSettle("Liên kết ngay");
    EXPECT_EQ(topScreen(), "LinkDirectBankSelectViewController");
    back();

    hub().showModalWaitKyc();
    settle();
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "UtilitiesViewController");

    hub().showModalNeedKyc();
    settle();
    tapAndSettle("Định danh ngay");
    EXPECT_EQ(topScreen(), "EkycStartViewController");
}

// --- Rough use

TEST_F(BillsTest, AScreenThatOpensWithoutANetworkSaysSo) {
    signIn();
    setOnline(false);
    for (const auto route : {Route::BILL, Route::MY_BILL, Route::BILL_TV, Route::BILL_ELECTRIC, Route::TOPUP_DATA}) {
        // Providers kept from an earlier pass could be shown without a request, and no alert would
        // come.
        ZPay::shared()->mapProvider.clear();
        openService(route);
        EXPECT_TRUE(shows("Đóng")) << qPrintable(rawValue(route));
        if (shows("Đóng")) tapAndSettle("Đóng");
        back();
    }
}

TEST_F(BillsTest, TwoQuickTapsOpenOneScreen) {
    const std::pair<Route, const char*> cases[]{{Route::BILL, "PE010001"},
                                                {Route::BILL, "Thanh toán"},
                                                {Route::BILL, "Xem thêm"},
                                                {Route::BILL, "Tiền điện"},
                                                {Route::MY_BILL, "PE010001"},
                                                {Route::MY_BILL, "AD030003"},
                                                {Route::BILL_INTERNET, "Mạng Sao Mai"}};
    for (const auto& [route, target] : cases) {
        openService(route);
        const auto opened = topScreen();
        // Held here so that the second tap has a living view, even if the first one has changed
        // the screen.
        const auto view = shared(withText(target));
        tap(view.get());
        // A short step and not settle(), so the second tap falls before the first has run its
        // course. One step back must then be enough to reach the opened screen again.
        advance();
        tap(view.get());
        settle();
        back();
        EXPECT_EQ(topScreen(), opened) << target;
        back();
    }
}

TEST_F(BillsTest, ALookUpThatEndsAfterBackOpensNothing) {
    openRoute(Route::MY_BILL);
    // No settling here, so the way back starts while the look-up is still running.
    tap("PE010001");
    back();
    EXPECT_EQ(asked("customerCode"), "PE010001");
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(reports.size(), 1);
}

// --- Looks

using BillsLooks = LooksTest<BillsTest>;
// Each of these tests runs once per language, which is why buttons are named through String
// functions or by language. Names of providers are data and stay as they are.
IN_BOTH_LANGUAGES(BillsLooks);

TEST_P(BillsLooks, HubAndSavedBills) {
    openRoute(Route::BILL);
    look("bills-hub");
    tapAndSettle(String::xem_them());
    look("bills-saved");
    tapAndSettle(String::sua());
    look("bills-saved-edit");
    askToDeleteLast();
    look("bills-saved-delete");
    tapAndSettle(String::xoa());
    tapAndSettle("SX040008");
    look("bills-maintenance");
    back();
    tapAndSettle("AD030003");
    look("bills-not-due");
    // Changed before going back, because the list loads again on return.
    backend().change("BillMySelf", R"({"resData":[]})");
    back();
    look("bills-saved-none", {"#b8b6be"});
    tapAndSettle(String::them_hoa_don());
    look("bills-add");
    tapAndSettle(language == Language::vi ? "Tiền điện" : "Electricity");
    look("bills-code");
    lookUp("PE1");
    look("bills-detail");
}

TEST_P(BillsLooks, ServicesAloneAndSavedNumbers) {
    openRoute(Route::Utilities);
    look("bills-hub-services");
    hub().showModalNeedAddBank(false);
    settle();
    look("bills-hub-need-bank");
    tap(outlet("closeView"));
    settle();
    openRoute(Route::MY_BILL, Dictionary{{"TOPUP_MOBILE", true}});
    // Empty at first, as saved numbers load only on a refresh.
    look("bills-numbers-none", {"#b8b6be"});
    refresh();
    look("bills-numbers");
}

TEST_P(BillsLooks, AnotherInternetProvider) {
    openService(Route::BILL_INTERNET);
    tapAndSettle("Cáp quang Ánh Dương");
    look("bills-code-internet");
    tapAndSettle("Cáp quang Ánh Dương");
    look("bills-provider-sheet");
}

TEST_P(BillsLooks, Water) {
    openService(Route::BILL_WATTER);
    tapAndSettle("Nước sạch Miền Bắc");
    look("bills-providers", {"#e1484d"});
    tapAndSettle("Cấp nước Thành phố");
    look("bills-code-water");
    tap(outlet("viewChildProvider"));
    settle();
    look("bills-child-sheet");
}

TEST_P(BillsLooks, Renewal) {
    openService(Route::BILL_INTERNET);
    tapAndSettle("Mạng Sao Mai");
    look("bills-provinces");
    tapAndSettle("Sao Mai Đà Nẵng");
    lookUp("SM2");
    EXPECT_EQ(asked("providerId"), "I12");
    tap(outlet("packageRow"));
    settle();
    look("bills-package-sheet");
    tapAndSettle("CB6");
    look("bills-package");
    tapAndSettle(String::tiep_tuc());
    // The amount of CB6 must follow the choice to the next screen.
    EXPECT_TRUE(shows("1.020.000đ"));
    look("bills-package-detail");
}

}
