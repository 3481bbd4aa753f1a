#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"

// Pays a QR code from a linked bank account or card.
struct RequestQRPaymentBank {
    using Bank = PayingBank;
    using Method = BankOrBonusMethod<Bank>;

    QString auditNumber;
    qint64 amount = 0;
    QString content;
    QString qrInfo;
    Method method;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("content", request.content);
        json("qrInfo", request.qrInfo);
        json("method", request.method);
    }
};
