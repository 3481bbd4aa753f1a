#include "Backend/Services/HistoryService.h"

#include "Backend/Services/PaymentService.h"
#include "Backend/Services/WalletService.h"

static const Service::Registered<HistoryService> registered;

HistoryService::HistoryService(Services& services) : Service(services) {
    on("TransactionHistory", &HistoryService::list);
    on("TransactionDetails", &HistoryService::detail);
}

void HistoryService::list(Call& call) {
    auto rows = call.data()["detail"];
    for (const auto& payment : service<PaymentService>().payments()) {
        auto row = transactionOf(payment);
        row["amt"] = (row["type"] == "IN" ? "+" : "-") + text(row, "amt");
        rows.insert(rows.begin(), row);
    }
    call.data()["totalElements"] = rows.size();
    call.data()["detail"] = rows;
}

void HistoryService::detail(Call& call) {
    const auto traceNumber = call.query["traceId"];
    const auto* payment = service<PaymentService>().lookUp(traceNumber);
    call.data() = payment
                      ? transactionOf(*payment)
                      : itemWith(member(call.usual("TransactionHistory"), "resData.detail"), "traceId", traceNumber);
    if (call.data().is_null()) call.refuse("906", "Không tìm thấy giao dịch");
}

Json HistoryService::transactionOf(const PaymentEntry& payment) const {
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
