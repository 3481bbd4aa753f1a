#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"

struct ResponseTransactionHistory {
    qint64 totalElements = 0;
    qint64 totalPages = 0;
    qint64 page = 0;
    qint64 size = 0;
    QList<ResponseTransactionDetail> detail;

    static void fields(auto& json, auto& history) {
        json("totalElements", history.totalElements);
        json("totalPages", history.totalPages);
        json("page", history.page);
        json("size", history.size);
        json("detail", history.detail);
    }
};
