#pragma once

#include "Platform/Foundation/JSON.h"
#include "Platform/Foundation/RawValue.h"

// The services by which the history can be filtered. ALL sends none.
enum class TransactionServiceCodeEnum {
    LoadCashServiceCode,
    TransferServiceCode,
    ReceiverServiceCode,
    WithdrawServiceCode,
    PaymentServiceCode,
    RefundServiceCode,
    ALL
};
constexpr auto rawValues(TransactionServiceCodeEnum) {
    return std::to_array({"CASHIN", "TRANSFER_MONEY", "RECEIVER_MONEY", "CASHOUT", "PAYMENT", "REFUND", "ALL"});
}

struct RequestTransactionHistory {
    QString size;
    QString page;
    // The first and the last day, as "yyyyMMdd".
    QString from;
    QString to;
    std::optional<QString> serviceCode{};
    std::optional<QString> type{};
    std::optional<QString> search{};

    static void fields(auto& json, auto& request) {
        json("size", request.size);
        json("page", request.page);
        json("from", request.from);
        json("to", request.to);
        json("serviceCode", request.serviceCode);
        json("type", request.type);
        json("search", request.search);
    }
};
