/*
 * Describes a transfer to `toUserId`, once plain and once with an authentication mode and value.
 * The second derives from the first, so a member added to the plain one reaches both as soon as
 * its `fields` names it.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

// No call sends these two. The living one is TransferWallet::RequestZpayTransfer.
struct RequestZpayTransfer {
    QString auditNumber;
    QString transactionCode;
    QString toUserId;
    qint64 amount = 0;
    QString content;
    QString tenantId;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("transactionCode", request.transactionCode);
        json("toUserId", request.toUserId);
        json("amount", request.amount);
        json("content", request.content);
        json("tenantId", request.tenantId);
    }
};

struct RequestZpayTransferBiometric : RequestZpayTransfer {
    QString authMode;
    QString authValue;

    static void fields(auto& json, auto& request) {
        // Names the six inherited members, whose own list this `fields` hides.
        RequestZpayTransfer::fields(json, request);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};
