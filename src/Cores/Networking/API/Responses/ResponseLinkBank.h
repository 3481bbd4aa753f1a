#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

namespace BaseAPIResponse {

// One page of the user's linked cards and bank accounts.
struct ResponseLinkBank {
    struct CardData {
        QString id;
        QString bankID;
        QString cardNumber;
        QString cardName;
        QString bankToken;
        std::optional<QString> userID;
        std::optional<QString> walletID;
        std::optional<QString> channelID;
        std::optional<QString> createdAt;
        std::optional<QString> modifiedAt;
        std::optional<QString> bankShortName;
        std::optional<QString> status;

        std::optional<ResponseSupportBankList::BankData> supportBank() const;
        QString last4Digits() const;
        bool isHDBank() const;
        bool isDirectBank() const;
        // The partner bank's cards come first in lists.
        int postionSort() const { return isHDBank(); }
        QString statusErrMess() const;

        static void fields(auto& json, auto& card) {
            json("id", card.id);
            json("userId", card.userID);
            json("walletId", card.walletID);
            json("bankId", card.bankID);
            json("channelId", card.channelID);
            json("cardNumber", card.cardNumber);
            json("cardName", card.cardName);
            json("bankToken", card.bankToken);
            json("createdAt", card.createdAt);
            json("modifiedAt", card.modifiedAt);
            json("bankShortName", card.bankShortName);
            json("status", card.status);
        }
    };

    qint64 totalElements = 0;
    qint64 totalPages = 0;
    QList<CardData> cardList;

    static void fields(auto& json, auto& cards) {
        json("totalElements", cards.totalElements);
        json("totalPages", cards.totalPages);
        json("cardList", cards.cardList);
    }
};

}
