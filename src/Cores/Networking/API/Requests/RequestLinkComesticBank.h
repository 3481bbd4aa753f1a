#pragma once

#include "Cores/Networking/API/Requests/PayingBank.h"
#include "Supports/Extensions/String+Money.h"

#include <QUuid>

// Opens the linking of a card through the card switch.
struct RequestLinkComesticBank {
    using Details = BankNameDetails;

    QString auditNumber = StringUtils::auditGenerate();
    // New for each request; not the kit's own device identifier.
    QString deviceId = QUuid::createUuid().toString(QUuid::WithoutBraces).toUpper();
    QString transactionCode;
    QString cardNumber;
    QString cardIssueDate;
    QString cardName;
    QString bankId;
    Details details;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("deviceId", request.deviceId);
        json("transactionCode", request.transactionCode);
        json("cardNumber", request.cardNumber);
        json("cardIssueDate", request.cardIssueDate);
        json("cardName", request.cardName);
        json("bankId", request.bankId);
        json("details", request.details);
    }
};
