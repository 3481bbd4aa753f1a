#pragma once

#include "Platform/Foundation/JSON.h"

// The check and the verification of the versioned QR interface. No operation sends them yet.
struct RequestQRPaymentCheck31 {
    struct OrderInfo {
        QString merchantID;
        QString merchantName;

        static void fields(auto& json, auto& order) {
            json("merchantId", order.merchantID);
            json("merchantName", order.merchantName);
        }
    };

    QString auditNumber;
    QString transactionCode;
    QString qrInfor;
    qint64 amount = 0;
    QString content;
    OrderInfo orderInfo;
    QString tenantID;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("transactionCode", request.transactionCode);
        json("qrInfor", request.qrInfor);
        json("amount", request.amount);
        json("content", request.content);
        json("orderInfo", request.orderInfo);
        json("tenantId", request.tenantID);
    }
};

struct RequestQRPaymentVerify32 {
    QString authCode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("authCode", request.authCode);
        json("authValue", request.authValue);
    }
};
