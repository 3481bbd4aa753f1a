#pragma once

#include "Cores/Networking/API/Responses/ResponseMyBill.h"

// The rows of the hub and of the saved bills.

struct TitleData {
    QString title;
    bool readMore = false; // with the link to all saved bills
};

struct NoneBillData {
    QString title;
};

struct BillData {
    ResponseMyBill data;
    QString icon; // an address, or empty
    bool isLast = false;
};

// The first `limit` of them: those with something to pay, then the others, each with the latest first.
QList<BillData> savedBillRows(QList<ResponseMyBill> bills, qsizetype limit = std::numeric_limits<qsizetype>::max());

inline bool isDue(const ResponseMyBill& bill) { return bill.totalAmount.value_or(0) > 0; }
