/*
 * Checks how the model finds providers, keeps saved bills and words its requests, against a fake
 * back end. Loaded providers go into the shared kit, where another model finds them, while saved
 * bills belong to one model. Callbacks of getProvider and getMyBill carry no result, so the
 * helpers turn them into done(true) for ended() to wait on.
 */
#include "Features/Bills/BillingViewModel.h"

#include "Cores/Networking/API/Responses/TopupMobileDataProvider.h"
#include "Features/Bills/Lists/BillRows.h"
#include "Platform/Devices/Reachability.h"
#include "Support/ViewModelTest.h"

namespace {

class BillingViewModelTest : public ViewModelTest {
protected:
    void loadProviders() {
        ended([&] { model->getProvider("BILL_TV", [&] { done(true); }); });
    }
    void loadBills() {
        ended([&] { model->getMyBill([&] { done(true); }); });
    }

    const std::shared_ptr<BillingViewModel> model = std::make_shared<BillingViewModel>();
};

TEST_F(BillingViewModelTest, SearchShowsOnlyTheMatchingChildrenElseTheWholeParent) {
    using Providers = QList<ResponseBillProvider>;
    model->setOriginProvider({{.name = "Nước Đông Bắc", .child = Providers{{.name = "Bắc"}, {.name = "Nam"}, {}}}});
    // -1 stands for no parent found. "bac" is in the parent's name too, but a matching child wins
    // and is shown alone. "NUOC" and the initials "ndb" match only the parent, which keeps all
    // three children. An empty key filters nothing.
    const std::pair<const char*, int> cases[]{{"bac", 1}, {"NUOC", 3}, {"ndb", 3}, {"", 3}, {" ", -1}, {"xyz", -1}};
    for (const auto& [key, children] : cases) {
        model->searchProvider(key);
        EXPECT_EQ(model->providers.isEmpty() ? -1 : childrenOf(model->providers[0]).size(), children) << key;
    }
}

TEST_F(BillingViewModelTest, OnlyAListOfBillProvidersIsACacheHit) {
    // A list of another kind lies under the same key. With the back end refusing, anything found
    // would have to come from the cache, and nothing is.
    kit->mapProvider["BILL_TV"] = {TopupMobileDataProvider::TopupProvider()};
    backend().refuse("BillProvider", "500");
    loadProviders();
    EXPECT_TRUE(model->providers.isEmpty());
    backend().reset();
    loadProviders();
    EXPECT_EQ(model->providers.size(), 2);

    bool isLoaded = false;
    // A hit calls back before getProvider returns, so no waiting is needed.
    std::make_shared<BillingViewModel>()->getProvider("BILL_TV", [&] { isLoaded = true; });
    EXPECT_TRUE(isLoaded);
}

TEST_F(BillingViewModelTest, SavedBillsOutliveAFailureButNotARefusal) {
    // Errors 400 and 500 and an unreadable answer leave the five bills loaded before. 404, and
    // success without data, empty the list.
    const std::pair<const char*, int> cases[]{{R"({"resCode":"400"})", 5},
                                              {R"({"resCode":"500"})", 5},
                                              {"<html>", 5},
                                              {R"({"resCode":"404"})", 0},
                                              {R"({"resCode":"000"})", 0}};
    for (const auto& [answer, left] : cases) {
        backend().reset();
        loadBills();
        backend().answer("BillMySelf", {answer});
        loadBills();
        EXPECT_EQ(model->responseMyBill.size(), left) << answer;
    }
}

TEST_F(BillingViewModelTest, ADeletionIsDoneOnlyWhenTheBackEndSaysSo) {
    const auto remove = [&] { model->deleteMyBillDetail({.orderID = "O1"}, done); };
    EXPECT_EQ(ended(remove), "value");
    backend().refuse("BillRemove", "404");
    EXPECT_EQ(ended(remove), "404");
    // Put back by hand below, since the provider is static and outlives this test.
    const auto network = std::exchange(Reachability::provider, [] { return false; });
    EXPECT_EQ(ended(remove), "nothing");
    Reachability::provider = network;
}

TEST_F(BillingViewModelTest, AnUpdateReplacesEveryBillOfThatId) {
    model->responseMyBill = {{.billID = "a"}, {.billID = "b"}, {.billID = "a"}};
    // The bill handed over is itself in the list and gets replaced too; the last one must still be
    // matched by the old id "a".
    model->updateMyBill(model->responseMyBill[0], {.billID = "c"});
    QString ids;
    for (const auto& bill : model->responseMyBill) ids += *bill.billID;
    EXPECT_EQ(ids, "cbc");
}

TEST_F(BillingViewModelTest, ALookUpNamesTheChildIfThatHasAnIdElseTheProvider) {
    using Provider = ResponseBillProvider;
    // A child without an id gives way to the provider's "P"; with neither, the id is sent empty
    // and not left out.
    const std::tuple<std::optional<Provider>, std::optional<Provider>, QString> cases[]{
        {Provider{.id = "P"}, Provider{.id = "C"}, "C"}, {Provider{.id = "P"}, Provider(), "P"}, {{}, {}, ""}};
    for (const auto& [provider, child, id] : cases) {
        const ResponseAppConfig::SubService entered{
            .service = "BILL_TV", .enterBillCode = "7", .provider = provider, .childProvider = child};
        EXPECT_EQ(ended([&] { model->getMyBillDetailBySubService(entered, done); }), "value");
        EXPECT_EQ(QString(backend().requests("BillGet").last().body),
                  R"({"providerId":")" + id + R"(","customerCode":"7","service":"BILL_TV"})");
    }
}

TEST_F(BillingViewModelTest, BillsAreGroupedByServiceAndShownDueFirstThenLatestFirst) {
    // The ids spell the expected order. a and b have an amount to pay and come first, c to e
    // follow, and f is last though it heads the answer. lastUpdatedAt is text here, and "9" goes
    // before "10". x is dropped for its service, despite its amount.
    backend().change("BillMySelf", R"({"resData":[
        {"billId":"f","service":"TOPUP_DATA"}, {"billId":"x","service":"OTHER","totalAmount":9},
        {"billId":"e","service":"BILL"}, {"billId":"d","service":"BILL","totalAmount":-1,"lastUpdatedAt":"10"},
        {"billId":"c","service":"BILL_TV","lastUpdatedAt":"9"}, {"billId":"b","service":"BILL","totalAmount":50000},
        {"billId":"a","service":"BILL_TV","totalAmount":1,"lastUpdatedAt":"1"}]})");
    loadBills();
    QString order;
    for (const auto& row : savedBillRows(model->responseMyBill)) order += *row.data.billID;
    EXPECT_EQ(order, "abcdef");
}

}
