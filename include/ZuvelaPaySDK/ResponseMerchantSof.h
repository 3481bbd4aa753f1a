#pragma once

#include "ZuvelaPaySDK/BaseBankObjectValue.h"

#include <QList>
#include <optional>

// The user's banks that may pay a merchant's amount, in display order.
struct ResponseMerchantSof {
    struct BankData : BaseBankObjectValue {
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

    bool isSuccess = false;
    std::optional<QString> errMessage;
    QList<BankData> data;

    static void fields(auto& json, auto& answer) {
        json("isSuccess", answer.isSuccess);
        json("errMessage", answer.errMessage);
        json("data", answer.data);
    }
};
