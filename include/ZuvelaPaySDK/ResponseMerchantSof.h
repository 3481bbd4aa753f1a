#pragma once

#include <QList>
#include <QString>
#include <optional>

// A linked bank or card of the user's, as the host sees it and may name it for a payment.
struct BaseBankObjectValue {
    QString bankId;
    QString bankShortName;
    QString channelId;
    QString cardNumber;
    QString cardNumber4lastDigit;
    QString bankToken;
    bool active = false;
    QString icon;
    // Why it can't pay; empty when it can.
    QString statusErrMess;

    static void fields(auto& json, auto& bank) {
        json("bankId", bank.bankId);
        json("bankShortName", bank.bankShortName);
        json("channelId", bank.channelId);
        json("cardNumber", bank.cardNumber);
        json("cardNumber4lastDigit", bank.cardNumber4lastDigit);
        json("bankToken", bank.bankToken);
        json("active", bank.active);
        json("icon", bank.icon);
        json("statusErrMess", bank.statusErrMess);
    }
};

// The banks and cards that can pay an amount, those that can first.
struct ResponseMerchantSof {
    using BankData = BaseBankObjectValue;

    bool isSuccess = false;
    std::optional<QString> errMessage;
    QList<BankData> data;

    static void fields(auto& json, auto& answer) {
        json("isSuccess", answer.isSuccess);
        json("errMessage", answer.errMessage);
        json("data", answer.data);
    }
};
