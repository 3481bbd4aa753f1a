#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentEwallet.h"

// Pays an airline booking from a linked bank account or card.
struct RequestXQAPaymentBank : XQAOrder {
    using Bank = PayingBank;
    using Method = BankOrBonusMethod<Bank>;

    Method method;

    static void fields(auto& json, auto& request) {
        XQAOrder::fields(json, request);
        json("method", request.method);
    }
};
