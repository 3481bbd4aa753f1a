/*
 * Checks how the history is asked for page by page, added up and split under month headings. A
 * test first puts one page into the fake back end with answer(), then loads with fetch(), then
 * reads the query that went out with asked() and the grouped rows with listed(). The order
 * matters, since asked() reads the last request and listed() groups what has arrived so far.
 */
#include "Features/Bases/ViewModels/TransactionHistoryViewModel.h"

#include "Support/ViewModelTest.h"

#include <QDate>
#include <QUrlQuery>

namespace {

class TransactionHistoryViewModelTest : public ViewModelTest {
protected:
    // Rows whose titles are their days.
    static void answer(const QStringList& days, int totalPages) {
        auto rows = Json::array();
        for (const auto& day : days) {
            Json row{{"title", day.toStdString()}, {"date", "09h30 - " + day.toStdString() + "/2026"}};
            for (const auto* key : {"traceId", "fee", "resCode", "status", "serviceCode", "type", "amt"}) row[key] = "";
            rows.push_back(row);
        }
        const Json page{{"totalElements", 0}, {"totalPages", totalPages}, {"page", 0}, {"size", 20}, {"detail", rows}};
        backend().answer("TransactionHistory",
                         {QByteArray::fromStdString(Json{{"resCode", "000"}, {"resData", page}}.dump())});
    }
    static QString asked(const QString& name) {
        const QUrlQuery query(backend().requests("TransactionHistory").last().path.section('?', 1));
        // A parameter that was not sent reads as "none", which sets it apart from an empty one;
        // full decoding gives "a&b=c #1" back as it was typed.
        return query.hasQueryItem(name) ? query.queryItemValue(name, QUrl::FullyDecoded) : "none";
    }
    QString fetch(bool reNew = false) {
        return ended([&] { model->getTransactionHistory(reNew, 0, done); });
    }
    QString listed() {
        model->makeTransactionHistoryByMonthCache();
        if (!model->transactionHistoryByMonth()) return "none";
        QStringList texts;
        // The first alternative holds a heading's text, the other a transaction, whose title is
        // its day.
        for (const auto& item : *model->transactionHistoryByMonth())
            texts += item.index() == 0 ? std::get<0>(item) : std::get<1>(item).title;
        return texts.join(", ");
    }

    const std::shared_ptr<TransactionHistoryViewModel> model = std::make_shared<TransactionHistoryViewModel>();
};

TEST_F(TransactionHistoryViewModelTest, PagesAddUpUnderTheirMonths) {
    // "09h30 - ?/2026" holds no readable day, so that row stays under the heading before it.
    answer({"10/05", "?"}, 2);
    fetch();
    EXPECT_EQ(asked("page") + ' ' + asked("size") + ' ' + asked("search"), "0 20 none");
    EXPECT_EQ(QDate::fromString(asked("from"), "yyyyMMdd").daysTo(QDate::fromString(asked("to"), "yyyyMMdd")), 180);
    EXPECT_EQ(listed(), "Tháng 05/2026, 10/05, ?");

    answer({"02/05", "28/04"}, 2);
    fetch();
    EXPECT_EQ(asked("page"), "1");
    answer({"01/05"}, 2);
    fetch();
    // Rows keep the order in which they came: 01/05 after 28/04 gets a second heading for May
    // instead of joining the first.
    EXPECT_EQ(listed(), "Tháng 05/2026, 10/05, ?, 02/05, Tháng 04/2026, 28/04, Tháng 05/2026, 01/05");
    EXPECT_FALSE(model->canLoadMore());
    EXPECT_EQ(fetch(), "nothing");

    kit->language = Language::en;
    model->serviceCode = "CASHIN";
    fetch();
    EXPECT_EQ(asked("page") + ' ' + asked("serviceCode"), "0 CASHIN");
    EXPECT_EQ(listed(), "05/2026, 01/05");
}

TEST_F(TransactionHistoryViewModelTest, AFailedLoadIsNoEmptyHistory) {
    backend().refuse("TransactionHistory", "999");
    fetch();
    EXPECT_EQ(listed(), "none");
    answer({}, 0);
    fetch();
    EXPECT_EQ(listed(), "");
}

TEST_F(TransactionHistoryViewModelTest, TheAnswerToAReplacedQueryIsDropped) {
    answer({"10/05"}, 3);
    fetch();
    outcomes.clear();
    model->getTransactionHistory(false, 0, done);
    model->getTransactionHistory(false, 0, done); // refused while the first is on its way
    model->searchTransactionHistory("a&b=c #1", done);
    // Two outcomes come from three calls: "nothing" for the refused one and "value" for the
    // search. The first load reports none.
    EXPECT_TRUE(waitUntil([&] { return outcomes.size() > 1 && URLSession::isIdle(); }));
    advance();
    EXPECT_EQ(outcomes.join(' '), "nothing value");
    // The search replaces the row of the first fetch instead of adding a second 10/05.
    EXPECT_EQ(listed(), "Tháng 05/2026, 10/05");
    fetch();
    EXPECT_EQ(asked("page") + ' ' + asked("search"), "1 a&b=c #1");
}

}
