#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"
#include "Cores/Networking/API/Requests/RequestQRPay.h"

// Pays a QR code from a linked bank account or card.
struct RequestQRPaymentBank : QROrder {
    using Bank = PayingBank;
    using Method = BankOrBonusMethod<Bank>;

    Method method;

    static void fields(auto& json, auto& request) {
        QROrder::fields(json, request);
        json("method", request.method);
    }
};
