#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestTransactionFee {
    QString groupUserCode;
    QString transactionCode;
    qint64 amount = 0;

    static void fields(auto& json, auto& request) {
        json("groupUserCode", request.groupUserCode);
        json("transactionCode", request.transactionCode);
        json("amount", request.amount);
    }
};
