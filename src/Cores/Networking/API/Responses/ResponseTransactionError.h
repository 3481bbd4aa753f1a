#pragma once

#include "Platform/Foundation/JSON.h"

// What a refused payment still says, read from the raw answer that the error keeps.
namespace ResponseTransactionError {

template <class T> struct APIResponse {
    QString resCode;
    QString resMessage;
    Lenient<QString> errMessage;
    Lenient<T> resData;

    static void fields(auto& json, auto& response) {
        json("resCode", response.resCode);
        json("resMessage", response.resMessage);
        json("errMessage", response.errMessage);
        json("resData", response.resData);
    }
};

// A transaction that may yet complete.
struct Data {
    QString traceNumber;
    QString auditNumber;
    QString transactionId;

    // Now, as results show it.
    QString transactionTime() const;

    static void fields(auto& json, auto& data) {
        json("traceNumber", data.traceNumber);
        json("auditNumber", data.auditNumber);
        json("transactionId", data.transactionId);
    }
};

}
