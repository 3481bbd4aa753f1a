#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentEwallet.h"

// Pays an airline booking from a linked bank account or card.
struct RequestXQAPaymentBank {
    using Details = RequestXQAPaymentEwallet::Details;
    using Bank = PayingBank;
    using Method = BankOrBonusMethod<Bank>;

    QString auditNumber;
    qint64 amount = 0;
    QString merchantID;
    QString orderId;
    Details details;
    Method method;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("merchantId", request.merchantID);
        json("orderId", request.orderId);
        json("details", request.details);
        json("method", request.method);
    }
};
