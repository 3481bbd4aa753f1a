#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponseQRPaymentOrderInfo {
    QString merchantId;
    QString merchantName;

    static void fields(auto& json, auto& order) {
        json("merchantId", order.merchantId);
        json("merchantName", order.merchantName);
    }
};

// A QR payment as the back end echoes it. Nothing reads it.
struct ResponseQRPayment {
    QString auditNumber;
    QString transactionCode;
    QString qrInfor;
    qint64 amount = 0;
    QString content;
    ResponseQRPaymentOrderInfo orderInfo;
    QString authMode;
    QString authValue;
    QString tenantId;

    static void fields(auto& json, auto& payment) {
        json("auditNumber", payment.auditNumber);
        json("transactionCode", payment.transactionCode);
        json("qrInfor", payment.qrInfor);
        json("amount", payment.amount);
        json("content", payment.content);
        json("orderInfo", payment.orderInfo);
        json("authMode", payment.authMode);
        json("authValue", payment.authValue);
        json("tenantId", payment.tenantId);
    }
};
