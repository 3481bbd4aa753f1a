/*
 * Drives the transaction history against the test backend, from its paging, chips and search to
 * the detail screen. Most tests open the list through openHistory(), act on it, let it settle and
 * then compare two things: the requests that queries() condenses to short strings, and the rows
 * that the view model holds. Further tests follow what the detail shares with the support form
 * through ZPay::shared()->flow, and what it reports when it closes. openHistory() has to come
 * before the other helpers, since it sets the screen and the table they use.
 */
#include "Features/History/TransactionHistoryViewController.h"

#include "Platform/UIKit/UIRefreshControl.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"

#include <QUrlQuery>

namespace {

constexpr const char *topup = "Nạp tiền vào ví", *withdrawal = "Rút tiền về ngân hàng";
constexpr const char* nothing = "Bạn chưa thực hiện giao dịch nào";

class TransactionHistoryViewControllerTest : public FlowTest {
protected:
    void openHistory() {
        openRoute(Route::TRANSACTION_HISTORY);
        screen = shared(dynamic_cast<TransactionHistoryViewController*>(getTopViewController()));
        table = dynamic_cast<UITableView*>(outlet("tableBodyAll"));
    }
    void scrollToEnd() {
        // Rows are grouped by month, and the last group has the index count minus one, so at least
        // one month must be loaded.
        table->scrollToRow({screen->viewModel->transactionHistoryByMonth()->size() - 1}, ScrollPosition::End, false);
    }
    void pull() {
        table->refreshControl()->pulled();
        settle();
    }
    void search(const QString& text) {
        tap(outlet("inputSearch"));
        type(text);
        // The list asks only after a pause in the typing, and this wait outlasts it. Without it a
        // test would read the requests made before the search.
        wait(0.6);
    }
    qsizetype rows() const { return screen->viewModel->transactionHistoryWallet().size(); }

    // Each as its page, with its service and search.
    static QStringList queries() {
        QStringList queries;
        for (const auto& request : backend().requests("TransactionHistory")) {
            const QUrlQuery query(request.path.section('?', 1));
            // The parts are joined without a separator: page 0 with the chip CASHOUT and the
            // search "phim " gives "0CASHOUTphim ". A part that the request lacks adds nothing, so
            // "0" is the first page of the whole list.
            queries += query.queryItemValue("page") + query.queryItemValue("serviceCode") +
                       query.queryItemValue("search", QUrl::FullyDecoded);
        }
        return queries;
    }

    // Shares ownership, so rows() can still read the view model after the screen has been left.
    // The table below is a plain pointer and lives no longer than its view.
    std::shared_ptr<TransactionHistoryViewController> screen;
    UITableView* table = nullptr;
};

TEST_F(TransactionHistoryViewControllerTest, PagesComeAsTheEndComesNear) {
    openHistory();
    EXPECT_EQ(rows(), 20);
    // Five scrolls lead to only three more requests, so the later ones must find that the list is
    // complete and ask for nothing.
    for (int i = 0; i < 5; ++i) {
        scrollToEnd();
        settle();
    }
    EXPECT_EQ(queries(), (QStringList{"0", "1", "2", "3"}));
    EXPECT_EQ(rows(), 56);
    // The bounds move with the scroll offset, so at the end of the list their bottom equals the
    // height of the content. Space kept for a spinner would set the two apart.
    EXPECT_NEAR(table->contentSize().height(), table->bounds().bottom(), 0.5) << "the spinner's row is left";
}

TEST_F(TransactionHistoryViewControllerTest, WhoComesBackFindsWhatIsNewAndElseTheSameRows) {
    openHistory();
    scrollToEnd();
    settle();
    const auto lookElsewhere = [this] {
        openRoute(Route::NOTIFICATION);
        back();
    };
    lookElsewhere();
    // Coming back asks for the first page only. As it holds nothing new, the 40 rows of both
    // loaded pages stay instead of shrinking to 20.
    EXPECT_EQ(queries(), (QStringList{"0", "1", "0"}));
    EXPECT_EQ(rows(), 40);
    // A refusal of this quiet reload must neither clear the rows nor put an alert over the list.
    backend().refuse("TransactionHistory", "500");
    lookElsewhere();
    EXPECT_EQ(rows(), 40);
    EXPECT_EQ(topScreen(), "TransactionHistoryViewController");

    // The first page now differs from the one shown, so it replaces all 40 rows and is not put in
    // front of them.
    backend().answer("TransactionHistory", {R"({"resCode":"000","resData":{"totalElements":1,"totalPages":0,"page":0,
        "size":20,"detail":[{"traceId":"1","title":"Vừa trả","date":"09h30 - 01/05/2026","fee":"","resCode":"000",
        "status":"SUCCESS","serviceCode":"","type":"","amt":""}]}})"});
    lookElsewhere();
    EXPECT_TRUE(shows("Vừa trả"));
    EXPECT_EQ(rows(), 1);
}

TEST_F(TransactionHistoryViewControllerTest, ChipsAndSearchNarrowTheList) {
    openHistory();
    tapAndSettle("Rút tiền");
    // The chip is already chosen, so the second tap must not send the query again; the count below
    // would be 2.
    tapAndSettle("Rút tiền");
    EXPECT_TRUE(shows(withdrawal));
    EXPECT_FALSE(shows(topup));
    EXPECT_EQ(queries().count("0CASHOUT"), 1);

    search("phim ");
    EXPECT_EQ(queries().last(), "0CASHOUTphim ");
    EXPECT_TRUE(shows(nothing));
    // Brings the row of chips back to its start, where the next one can be tapped.
    dynamic_cast<UIScrollView&>(*outlet("historyMenuCollectionView")).setContentOffset({});
    tapAndSettle("Tất cả");
    // Another chip keeps the search, trailing space included. The search button further down
    // clears it, which leaves the plain "0".
    EXPECT_EQ(queries().last(), "0phim ");
    EXPECT_EQ(rows(), 16);

    tap(outlet("btnSearch"));
    settle();
    EXPECT_EQ(queries().last(), "0");
    EXPECT_TRUE(shows(topup));
}

TEST_F(TransactionHistoryViewControllerTest, APageOfAReplacedQueryNeitherShowsNorKeepsTheChipsWaiting) {
    openHistory();
    tap(outlet("inputSearch"));
    type("phim");
    // The search is still pending here, so scrolling asks for page 1 of the old list first. The
    // requests are then "0", "1" and "0phim". If the late page were added to the result, there
    // would be more than 16 rows.
    advance(0.45);
    scrollToEnd();
    advance(0.1); // the page has been asked for, then the search
    settle();
    EXPECT_EQ(queries().size(), 3) << "four letters are one search";
    EXPECT_EQ(rows(), 16);
    // A dropped page must also end its loading state, or this chip would wait for it and the list
    // would stay as it was.
    tapAndSettle("Nạp tiền");
    EXPECT_TRUE(shows(nothing));
}

TEST_F(TransactionHistoryViewControllerTest, WithoutANetworkTheRowsStayAndNothingClaimsThatThereAreNone) {
    openHistory();
    setOnline(false);
    scrollToEnd();
    settle();
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "TransactionHistoryViewController");
    EXPECT_EQ(rows(), 20);

    pull();
    tapAndSettle("Đóng");
    // Unlike the scroll, a pull without a network leaves no top-up in sight. The screen must still
    // not say that there are no transactions, because no answer has said so.
    EXPECT_FALSE(shows(topup) || shows(nothing));
    setOnline(true);
    pull();
    EXPECT_TRUE(shows(topup));
}

TEST_F(TransactionHistoryViewControllerTest, AReusedRowKeepsNoIconOfAnotherService) {
    openHistory();
    ASSERT_TRUE(dynamic_cast<UIImageView*>(outlet("imageIcon"))->image());
    // Without the configuration the reloaded row has no icon to show. An image still there would
    // be left over from the row's earlier use.
    ZPay::shared()->APP_CONFIG = std::nullopt;
    pull();
    EXPECT_FALSE(dynamic_cast<UIImageView*>(outlet("imageIcon"))->image());
}

TEST_F(TransactionHistoryViewControllerTest, ADetailThatComesAfterBackOpensNothing) {
    openHistory();
    tap(topup);
    // Nothing settles between the tap and this step, so the answer with the detail arrives when
    // the list is already gone.
    back();
    EXPECT_EQ(topScreen(), "");
}

TEST_F(TransactionHistoryViewControllerTest, ATicketAboutARefundHasItsTopicAlsoAfterALookAtTheOrigin) {
    openHistory();
    tapAndSettle("Hoàn tiền vé xem phim");
    // Looking at the original payment 899998 sets the shared topic to PAYMENT. The refund 899999
    // has to set it anew when its own support form opens, or the ticket would carry the refund's
    // record under the payment's topic.
    tapAndSettle("899998");
    EXPECT_TRUE(shows("Thanh toán vé xem phim"));
    EXPECT_EQ(ZPay::shared()->flow->supportRouter, "PAYMENT");
    back();
    tapAndSettle("Liên hệ hỗ trợ");
    EXPECT_EQ(ZPay::shared()->flow->supportRouter, "REFUND");
    const auto* form = dynamic_cast<ScreenInput*>(getTopViewController());
    ASSERT_TRUE(form);
    EXPECT_EQ(std::any_cast<ResponseTransactionDetail>(form->inputData).traceID, "899999");
}

TEST_F(TransactionHistoryViewControllerTest, TheDetailPassesOnOnlyWhatEndsIt) {
    // For popTopHome the value counts, so false is held back. exitSDK is passed on even with
    // false, so there the key alone decides.
    const std::pair<Dictionary, bool> cases[] = {{{{"popTopHome", true}}, true},
                                                 {{{"exitSDK", false}}, true},
                                                 {{{"popTopHomeTokenExprire", true}}, true},
                                                 {{{"popTopHome", false}}, false},
                                                 {{{"linkBankSuccess", true}}, false}};
    for (const auto& [report, isPassedOn] : cases) {
        reports.clear();
        openRoute(Route::TRANSACTION_HISTORY_INFO, ResponseTransactionDetail{.status = "SUCCESS"});
        dynamic_cast<BaseViewController&>(*getTopViewController()).onCloseController(report);
        settle();
        EXPECT_EQ(reports.size(), isPassedOn ? 1 : 0) << qPrintable(report.firstKey());
        window->rootViewController()->dismiss(false);
        settle();
    }
    openRoute(Route::TRANSACTION_HISTORY_INFO);
    settle();
    EXPECT_EQ(topScreen(), "") << "without a record";
    EXPECT_TRUE(reports.isEmpty());
}

using TransactionHistoryLooks = LooksTest<TransactionHistoryViewControllerTest>;
IN_BOTH_LANGUAGES(TransactionHistoryLooks);

TEST_P(TransactionHistoryLooks, ListDetailAndNothingFound) {
    const QStringList statusColours{"in #4dd077", "in #fdb441", "in #ee3124", "on #e3f2e7"};
    const QString chipsScroll = "leaves the window";
    openHistory();
    look("history", statusColours + QStringList(chipsScroll));
    tapAndSettle("+180.000");
    look("history-detail", statusColours);
    back();
    search("taxi");
    // Editing ends first, so the picture does not depend on the focus of the search field.
    window->endEditing();
    settle();
    look("history-empty", {chipsScroll});
}

}
