#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "Platform/Foundation/JSON.h"

// One interbank transfer as the user set it up. The latest transfers store it in this form.
struct TransferIBFTData {
    ResponseSupportBankList::BankData bankInfo;
    QString bankCode;
    QString bankShortName;
    QString cardNumber;
    QString cardHolder;
    qint64 amount = 0;
    qint64 fee = 0;
    std::optional<QString> note;
    std::optional<QString> saveName;

    static void fields(auto& json, auto& data) {
        json("bankInfo", data.bankInfo);
        json("bankCode", data.bankCode);
        json("bankShortName", data.bankShortName);
        json("cardNumber", data.cardNumber);
        json("cardHolder", data.cardHolder);
        json("amount", data.amount);
        json("fee", data.fee);
        json("note", data.note);
        json("saveName", data.saveName);
    }
};
