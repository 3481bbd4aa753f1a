/*
 * Lists and looks up transactions, joining the payments that PaymentService has accepted with a
 * made-up past. That past isn't stored: pastTransactions builds it from the file's rows for each
 * call, with the same trace numbers each time, so detail can find a row that list has shown.
 * Accepted payments are turned into rows of the same shape by transactionOf. Filtering and paging
 * then treat both kinds alike.
 */
#include "Backend/Services/HistoryService.h"

#include "Backend/English.h"
#include "Backend/Services/PaymentService.h"
#include "Backend/Services/WalletService.h"

#include <QDate>

static const Service::Registered<HistoryService> registered;

HistoryService::HistoryService(Services& services) : Service(services) {
    on("TransactionHistory", &HistoryService::list);
    on("TransactionDetails", &HistoryService::detail);
}

// The file's rows again and again, about one a day from yesterday back: enough for three pages and three months.
static Json pastTransactions(const Call& call) {
    constexpr int rounds = 8;
    const auto samples = member(call.usual("TransactionHistory"), "resData.detail");
    auto rows = Json::array();
    for (int round = 0; round < rounds; ++round)
        for (auto row : samples) {
            // Six days pass for five rows: row 0 is yesterday, row 4 is 5 days back and row 5 is 7
            // days back. The size has to be read before the row is added.
            const auto day = QDate::currentDate().addDays(-1 - qint64(rows.size()) * 6 / 5);
            // The first five characters are the time, "10h30"; only the day after it is replaced.
            row["date"] = text(row, "date").left(5) + day.toString(" - dd/MM/yyyy");
            for (const auto* name : {"traceId", "originalId"})
                if (row.contains(name)) row[name] = QString::number(text(row, name).toInt() - 100 * round);
            rows.push_back(row);
        }
    return rows;
}

static bool fits(const Json& row, const Call& call) {
    const auto code = call.query["serviceCode"];
    // An empty code or search lets each row through, as a text always contains the empty one.
    return (code.isEmpty() || text(row, "serviceCode") == code) &&
           (text(row, "title") + ' ' + text(row, "traceId"))
               .contains(call.query["search"].trimmed(), Qt::CaseInsensitive);
}

void HistoryService::list(Call& call) {
    auto rows = pastTransactions(call);
    for (const auto& payment : service<PaymentService>().payments()) {
        auto row = transactionOf(payment);
        row["amt"] = (row["type"] == "IN" ? "+" : "-") + text(row, "amt");
        // Payments come in the order of their acceptance, so putting each in front leaves the
        // newest first.
        rows.insert(rows.begin(), row);
    }
    // At least 1, since the size is a divisor below. Pages count from 0.
    const int size = std::max(1, call.query["size"].toInt()), page = call.query["page"].toInt();
    auto shown = Json::array();
    int found = 0;
    // Comes before the filter, so that the search runs on the titles as translate leaves them.
    translate(rows, call.header("language"));
    // found grows for each row that fits, shown or not, and so ends as the total. With a size of
    // 20, matches 20 to 39 make page 1; 41 matches make 3 pages.
    for (const auto& row : rows)
        if (fits(row, call) && found++ / size == page) shown.push_back(row);
    call.data() = {{"totalElements", found},
                   {"totalPages", found ? (found - 1) / size + 1 : 0},
                   {"page", page},
                   {"size", size},
                   {"detail", shown}};
}

void HistoryService::detail(Call& call) {
    static const QMap<QString, QString> messages{
        {"SUCCESS", "Giao dịch thành công"}, {"FAIL", "Giao dịch thất bại"}, {"PENDING", "Giao dịch đang được xử lý"}};
    const auto traceNumber = call.query["traceId"];
    // lookUp counts as a status query, so opening the detail can move a pending payment on; list
    // doesn't have this effect.
    const auto* payment = service<PaymentService>().lookUp(traceNumber);
    auto found = payment ? transactionOf(*payment) : itemWith(pastTransactions(call), "traceId", traceNumber);
    if (found.is_null()) return call.refuse("906", "Không tìm thấy giao dịch");
    if (!found.contains("errMessage")) found["errMessage"] = messages[text(found, "status")];
    call.data() = found;
}

Json HistoryService::transactionOf(const PaymentEntry& payment) const {
    // A payment that is still pending has resCode "999" too, so status is what tells it from a
    // failed one. The type is "OUT" also when a bank pays and the wallet doesn't change. The
    // balance is the present one, not that of the payment's time.
    Json transaction{{"traceId", payment.traceNumber},
                     {"resCode", payment.status == "SUCCESS" ? "000" : "999"},
                     {"status", payment.status},
                     {"date", payment.date},
                     {"serviceCode", payment.serviceCode},
                     {"type", payment.walletChange > 0 ? "IN" : "OUT"},
                     {"title", payment.title},
                     {"amt", dong(payment.amount)},
                     {"fee", dong(payment.fee)},
                     {"source", payment.source},
                     {"lastBalance", QString::number(service<WalletService>().balance)},
                     {"detail", Json::array()}};
    for (int order = 0; const auto& row : payment.rows)
        transaction["detail"].push_back(
            {{"name", row.name}, {"type", row.type}, {"value", row.value}, {"order", QString::number(++order)}});
    if (!payment.errMessage.isEmpty()) transaction["errMessage"] = payment.errMessage;
    return transaction;
}
