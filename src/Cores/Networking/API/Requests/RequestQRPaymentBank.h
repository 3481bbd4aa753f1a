#pragma once

#include "Platform/Foundation/JSON.h"

// Pays a QR code from a linked bank account or card.
struct RequestQRPaymentBank {
    struct Bank {
        QString bankId;
        QString token;
        QString cardNumber;
        QString channelId;

        static void fields(auto& json, auto& bank) {
            json("bankId", bank.bankId);
            json("token", bank.token);
            json("cardNumber", bank.cardNumber);
            json("channelId", bank.channelId);
        }
    };

    struct Method {
        bool subAccount = false;
        Bank bank;

        static void fields(auto& json, auto& method) {
            json("subAccount", method.subAccount);
            json("bank", method.bank);
        }
    };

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
